/*
 * Shows the viewed scout's activity totals as cards that open the list of logs for that kind. The
 * outer component decides by programme and loading state whether to show a spinner, the panel or a
 * note, and the panel then picks the cards. Both read the same summary entry from the store, and
 * the only request made here is the retry after a failed read.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvBodyText } from 'kit';
import { Flag } from 'app/components/flags';
import { LastRefresh } from 'app/components/frame/last-refresh';
import { ActivityLogSummaryCard } from 'app/components/library/activity-log-summary-card';
import { FriendlyNote } from 'app/components/library/friendly-note';
import { ACTIVITY_LOGS } from 'app/config/programs';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { CAMPING, HIKING, LONG_CRUISE, SERVICE } from 'app/state/activity-logs/activity-types';
import { getSummaryEntry } from 'app/state/activity-logs/selectors';
import { getActivityLogSummary } from 'app/state/activity-logs/thunks';
import { isMosselTrevana, programAdvancement } from 'app/state/advancements/program-rules';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { getUserProgramCode } from 'app/state/user/selectors';
import { isNilOrEmpty } from 'kit/utils/records';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { ScoutProgramSpinner } from '../scout/scout-program-spinner';

const PANEL = ['advancements', 'activityLogs', 'panel'] as const;
/**
 * The order here is the order of the cards. Each value is also the key into the summary and part
 * of the text key, as in logs.<type>.name.
 */
const TYPES = [SERVICE, CAMPING, HIKING] as const;
const SEA_TYPES = [...TYPES, LONG_CRUISE] as const;

/** One card for each kind of activity, with the scout's totals. */
const ActivityLogsPanel = memo(function ActivityLogsPanel({ programCode }: { programCode: string }) {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const scoutId = useViewedScoutId();
  const { data, loading, error, fetchDate } = useAppSelector(getSummaryEntry);
  const online = useAppSelector(({ app }) => app.online);
  // One programme has a fourth kind, the long cruise; the others get three.
  const types = isMosselTrevana(programCode) ? SEA_TYPES : TYPES;
  // The retry line needs an error and no request in progress. Offline it appears only if older
  // data exists; offline without data, the "unread" text takes its place, so the two never show
  // together.
  return (
    <View>
      {!loading && !isNilOrEmpty(error) && (online || data) ? (
        <LastRefresh date={fetchDate} onPress={() => void dispatch(getActivityLogSummary(scoutId))} />
      ) : null}
      {!online && !data ? <TvBodyText style={styles.unread}>{translate('logs.unread')}</TvBodyText> : null}
      {types.map((type) => {
        // A kind without details gets no card, so a summary with only hiking filled in gives one
        // card.
        const details = data?.[type];
        return isNilOrEmpty(details) ? null : (
          <ActivityLogSummaryCard
            details={details ?? {}}
            key={type}
            onPress={() => navigate('ActivityLogList', { type })}
            programCode={programCode}
            title={capitalizeFirstLetter(translate(`logs.${type}.name`))}
            type={type}
          />
        );
      })}
    </View>
  );
});

/** The tab with the viewed scout's activity logs. */
export const Activities = memo(function Activities() {
  const translate = useTranslate();
  // An empty string stands for no programme, which the note below depends on.
  const programCode = useAppSelector(getUserProgramCode) ?? '';
  const loading = useAppSelector((state) => getSummaryEntry(state).loading) ?? false;
  // The note appears only when loading has ended and there is still no programme code. A scout
  // whose programme has no activity logs gets neither panel nor note. The spinner is independent
  // of this and can stand above a panel that already has data.
  return (
    <View style={styles.content}>
      {loading ? <ScoutProgramSpinner /> : null}
      {programAdvancement(ACTIVITY_LOGS, programCode) ? (
        <Flag name={PANEL}>
          <ActivityLogsPanel programCode={programCode} />
        </Flag>
      ) : loading || programCode ? null : (
        <FriendlyNote icon="hiking" text={translate('logs.noProgram')} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingBottom: 24 },
  unread: { marginTop: 24 },
});
