/*
 * Shows one log of the viewed scout: the progress picture, the totals with the levels, and buttons
 * to add an entry or open the history. The route chooses the log, and the data is requested
 * through the store when the screen is shown. The figures come from the store's summary, so the
 * screen draws at once with zeros for absent values. Until the log is known, a placeholder with a
 * retry button takes the place of the totals.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { Flag } from 'app/components/flags';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { HeaderButton } from 'app/components/frame/header-button';
import { Layout } from 'app/components/frame/layout';
import { ScrollViewRefresh } from 'app/components/frame/scroll-view-refresh';
import { Button } from 'app/components/library/button';
import { LogLevels } from 'app/components/library/log-levels';
import { LogTotals } from 'app/components/library/log-totals';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { getLogShare, getLogStatus, getLogSummary, isLogKnown } from 'app/state/scout-logs/selectors';
import { getScoutLogs, loadScoutLogs } from 'app/state/scout-logs/thunks';
import type { ActivityLog, LogSummary } from 'app/state/scout-logs/types';
import { programSelector } from 'app/state/user/selectors';
import { useWhenShown } from 'app/components/frame/when-settled';
import { LogsProgress } from './logs-progress';
import { UnreadLog } from './unread-log';

const DEFAULT_UNITS: Readonly<Record<string, string>> = { hiking: 'miles', service: 'hours', camping: 'nights', longCruise: 'days' };

/**
 * Gives an empty string for a log type without an entry in the table, so callers needn't handle
 * undefined.
 */
export const getDefaultUnit = (logType: string): string => DEFAULT_UNITS[logType] ?? '';

/**
 * A log without totals still shows a figure: 'hiking' gives 0 with the unit 'miles'. 'longCruise'
 * shows only its total, without levels.
 */
const Details = ({ type, summary }: { type: ActivityLog; summary: LogSummary }) => {
  const { PADDING_HORIZONTAL, PADDING_VERTICAL } = useAppTheme();
  return (
    <View style={[styles.details, { paddingHorizontal: PADDING_HORIZONTAL, paddingVertical: PADDING_VERTICAL }]}>
      <LogTotals amountStyle={styles.centred} total={summary.total ?? [{ unit: getDefaultUnit(type), amount: 0 }]} />
      {type === 'longCruise' ? null : <LogLevels summary={summary} type={type} />}
    </View>
  );
};

const HISTORY_FLAG = ['advancements', 'logs', 'history'] as const;

/**
 * Disabled without entries, and so also while the summary has no count, because the caller then
 * passes 0.
 */
const HistoryButton = ({ type, entries }: { type: ActivityLog; entries: number }) => {
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const { nightMode, PADDING_HORIZONTAL, PADDING_VERTICAL } = useAppTheme();
  return (
    <Flag name={HISTORY_FLAG}>
      <Button
        color={nightMode ? 'red' : 'lightGray'}
        disabled={entries <= 0}
        label={translate(`logs.${type}Logs.history`)}
        onPress={() => navigate('LogsHistory', { type })}
        size="big"
        style={{ marginHorizontal: PADDING_HORIZONTAL, marginBottom: PADDING_VERTICAL }}
      />
    </Flag>
  );
};

/** One log of the viewed scout, with the progress and a link to the entries. */
export const ScoutLogs = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const { type = 'hiking' } = useRouteParams('Logs');
  const scoutId = useViewedScoutId();
  const programCode = useAppSelector(programSelector).code ?? '';
  const summary = useAppSelector((state) => getLogSummary(state, type));
  const isKnown = useAppSelector((state) => isLogKnown(state, type));
  const { loading = false, error } = useAppSelector((state) => getLogStatus(state, type));
  // Goes into the progress page as one of its inputs, so a new share time makes `LogsProgress`
  // build the page again.
  const shareTime = useAppSelector(getLogShare).time;
  const { BACKGROUND } = useAppTheme();

  // `useCallback` keeps the function the same between renders until the scout or the log type
  // changes. A new function on every render would look like new work to the hook.
  useWhenShown(
    useCallback(() => {
      void dispatch(loadScoutLogs(scoutId, type));
    }, [dispatch, type, scoutId]),
  );
  // Shared by the pull gesture and the retry button of the placeholder, so both report through the
  // same status in the store.
  const refresh = () => void dispatch(getScoutLogs(scoutId, type));

  // The error and the content are chosen separately. If a refresh fails for a known log, the
  // message appears and the old figures stay. For an unknown log, the retry button waits until
  // `loading` is false, so it doesn't show during a running attempt.
  return (
    <Layout
      id="scoutLogs"
      isScoutScreen
      leftAction={<GoBackBtn />}
      rightAction={<HeaderButton label={translate('global.add')} onPress={() => navigate('LogsAdd', { type })} />}
      title={translate(`logs.${type}Logs.title`)}
    >
      <ScrollViewRefresh
        contentContainerStyle={[styles.content, { backgroundColor: BACKGROUND }]}
        errorMessage={error ? translate(`logs.error.${error}`) : ''}
        onRefresh={refresh}
        refreshing={loading}
      >
        <View style={styles.spread}>
          <LogsProgress programCode={programCode} progress={summary.progress ?? 0} shareTime={shareTime} type={type} />
          {isKnown ? <Details summary={summary} type={type} /> : <UnreadLog hasFailed={Boolean(error) && !loading} onRetry={refresh} />}
          <HistoryButton entries={summary.entriesAmount ?? 0} type={type} />
        </View>
      </ScrollViewRefresh>
    </Layout>
  );
};

/**
 * `spread` grows to fill the scroll area and shares out the free height between its children,
 * which keeps the history button at the bottom on tall screens. `details` stops at 720 and is
 * centred, unlike the field above it.
 */
const styles = StyleSheet.create({
  // The coloured field has the full width, also on tablets.
  content: { flexGrow: 1, maxWidth: '100%' },
  spread: { flexGrow: 1, justifyContent: 'space-between' },
  details: { flexDirection: 'row', justifyContent: 'space-between', width: '100%', maxWidth: 720, alignSelf: 'center' },
  centred: { textAlign: 'center' },
});
