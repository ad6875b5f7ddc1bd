/*
 * Shows the form for one log entry and saves it, either as a new entry or as a change to an
 * existing one. The form values live in local state, while the mounted inputs register themselves
 * so that saving can validate them first. A save sends the values, reads the log again and then
 * sets an outcome that picks the closing dialog. Success and offline storage both lead back to the
 * previous screen, but a failure keeps the form open with its values.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Flag } from 'app/components/flags';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { HeaderButton } from 'app/components/frame/header-button';
import { Layout } from 'app/components/frame/layout';
import { Modal } from 'app/components/dialogs/modal';
import { AppText } from 'app/components/library/app-text';
import { contentColumn } from 'app/components/library/content-column';
import { Feeling } from 'app/components/library/feeling';
import { ImageLoad } from 'app/components/library/image-load';
import { getLogImage } from 'app/components/library/log-images';
import { Panel } from 'app/components/library/panel';
import { ProgressBar } from 'app/components/library/progress-bar';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { newDraft } from 'app/state/offline/lost-attempts';
import { getDefaultFormValues, getFormFields } from 'app/state/scout-logs/log-forms';
import { getLogEntries, getLogSummary } from 'app/state/scout-logs/selectors';
import type { LogForm } from 'app/state/scout-logs/service';
import { getScoutLogs, setScoutLogs } from 'app/state/scout-logs/thunks';
import type { SaveOutcome } from 'app/state/scout-logs/thunks';
import type { ActivityLog } from 'app/state/scout-logs/types';
import { programSelector } from 'app/state/user/selectors';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { FormFields, NumberPickers } from './log-form-rows';
import type { Control } from './log-form-rows';

const FEELING_FLAG = ['advancements', 'logs', 'feeling'] as const;
const noAction = () => undefined;

const LogProgress = ({ type, title }: { type: ActivityLog; title: string }) => {
  const programCode = useAppSelector(programSelector).code ?? '';
  const { progress } = useAppSelector((state) => getLogSummary(state, type));
  const { nightMode, PROGRESS_BAR_COLOR, PROGRAM_PRIMARY, PRIMARY, PADDING_HORIZONTAL } = useAppTheme(true);
  // Checks for undefined and not for a falsy value, so a progress of 0 still shows the empty bar.
  if (progress === undefined) return null;
  return (
    <View style={[styles.progress, { paddingHorizontal: PADDING_HORIZONTAL }]}>
      <ImageLoad resizeMode="contain" source={getLogImage(programCode, `${type}Logs`)} style={styles.picture} />
      <AppText bold size="large">
        {title}
      </AppText>
      <View style={styles.bar}>
        <ProgressBar color={nightMode ? PROGRESS_BAR_COLOR : (PROGRAM_PRIMARY ?? PRIMARY)} height={8} progress={progress} />
      </View>
    </View>
  );
};

/**
 * A control either validates itself or wraps a `field` that does. A wrapper whose field is absent
 * counts as valid, so it can't block saving.
 */
const isValid = (control: Control): boolean => ('validate' in control ? control.validate() : (control.field?.validate() ?? true));

