/*
 * Connects the service log in the store to its dashboard panel. It requests the log when shown and
 * passes totals, progress and colours on; until the log is known, a card with the same title and
 * margins offers a retry.
 */
import { memo, useCallback, useMemo } from 'react';
import { useWhenShown } from 'app/components/frame/when-settled';
import { Panel } from 'app/components/library/panel';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { getLogStatus, getLogSummary, isLogKnown } from 'app/state/scout-logs/selectors';
import { getScoutLogs, loadScoutLogs } from 'app/state/scout-logs/thunks';
import { SERVICE_CARD, ServicePanel } from './service-panel';
import { UnreadLog } from './unread-log';

/**
 * A constant outside the component, so the fallback is the same array on each render and doesn't
 * make the memoised `ServicePanel` draw again.
 */
const NOTHING_LOGGED = [{ unit: 'hours', amount: 0 }] as const;

/** The viewed scout's service log among the panels of the career programme. */
export const ServiceLog = memo(function ServiceLog() {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  // `BLUE` must stay ahead of the program colours, because their defaults read it in the same
  // destructuring.
  const { BLUE, LIGHT_GRAY, PROGRAM_PRIMARY = BLUE, PROGRAM_SECONDARY = BLUE } = useAppTheme(true);
  const scoutId = useViewedScoutId();
  const { progress, total = NOTHING_LOGGED } = useAppSelector((state) => getLogSummary(state, 'service'));
  const isKnown = useAppSelector((state) => isLogKnown(state, 'service'));
  const { loading = false, error } = useAppSelector((state) => getLogStatus(state, 'service'));
  useWhenShown(
    useCallback(() => {
      void dispatch(loadScoutLogs(scoutId, 'service'));
    }, [dispatch, scoutId]),
  );
  // `ServicePanel` is memoised and compares its props by identity. Without `useMemo` here and for
  // `summary`, new objects on each render would defeat that.
  const colors = useMemo(() => ({ LIGHT_GRAY, PROGRAM_PRIMARY, PROGRAM_SECONDARY }), [LIGHT_GRAY, PROGRAM_PRIMARY, PROGRAM_SECONDARY]);
  const summary = useMemo(() => ({ progress, loading }), [loading, progress]);
  if (isKnown) return <ServicePanel styles={colors} summary={summary} total={total} />;
  return (
    <Panel style={SERVICE_CARD} title={translate('myAdvancements.service')}>
      <UnreadLog hasFailed={Boolean(error) && !loading} onRetry={() => void dispatch(getScoutLogs(scoutId, 'service'))} />
    </Panel>
  );
});
