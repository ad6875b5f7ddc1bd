/*
 * Shows the viewed scout's activities of one type below a summary, and opens the details screen
 * for an existing or a new one. Showing the screen dispatches the reads, whose results come back
 * through the store's selectors; the components keep no state of their own. The summary and the
 * history are read separately, so either can be there before the other. The summary scrolls with
 * the list because it is part of the list's header, whereas the button for a new activity floats
 * above it.
 */
import { useIsFocused } from '@react-navigation/native';
import { memo, useCallback, useMemo } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { TvActivityIndicator, TvAlert, TvBodyText, TvButton, TvCaption, TvFAB, TvH2, TvText } from 'kit';
import { EnvMessage } from 'app/components/library/env-message';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { contentColumn } from 'app/components/library/content-column';
import { Progress } from 'app/components/library/log-progress';
import { Milestones, tintOf } from 'app/components/library/milestones';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { CAMPING } from 'app/state/activity-logs/activity-types';
import { getMeasures } from 'app/state/activity-logs/measures';
import { getActivityHistory, getActivityList, getSummaryEntry } from 'app/state/activity-logs/selectors';
import { getActivityLogSummary, loadActivities, searchActivities } from 'app/state/activity-logs/thunks';
import type { Activity, ActivityType } from 'app/state/activity-logs/types';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { getLevelStepsByType } from 'app/state/scout-logs/log-levels';
import { getUserProgramCode } from 'app/state/user/selectors';
import { readableColor } from 'kit/utils/colors';
import { isNilOrEmpty } from 'kit/utils/records';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { useWhenShown } from 'app/components/frame/when-settled';
import { ActivityLogHistory } from './activity-log-history';
import { responseBody } from './response-body';
import { Ribbon } from './ribbon';
import { fonts } from 'kit/theme/fonts';
import { useTvThemeMode } from 'kit/theme/theme-provider';

/**
 * An amount that is undefined is shown as a dash, which means "not known yet". Zero is a real
 * total and is shown as 0, which is why the fallback uses ?? and not ||.
 */
const Count = ({ label, amount, color }: { label: string; amount?: number; color: string }) => {
  const { fontSizes } = useTvThemeMode();
  return (
    <View style={styles.count}>
      <TvCaption color={color}>{capitalizeFirstLetter(label)}</TvCaption>
      <TvText style={[styles.amount, { color, fontSize: fontSizes.xBig }]}>{amount ?? '–'}</TvText>
    </View>
  );
};

/** The scout's totals: entries, places, the progress to the goal and the milestones. */
const Summary = ({ type, activities }: { type: ActivityType; activities?: readonly Activity[] }) => {
  const translate = useTranslate();
  const theme = useAppTheme();
  const programCode = useAppSelector(getUserProgramCode) ?? '';
  // Undefined until the summary has been read. The progress and the milestones start from 0 then,
  // while the two counts don't depend on it.
  const summary = useAppSelector((state) => getSummaryEntry(state).data?.[type]);
  // A program without colours of its own, or a user without a program, gets the colours under
  // "none". The theme's general colours step in below if a single colour is missing.
  const colors = theme.programColors[programCode] ?? theme.programColors.none;
  const primary = colors?.PROGRAM_PRIMARY ?? theme.PRIMARY;
  const textColor = readableColor(colors?.PROGRAM_TEXT_NEGATIVE ?? theme.WHITE, primary);
  // Counts distinct labels, so repeated visits count once. Activities without a label share the
  // empty one and together add one place: "Lake", "Lake" and two without a label give 2. If the
  // activities are undefined, so is this, and the count shows a dash.
  const places = activities && new Set(activities.map(({ location }) => location.label ?? ''));
  return (
    <View>
      <Ribbon borderWidth={16} color={primary} height="20%" tipSize={64}>
        <View style={styles.counts}>
          <Count amount={activities?.length} color={textColor} label={translate('logs.entries')} />
          <Progress logType={type} programCode={programCode} progress={summary?.progress ?? 0} />
          <Count amount={places?.size} color={textColor} label={translate('logs.locations')} />
        </View>
      </Ribbon>
      <Milestones
        backgroundColor={tintOf(theme, primary)}
        includeCurrentValue
        milestones={getLevelStepsByType(type).filter((step) => step !== undefined)}
        programCode={programCode}
        size={14}
        style={styles.milestones}
        total={summary?.total.amount ?? 0}
        width={2}
      />
    </View>
  );
};

