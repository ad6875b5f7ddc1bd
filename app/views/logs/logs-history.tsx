/*
 * Lists the entries of one log and lets the user edit, share or delete them. The route chooses the
 * log, and its entries are loaded into the store while the log is not yet known. Toggling an entry
 * stores its id, which opens a dialog with the actions; choosing delete turns the same selection
 * into a confirmation. Sharing runs in steps: texts and totals go to the store, a picture is drawn
 * from them off screen, and the result is handed to the share function.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useFlags } from 'app/components/flags';
import { FormField } from 'app/components/inputs/form-field';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { HeaderButton } from 'app/components/frame/header-button';
import { Layout } from 'app/components/frame/layout';
import { Modal } from 'app/components/dialogs/modal';
import { ErrorMessage } from 'app/components/library/error-message';
import { List } from 'app/components/library/list';
import { readFlag } from 'app/config/feature-flags';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { getLogEntries, getLogShare, getLogStatus, getLogSummary, isLogKnown } from 'app/state/scout-logs/selectors';
import { deleteScoutLogs, loadScoutLogs, setScoutLogsShare, setScoutLogsShareImage } from 'app/state/scout-logs/thunks';
import { isNewEntry, shareUnits } from 'app/state/scout-logs/transforms';
import type { LogEntry, UnitAmount } from 'app/state/scout-logs/types';
import { programSelector } from 'app/state/user/selectors';
import { share } from 'app/utils/share';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { Entry } from './log-entry';
import { Summary } from './log-history-summary';
import { LogsProgress } from './share-picture';
import { UnreadLog } from './unread-log';

/**
 * Each label does four jobs: it ends the feature flag path, forms the text key (`logs.editLog` for
 * 'edit'), serves as the React key and picks the handler in `actionsOf`. A new action needs all of
 * these under the same word.
 */
const ACTIONS = [
  { label: 'edit', icon: 'edit' },
  { label: 'share', icon: 'share' },
  { label: 'delete', icon: 'delete' },
] as const;

/**
 * Gates only the header button, which shares the whole log. The share row in the entry dialog
 * depends on the flag path that ends in 'share'.
 */
const SHARE_FLAG = ['advancements', 'logs', 'shareNative'] as const;

/**
 * Keeps only the fields whose names are in `shareUnits`. If that list holds 'miles', { id: 7,
 * miles: 3 } becomes [{ unit: 'miles', amount: 3 }]. The cast converts nothing, so those fields
 * must already hold numbers.
 */
const shareTotals = (entry: LogEntry): UnitAmount[] =>
  Object.entries(entry)
    .filter(([name]) => shareUnits.includes(name))
    .map(([unit, amount]) => ({ unit, amount: amount as number }));

