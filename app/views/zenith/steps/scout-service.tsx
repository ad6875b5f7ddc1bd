/*
 * Shows and saves the form of the scout's service project. useProject reads the project; the form
 * lays the user's unsaved changes over the last known answer, and validateProject checks the
 * result. Saving first reads the project again, puts the changes on top, sends everything, and
 * then drops the changes that were sent. The request, success and failure actions of the
 * application frame each save that gets past the first checks, so every new way out of it must end
 * in one of the last two. An approved project can only be read.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import {
  TvAlert,
  TvButton,
  TvCaption,
  TvDatePicker,
  TvDropdown,
  TvDropdownItem,
  TvHelperText,
  TvIconButton,
  TvInputText,
  TvLoaderIndicator,
  TvText,
} from 'kit';
import type { TvInputTextProps } from 'kit/components/tv-input-text';
import { useAlertKey } from 'app/components/frame/use-alert-key';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { openModal } from 'app/services/navigation-ref';
import { readLatestProject, saveZenithService } from 'app/state/activity-logs/service-project';
import { cleanActivityDetailsState, getActivityDetails, getServiceProject } from 'app/state/activity-logs/thunks';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { getApplication } from 'app/state/path-to-zenith/selectors';
import {
  upsertZenithApplicationFailure,
  upsertZenithApplicationRequest,
  upsertZenithApplicationSuccess,
} from 'app/state/path-to-zenith/thunks';
import { getUserUnit, getViewedPerson } from 'app/state/user/selectors';
import { LIST_STATES } from 'app/utils/states';
import { atNoon } from 'app/utils/dates';
import { parseBool } from 'kit/utils/text';
import { useChange } from '../../advancement/use-change';
import { useSaveFailure } from '../use-section-save';
import {
  getProjectValue,
  getServiceCategories,
  toProjectFields,
  validateProject,
  type ProjectField,
  type ProjectFields,
} from './service-form';

/**
 * Only marks a label. Whether a field is really required is decided by validateProject, so the two
 * must be kept in step.
 */
const REQ_STAR = '*';
const STARRED: ReadonlySet<ProjectField> = new Set([
  'projectName',
  'categoryId',
  'totalHours',
  'specificGroup',
  'startDateTime',
  'endDateTime',
  'location',
]);
/**
 * The two fields whose translation key differs from the field's name. For the others the name
 * itself is the key.
 */
const LABELS = { projectName: 'project', categoryId: 'category' } as const;

/** Keep the decimal separator, or 7.5 hours would become 75. */
const onlyNumber = (text: string): string => text.replace(/[^\d.,]/g, '');

/**
 * Null and undefined both become undefined, but a text of spaces becomes an empty string, because
 * ?? doesn't replace that.
 */
const asText = (value?: string | null): string | undefined => value?.trim() ?? undefined;

/** The project from the service, read when the step opens and when the network returns. */
const useProject = () => {
  const dispatch = useAppDispatch();
  const scoutId = useViewedScoutId();
  const person = useAppSelector(getViewedPerson);
  const profileError = useAppSelector(({ profiles }) => profiles[scoutId]?.error);
  // An empty project number becomes null too, so the rest of the code has one value that means
  // there is no project yet.
  const projectNumber = person?.zenithProjectNumber || null;
  const entry = useAppSelector(({ activityLogs }) => (projectNumber ? activityLogs[Number(projectNumber)] : undefined));
  const online = useAppSelector(({ app }) => app.online);
  // Starts as true so that the first render already shows the loader. Later reads don't set it
  // again, so a reconnect doesn't replace the form with the loader.
  const [isReading, setIsReading] = useState(true);
  // The callback changes with the scout, which makes the effect below read again for the newly
  // viewed one. finally ends the wait after a failure as well, or the loader would stay forever.
  const read = useCallback(() => void dispatch(getServiceProject(scoutId)).finally(() => setIsReading(false)), [dispatch, scoutId]);
  useEffect(read, [read]);
  // Only coming back online triggers a read. Going offline leaves the form as it is.
  useChange(online, () => {
    if (online) read();
  });
  // Without a project number there is no activity entry that could hold an error, so the one from
  // the profile is used.
  const error = projectNumber ? entry?.error : profileError;
  return { scoutId, person, projectNumber, activity: entry?.details, isReading, error };
};