/** The viewed scout's activities of one kind, the latest first. */
export const ActivityLogList = memo(function ActivityLogList() {
  // A route without a type shows camping.
  const { type = CAMPING } = useRouteParams('ActivityLogList');
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const isFocused = useIsFocused();
  const scoutId = useViewedScoutId();
  const activities = useAppSelector((state) => getActivityHistory(state, type));
  // The list of activities can be empty before anything was read, so its length alone says little.
  // Whether data is present tells an unread history from an empty one.
  const { data, loading = false, error } = useAppSelector((state) => getActivityList(state, type));
  const hasSummary = useAppSelector((state) => !isNilOrEmpty(getSummaryEntry(state).data?.[type]));
  const hasError = !isNilOrEmpty(error);

  // Kept apart from the effect below, because the button for trying again repeats only this
  // search. The effect also lists the scout as a dependency, although it doesn't use it, so that
  // switching to another scout reads everything again.
  const search = useCallback(() => void dispatch(searchActivities(type)), [dispatch, type]);
  useWhenShown(
    useCallback(() => {
      void dispatch(loadActivities(type));
      search();
      // The value comes from the render that created this callback, so the summary is requested
      // only if the store had none for this type at that time.
      if (!hasSummary) void dispatch(getActivityLogSummary());
      // `hasSummary` is missing on purpose: everything would be read again when the summary arrives.
      // eslint-disable-next-line react-hooks/exhaustive-deps
    }, [dispatch, search, type, scoutId]),
  );

  // A null id stands for a new activity: open(null) navigates with isNew true, open(12) with
  // activityId 12 and isNew false. Both the cards and the add button go through here, so the two
  // parameters can't contradict each other.
  const open = useCallback(
    (activityId: number | null) => navigate('ActivityLogDetails', { type, activityId, isNew: activityId === null }),
    [navigate, type],
  );
  // Stays the same function until the type or the scout changes, so the list doesn't have to draw
  // its rows again when only the loading state changes.
  const renderActivity = useCallback(
    ({ item }: { item: Activity }) => <HistoryRow activity={item} onOpen={open} scoutId={scoutId} />,
    [open, scoutId],
  );
  // With data, the history was read and is empty, so the text invites the scout to log something.
  // Without data it says that nothing could be read yet. It is shown only when there is neither an
  // error nor a running search.
  const emptyText = data ? translate('logs.startLogging', { name: translate(`logs.${type}.name`) }) : translate('logs.unread');

  // Passes undefined instead of an empty list until the history has been read, so that the counts
  // show dashes and not a misleading 0. The memo keeps the summary from being drawn again for
  // changes in loading or error alone.
  const header = useMemo(() => <Summary activities={data && activities} type={type} />, [activities, data, type]);
  return (
    <Layout id="activity-logs-details" isScoutScreen leftAction={<GoBackBtn />} title={translate(`logs.${type}.title`)}>
      <FlatList
        ListHeaderComponent={
          <>
            {header}
            <View style={[contentColumn, styles.heading]}>
              {loading ? <TvActivityIndicator /> : null}
              <EnvMessage object={responseBody(error)} title="Error in Search Activity" />
              <TvH2>{capitalizeFirstLetter(translate(`logs.${type}.history`))}</TvH2>
              {hasError ? (
                <>
                  <TvAlert message={error?.message ? translate(`logs.error.${error.message}`) : ''} variant="error" />
                  <TvButton label={translate('global.tryAgain')} mode="text" onPress={search} />
                </>
              ) : null}
              {activities.length === 0 && !hasError && !loading ? <TvBodyText>{emptyText}</TvBodyText> : null}
            </View>
          </>
        }
        bounces={false}
        contentContainerStyle={styles.list}
        data={activities}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderActivity}
      />
      <TvFAB
        accessibilityLabel={translate('logs.addActivity')}
        handler={() => open(null)}
        icon="plus"
        style={styles.add}
        testID="add-activity"
        visible={isFocused}
      />
    </Layout>
  );
});

interface HistoryRowProps {
  activity: Activity;
  scoutId: string;
  onOpen: (id: number | null) => void;
}

/**
 * Binds the activity's id to the press here and not in renderActivity. The row then receives only
 * stable props, and its memo can skip activities that haven't changed. An inline function passed
 * from the list would defeat that.
 */
const HistoryRow = memo(function HistoryRow({ activity, scoutId, onOpen }: HistoryRowProps) {
  // The approval status is kept per youth, so the row picks that of the viewed scout. A scout
  // without an entry gives undefined, and the card shows no tag.
  const { id = null, name, endDateTime, isPersonalActivity, statusForYouths } = activity;
  return (
    <View style={contentColumn}>
      <ActivityLogHistory
        approvedStatus={statusForYouths[scoutId]?.status}
        date={endDateTime}
        isPersonalActivity={isPersonalActivity}
        name={name}
        onPress={() => onOpen(id)}
        overviewData={getMeasures(activity, scoutId)}
      />
    </View>
  );
});

/**
 * The negative top margin pulls the milestones up over the lower part of the ribbon, so it has to
 * be adjusted together with the ribbon's height, tip and border.
 */
const styles = StyleSheet.create({
  // Leaves room for the button below the last card.
  list: { paddingBottom: 160 },
  counts: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', marginTop: 24 },
  count: { width: '30%', alignItems: 'center' },
  amount: { ...fonts.bold, fontWeight: 'bold' },
  milestones: { alignSelf: 'flex-end', marginHorizontal: 24, marginTop: -88 },
  heading: { paddingHorizontal: 16, gap: 8 },
  add: { bottom: 80 },
});