/** The entries of one log, which the user can change, share and delete. */
export const LogsHistory = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const flags = useFlags();
  const { type = 'hiking' } = useRouteParams('LogsHistory');
  const scoutId = useViewedScoutId();
  const online = useAppSelector(({ app }) => app.online);
  const programCode = useAppSelector(programSelector).code ?? '';
  const entries = useAppSelector((state) => getLogEntries(state, type));
  const summary = useAppSelector((state) => getLogSummary(state, type));
  const isKnown = useAppSelector((state) => isLogKnown(state, type));
  const { error, loading = false } = useAppSelector((state) => getLogStatus(state, type));

  const load = useCallback(() => void dispatch(loadScoutLogs(scoutId, type)), [dispatch, type, scoutId]);
  // A failed load changes neither dependency, so it does not repeat by itself; the retry button
  // calls `load` again.
  useEffect(() => {
    if (!isKnown) load();
  }, [isKnown, load]);

  // Undefined means no dialog, an id alone means the actions dialog, and an id with `isDeleting`
  // means the confirmation. One state for both dialogs keeps them from being open together.
  const [selected, setSelected] = useState<{ id: LogEntry['id']; isDeleting?: boolean }>();
  // Looked up on each render instead of stored, so the dialog shows the current data and
  // disappears if the entry leaves the list.
  const entry = entries.find(({ id }) => id === selected?.id);
  const close = useCallback(() => setSelected(undefined), []);
  const open = useCallback((id: LogEntry['id']) => setSelected({ id }), []);

  const [awaitingPicture, setAwaitingPicture] = useState(false);
  const { title, message } = useAppSelector(getLogShare);
  // Ends the wait in both cases: with a picture, or with nothing after the timeout, when no
  // sharing follows. It changes with the stored title and message, and a new function restarts the
  // timeout in `LogsProgress`.
  const handOver = useCallback(
    (picture?: string) => {
      setAwaitingPicture(false);
      if (!picture) return;
      dispatch(setScoutLogsShareImage(picture));
      void share(title, message, picture);
    },
    [dispatch, message, title],
  );
  // Stores the share data before the picture component is mounted, because that component reads
  // its labels from the store. 'entry' and 'all' lead to differently worded labels.
  const shareAction = (shareType: 'entry' | 'all', total: UnitAmount[]) => {
    dispatch(setScoutLogsShare(type, shareType, translate(`logs.${type}.share.title`), translate(`logs.${type}.share.message`), total));
    setAwaitingPicture(true);
  };

  const confirmDelete = () => {
    // Closing first is fine: `entry` is a constant of this render, so it still holds the entry on
    // the next line.
    close();
    if (entry) void dispatch(deleteScoutLogs(scoutId, type, entry.id));
  };
  const actionsOf = (shown: LogEntry) => ({
    edit: () => {
      // The selection is cleared before navigating, so that the dialog isn't left open over the
      // form. Only the id is passed on; the form finds the entry in the store.
      close();
      navigate('LogsAdd', { type, entryId: shown.id });
    },
    share: () => {
      close();
      shareAction('entry', shareTotals(shown));
    },
    // Replaces the selection instead of closing it, which swaps the actions dialog for the
    // confirmation.
    delete: () => setSelected({ id: shown.id, isDeleting: true }),
  });
  const renderEntry = useCallback(
    (shown: LogEntry) => <Entry entry={shown} onToggle={open} programCode={programCode} type={type} />,
    [open, programCode, type],
  );

  return (
    <Layout
      id="scoutLogs-history"
      isScoutScreen
      leftAction={<GoBackBtn />}
      loading={awaitingPicture}
      rightAction={
        summary.entriesAmount === undefined ? undefined : (
          <HeaderButton featureFlag={SHARE_FLAG} label={translate('share.share')} onPress={() => shareAction('all', summary.total ?? [])} />
        )
      }
      title={translate(`logs.${type}Logs.history`)}
    >
      <ErrorMessage inline message={error ? translate(`logs.error.${error}`) : ''} />
      <List
        EmptyComponent={isKnown ? undefined : <UnreadLog hasFailed={Boolean(error) && !loading} onRetry={load} />}
        data={entries}
        header={<Summary summary={summary} type={type} />}
        itemStyle={styles.item}
        renderItem={renderEntry}
        separatorStyle={styles.separator}
        testId="scoutLogs-history"
        type="gray"
      />
      {awaitingPicture ? <LogsProgress onEnd={handOver} programCode={programCode} progress={summary.progress ?? 0} type={type} /> : null}
      {entry && !selected?.isDeleting ? (
        <Modal style={styles.dialog} type="custom" visible>
          <Entry entry={entry} isInDialog onToggle={close} programCode={programCode} type={type}>
            {ACTIONS.filter(({ label }) => readFlag(flags, ['advancements', 'logs', label])).map(({ label, icon }) => (
              <FormField
                // Entries that were never sent can be deleted offline.
                disabled={label === 'delete' && !online && !isNewEntry(entry.id)}
                hideRightArrow
                icon={icon}
                key={label}
                label={capitalizeFirstLetter(translate(`logs.${label}Log`))}
                onPress={actionsOf(entry)[label]}
                type="link"
              />
            ))}
          </Entry>
        </Modal>
      ) : null}
      {entry && selected?.isDeleting ? (
        <Modal
          confirmLabel={translate('global.delete').toUpperCase()}
          onClose={close}
          onPress={confirmDelete}
          title={translate('logs.deleteConfirm').toUpperCase()}
          type="confirm"
          visible
        />
      ) : null}
    </Layout>
  );
};

const styles = StyleSheet.create({
  item: { marginHorizontal: 16, marginVertical: 8, padding: 0 },
  separator: { height: 0 },
  dialog: { backgroundColor: 'transparent', boxShadow: 'none', elevation: 0, paddingHorizontal: 0 },
});