/** The scout's service project. */
export const ScoutService = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { BACKGROUND_DARKEN } = useAppTheme();
  const { describe } = useSaveFailure();
  const { scoutId, person, projectNumber, activity, isReading, error } = useProject();
  const organizationGuid = useAppSelector((state) => getUserUnit(state)?.organizationGuid) ?? null;
  const application = useAppSelector(getApplication);
  const online = useAppSelector(({ app }) => app.online);
  const isApproved = parseBool(person?.zenithProjectApproved);
  const alertKey = useAlertKey(error);

  // The answer that saved was last filled from. It is compared by reference to notice a new one.
  const [shown, setShown] = useState<typeof activity>();
  const [saved, setSaved] = useState<ProjectFields>({});
  // Only what the user has changed since the last save. Answers from the service never replace it.
  const [changes, setChanges] = useState<ProjectFields>({});
  // State is set during rendering, so React renders again at once and the old values don't appear
  // first. Storing the answer in shown makes the condition false next time; without that this
  // would loop.
  if (activity && activity !== shown) {
    setShown(activity);
    setSaved(toProjectFields(activity));
  }
  // The order matters: a field that the user has changed hides the saved value, and all others
  // follow the service.
  const fields = { ...saved, ...changes };
  const isChanged = Object.keys(changes).length > 0;
  const categories = useMemo(() => getServiceCategories(fields.categoryId), [fields.categoryId]);

  const nameOf = (field: ProjectField) =>
    translate(
      `zenithPath.scoutService.placeholder.${field in LABELS ? LABELS[field as keyof typeof LABELS] : (field as Exclude<ProjectField, keyof typeof LABELS>)}`,
    );
  const labelOf = (field: ProjectField) => nameOf(field) + (STARRED.has(field) ? REQ_STAR : '');

  // An untouched form shows no errors, even if the stored project is incomplete. After the first
  // change the whole form is checked, not just the changed field.
  const errors = isChanged ? validateProject(fields, nameOf) : {};
  const messages = Object.entries(errors);

  // A control that reports the value it already has must not mark the form as changed, since that
  // would enable the save button.
  const change = (field: ProjectField, value: string | number | Date | null) => {
    if (value !== fields[field]) setChanges((current) => ({ ...current, [field]: value }));
  };

  const save = async () => {
    // Both dates are needed further down as a fallback, in case the project that is read again has
    // none.
    const { startDateTime, endDateTime } = fields;
    if (!startDateTime || !endDateTime) return;
    // Stops before the request action, so there is nothing to undo, and the changes stay in the
    // form.
    if (!online) {
      openModal('StateDialog', {
        variant: 'error',
        title: translate('zenithPath.scoutService.error.saveActivity'),
        message: translate('zenithPath.scoutService.error.offline'),
      });
      return;
    }
    const { userId, memberId, personGuid, userGuid } = person ?? {};
    const userInfo = { userId, memberId, personGuid, userGuid };
    dispatch(upsertZenithApplicationRequest(scoutId, 'update'));
    try {
      // Another device may have changed the project since the form was filled.
      const latest = projectNumber ? await readLatestProject(projectNumber, userInfo) : undefined;
      // If the service refuses the save, the form must show what it refused.
      if (latest) setSaved(toProjectFields(latest));
      // If another device changed the city and this user only the hours, the new city and the
      // user's hours are both sent. Sending the fields of the form instead would put the old city
      // back. Without an existing project the form is all there is.
      const sent = latest ? { ...toProjectFields(latest), ...changes } : fields;
      const id = await dispatch(
        saveZenithService(
          {
            id: projectNumber,
            projectName: asText(sent.projectName) ?? '',
            // Use the latest answer, because the hours get their id with the first save.
            activityValueId: getProjectValue(latest ?? activity)?.id ?? null,
            categoryId: sent.categoryId,
            totalHours: sent.totalHours ?? '',
            startDateTime: atNoon(sent.startDateTime ?? startDateTime),
            endDateTime: atNoon(sent.endDateTime ?? endDateTime),
            specificGroup: asText(sent.specificGroup),
            location: asText(sent.location),
            addressLine1: asText(sent.addressLine1),
            addressLine2: asText(sent.addressLine2),
            city: asText(sent.city),
            state: sent.state,
            zip: asText(sent.zip),
          },
          userInfo,
          organizationGuid,
        ),
      );
      // An object instead of an id means that nothing was saved online. The thrown message becomes
      // the last part of the translation key in the catch block.
      if (typeof id === 'object') throw { message: 'offline' };
      // Only whole hours are saved, so the field must not show a fraction.
      const totalHours = String(parseInt(sent.totalHours ?? '', 10) || '');
      // For example, '7.5' is now '7'. Text without a leading number, and '0', become empty.
      setSaved({ ...sent, totalHours });
      // The user can go on typing during the save. If '5' was sent and the field now holds '6',
      // the two differ and '6' remains an unsaved change; fields that still equal what was sent
      // are dropped.
      setChanges((current) =>
        Object.fromEntries(Object.entries(current).filter(([name, value]) => value !== changes[name as ProjectField])),
      );
      // Ends the request that was started before the save. The application is passed on as it was
      // read for this render.
      dispatch(upsertZenithApplicationSuccess(scoutId, application));
      dispatch(cleanActivityDetailsState());
      await dispatch(getActivityDetails(id));
    } catch (error) {
      // The changes aren't cleared on this path when the save itself fails, so the user can
      // correct them and try again.
      dispatch(upsertZenithApplicationFailure(scoutId, error, 'scoutService'));
      openModal('StateDialog', {
        variant: 'error',
        title: translate('zenithPath.scoutService.error.saveActivity'),
        message: describe(translate(`logs.error.${(error as { message?: string }).message ?? 'generic'}`)),
        actionLabel: translate('global.close'),
      });
    }
  };

  // A message appears next to a field only once the user has changed it. Errors in other fields
  // are still named in the list above the button.
  const renderError = (field: ProjectField) => {
    const error = field in changes ? errors[field] : undefined;
    return error ? <TvHelperText variant="error">{translate(error.key, error.values)}</TvHelperText> : null;
  };
  // For the fields that hold plain text. The extra props come last, so they can override the
  // defaults, including editable.
  const renderText = (field: Exclude<ProjectField, 'categoryId' | 'startDateTime' | 'endDateTime'>, props?: Partial<TvInputTextProps>) => (
    <View style={styles.grow}>
      <TvInputText
        editable={!isApproved}
        label={labelOf(field)}
        onChangeText={(text) => change(field, text)}
        onSubmitEditing={Keyboard.dismiss}
        value={fields[field] ?? ''}
        {...props}
      />
      {renderError(field)}
    </View>
  );
  // The picker is locked in two ways once the project is approved: no typing and no choosing.
  const renderDate = (field: 'startDateTime' | 'endDateTime') => (
    <View>
      <TvDatePicker
        allowInput={!isApproved}
        disabled={isApproved}
        label={labelOf(field)}
        onChange={(date) => change(field, date)}
        value={fields[field]}
      />
      {renderError(field)}
    </View>
  );

  // Don't show an empty form yet, because saving it could create a second project.
  if (isReading && !activity) return <TvLoaderIndicator />;
  // The error alert stands above the form and doesn't replace it, so a failed read leaves the
  // fields usable. The button needs both a change and an empty error list. Approval hides it
  // together with that list, while the fields stay visible but locked.
  return (
    <View style={[styles.form, { backgroundColor: BACKGROUND_DARKEN }]}>
      {error ? (
        <TvAlert key={alertKey} message={translate('zenithPath.scoutService.error.getActivity')} timeForAutoDismiss={0} variant="error" />
      ) : null}
      {renderText('projectName')}
      <TvDropdown
        accessibilityLabel={`${labelOf('categoryId')}: ${categories.find(({ id }) => id === fields.categoryId)?.name ?? ''}`}
        disabled={isApproved}
        label={labelOf('categoryId')}
        onChange={(id: number | null) => change('categoryId', id)}
        value={fields.categoryId ?? undefined}
      >
        {categories.map(({ id, name, helpText }) => (
          <TvDropdownItem key={id} label={name} value={id}>
            <TvText>{name}</TvText>
            {helpText ? <TvCaption>{helpText}</TvCaption> : null}
          </TvDropdownItem>
        ))}
      </TvDropdown>
      {renderText('totalHours', { keyboardType: 'numeric', mask: onlyNumber })}
      {renderText('specificGroup')}
      {renderDate('startDateTime')}
      {renderDate('endDateTime')}
      <View style={styles.row}>
        {renderText('location', {
          placeholder: translate('zenithPath.scoutService.placeholder.mapLink'),
          autoCapitalize: 'none',
          inputMode: 'url',
        })}
        <TvIconButton
          accessibilityLabel={translate('zenithPath.scoutService.mapLinkModal.title')}
          color="#067eeb"
          name="info"
          onPress={() =>
            openModal('StateDialog', {
              variant: 'informative',
              title: translate('zenithPath.scoutService.mapLinkModal.title'),
              message: translate('zenithPath.scoutService.mapLinkModal.message'),
              actionLabel: translate('global.close'),
            })
          }
        />
      </View>
      {renderText('addressLine1')}
      {renderText('addressLine2')}
      {renderText('city')}
      <View>
        <TvDropdown
          accessibilityLabel={`${labelOf('state')}: ${LIST_STATES.find(({ key }) => key === fields.state)?.label ?? ''}`}
          disabled={isApproved}
          label={labelOf('state')}
          onChange={(state: string | null) => change('state', state)}
          value={fields.state ?? undefined}
        >
          {LIST_STATES.map(({ key, label }) => (
            <TvDropdownItem key={key} label={label} value={key} />
          ))}
        </TvDropdown>
        {renderError('state')}
      </View>
      {renderText('zip', { keyboardType: 'numeric' })}
      {!isApproved && messages.length > 0 ? (
        <View>
          <TvHelperText>{translate('zenithPath.scoutService.error.errorListTitle')}</TvHelperText>
          {messages.map(([field, { key, values }]) => (
            <TvHelperText key={field} variant="error">{`- ${translate(key, values)}`}</TvHelperText>
          ))}
        </View>
      ) : null}
      {isApproved ? null : (
        <TvButton
          capitalize
          disabled={!isChanged || messages.length > 0}
          label={translate('zenithPath.scoutService.submitButton')}
          mode="outlined"
          onPress={() => void save()}
          size="spread"
          style={styles.button}
        />
      )}
    </View>
  );
};

/**
 * The negative margin equals the padding, so the background reaches 12 further out on both sides
 * while the fields keep their place.
 */
const styles = StyleSheet.create({
  form: { alignSelf: 'stretch', gap: 12, marginHorizontal: -12, padding: 12, borderRadius: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  grow: { flexGrow: 1, flexShrink: 1 },
  button: { marginHorizontal: 0 },
});