/** Adds or changes an entry of a log. */
export const ScoutLogsAdd = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { goBack } = useNavigate();
  const { type = 'hiking', entryId } = useRouteParams('LogsAdd');
  // Compared with undefined, so an id of 0 would still mean an update.
  const action = entryId === undefined ? 'create' : 'update';
  const scoutId = useViewedScoutId();
  const entries = useAppSelector((state) => getLogEntries(state, type));
  // Both ids are turned into strings, so 12 in the store matches '12' from the route.
  const entry = entries.find(({ id }) => String(id) === String(entryId));
  // Copy the entry: the state may replace it while the form is open, once it has been sent.
  const [form, setForm] = useState<LogForm | undefined>(() =>
    action === 'create' ? getDefaultFormValues(type) : entry && ({ ...entry } as unknown as LogForm),
  );
  const [specs] = useState(() => getFormFields(type));
  // Kept in a ref because registering an input must not cause a render. `save` reads the map only
  // when it runs.
  const controls = useRef(new Map<string, Control>());
  const [isSaving, setIsSaving] = useState(false);
  // Created once for each opening of the form, so a second attempt after a failure passes the same
  // draft to `setScoutLogs` as the first.
  const [draft] = useState(newDraft);
  const [outcome, setOutcome] = useState<SaveOutcome | 'failed'>();

  // True only if an update finds no entry when the form is opened. Later the form can't become
  // undefined, since each change produces an object, so an entry that leaves the store doesn't
  // close the screen.
  const isMissing = form === undefined;
  useEffect(() => {
    if (isMissing) goBack();
  }, [goBack, isMissing]);
  // This return must stay below all hooks: with an earlier return, the number of hooks would
  // differ between renders, which React doesn't allow.
  if (!form) return null;

  const save = async () => {
    // Check all controls instead of stopping at the first, so that each invalid field shows its error.
    const failed = [...controls.current.values()].filter((control) => !isValid(control));
    // The validation comes first, so pressing save again during a save still updates the field
    // errors but starts no second request.
    if (failed.length > 0 || isSaving) return;
    setIsSaving(true);
    try {
      const saved = await dispatch(setScoutLogs(scoutId, type, action, form, draft));
      // Awaited before the outcome is set, so the saving dialog stays until the log has been read
      // again.
      await dispatch(getScoutLogs(scoutId, type));
      setOutcome(saved);
    } catch {
      setOutcome('failed');
    }
    setIsSaving(false);
  };
  // Used for 'sent' and 'waiting'. The error dialog only clears the outcome, which returns the
  // user to the filled form.
  const leave = () => {
    setOutcome(undefined);
    goBack();
  };

  const title = translate(`logs.${type}.${action}`);
  const rows = {
    type,
    specs,
    form,
    // Builds on the current state and not on the rendered `form`, so two changes before the next
    // render are both kept: { a: 1 } followed by b = 2 and c = 3 gives { a: 1, b: 2, c: 3 }.
    onChange: (name: string, value: unknown) => setForm((current) => ({ ...current, [name]: value })),
    // Works like a ref callback: null removes the control, so an input that is no longer mounted
    // isn't validated when saving.
    register: (name: string, control: Control | null) => {
      if (control) controls.current.set(name, control);
      else controls.current.delete(name);
    },
  };
  return (
    <Layout
      id="scoutLogs-add"
      isScoutScreen
      leftAction={<GoBackBtn />}
      rightAction={<HeaderButton label={translate('global.save')} onPress={() => void save()} />}
      title={title}
    >
      <ScrollView contentContainerStyle={[contentColumn, styles.content]} keyboardShouldPersistTaps="handled">
        <LogProgress title={capitalizeFirstLetter(title)} type={type} />
        <Panel type="transparent">
          <NumberPickers {...rows} />
          <FormFields {...rows} />
        </Panel>
        <Flag name={FEELING_FLAG}>
          <Feeling onChange={noAction} />
        </Flag>
      </ScrollView>
      <Modal title={capitalizeFirstLetter(translate('global.savingChanges'))} type="save" visible={isSaving} />
      <Modal
        onClose={leave}
        title={capitalizeFirstLetter(translate('global.savedSuccessfully'))}
        type="success"
        visible={outcome === 'sent'}
      />
      <Modal onClose={leave} type="saveOffline" visible={outcome === 'waiting'} />
      <Modal onClose={() => setOutcome(undefined)} title={translate('global.defaultError')} type="error" visible={outcome === 'failed'} />
    </Layout>
  );
};

const styles = StyleSheet.create({
  content: { paddingBottom: 32 },
  progress: { alignItems: 'center', gap: 8, paddingTop: 16 },
  picture: { width: 66, height: 66 },
  bar: { width: '100%' },
});
