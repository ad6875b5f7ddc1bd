/*
 * Shows the family's events as a calendar with a list of cards below it. Rows from the store pass
 * through a chain of memoized steps: they are labelled and filtered by den, then by search text
 * and filters, and the result feeds both the calendar's dots and the list for the selected day or
 * month. The calendar's layout and the range of the list are separate states. The same thunk
 * serves pulling to refresh and retrying after a failed read.
 */
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvCalendar, TvLoaderIndicator } from 'kit';
import { SummaryBanner } from 'app/components/advancement/summary-banner';
import { Flag } from 'app/components/flags';
import { HeaderButton } from 'app/components/frame/header-button';
import { Layout } from 'app/components/frame/layout';
import { SearchBar } from 'app/components/inputs/search-bar';
import { ReadFailure } from 'app/components/library/read-failure';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { filter } from 'app/state/advancements/list-helpers';
import { filters as eventFilters } from 'app/state/events/constants';
import type { EventFilter } from 'app/state/events/constants';
import { wallClockNow } from 'app/state/events/event-times';
import { getEvents } from 'app/state/events/selectors';
import { getMyScoutsEvents } from 'app/state/events/thunks';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { formatDateForAPI } from 'app/utils/dates';
import { ChoiceToggle } from './choice-toggle';
import { EventList } from './event-list';
import { getEventsForDate, getMarkedDates } from './events-by-date';
import { addEventParticipationLabel, filterDLEvents } from './participation';
import { useViewer } from './viewer';

const ADD_FLAG = ['events', 'add'] as const;
/**
 * The path to the member's name within a row, handed to filter together with the search text.
 */
const FULL_NAME = ['invitedUser', 'fullName'];
const VIEWS = [
  { value: 'week', label: 'events.week' },
  { value: 'month', label: 'events.month' },
] as const;
/** A low calendar, so that the first event is visible without scrolling. */
const COMPACT = {
  monthSelectorContainer: { flexDirection: 'row' },
  todayButton: { marginTop: 0 },
  weekviewContainer: { flexDirection: 'row', paddingTop: 4, paddingBottom: 8 },
  expandButtonContainer: { flexDirection: 'row', justifyContent: 'center', marginTop: -5, marginBottom: -8 },
} as const;

/**
 * For an unknown name the index is -1 and the filter an empty object, so callers can read its
 * fields without a check. Reading an array at -1 gives undefined, so callers that use the index
 * need optional access.
 */
export const getFilter = (filters: readonly EventFilter[], name: string) => {
  const index = filters.findIndex((entry) => entry.name === name);
  return { index, filter: filters[index] ?? {} };
};

/** The family's calendar. */
export const Events = () => {
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  const { navigate } = useNavigate();
  const rows = useAppSelector(getEvents);
  const loading = useAppSelector(({ events }) => events.loading) ?? false;
  const error = useAppSelector(({ events }) => events.error);
  // An empty list alone doesn't mean unread: once the state has a userId, no rows means that there
  // are no events.
  const isUnread = useAppSelector(({ events }) => !events.userId) && rows.length === 0;
  const viewer = useViewer();

  const [day, setDay] = useState(() => new Date());
  // Sets the range of the list, a day or a month. It is independent of isMonthView, which changes
  // only the calendar and its toggle.
  const [isByDay, setIsByDay] = useState(true);
  // Copies each entry, so that the screen has its own objects and starts with no filter selected.
  const [filters, setFilters] = useState<EventFilter[]>(() => eventFilters.map((entry) => ({ ...entry, selected: false })));
  const [query, setQuery] = useState('');

  // The labels use the current time of each render, to the minute.
  const now = `${wallClockNow().slice(0, 16)}:59`;
  // Because now is cut to the minute, it is the same text for renders within that minute, and the
  // memo holds. At 19:05:12 and at 19:05:48 it ends in "T19:05:59"; with full seconds, the labels
  // and all later steps would be computed again each second.
  const labelled = useMemo(() => filterDLEvents(addEventParticipationLabel(now)(rows)), [now, rows]);
  const visible = useMemo(() => filter(labelled, query, filters, FULL_NAME), [filters, labelled, query]);
  // Uses the rows before they are limited to the selected day, so other days keep their dots.
  const marks = useMemo(() => getMarkedDates(visible), [visible]);
  const listed = useMemo(() => getEventsForDate(visible, day, isByDay), [day, isByDay, visible]);

  // If the selected day has no events, the month view opens. This is decided only once, when the events are known.
  const [isMonthChosen, setIsMonthChosen] = useState<boolean>();
  // Setting state during render is limited to one time by the undefined check. The decision waits
  // until rows or a userId are there, or until a read has failed and none is running. With one
  // event on the selected day it stores false, for the week view; after a failed first read the
  // list is empty, so it stores true.
  if (isMonthChosen === undefined && (!isUnread || (error && !loading))) setIsMonthChosen(listed.length === 0);
  // Shows the week view while the choice is still open.
  const isMonthView = isMonthChosen ?? false;

  // If tapped before the choice is made, undefined becomes true. That fits, because the week view
  // is showing at that point.
  const toggleView = useCallback(() => setIsMonthChosen((isMonth) => !isMonth), []);
  const chooseView = useCallback((view: 'week' | 'month') => setIsMonthChosen(view === 'month'), []);
  // Looks the filter up in the new array, as the filters state still holds the previous ones at
  // this moment.
  const applyFilters = useCallback((chosen: EventFilter[]) => {
    // Upcoming events are on other days, so list the whole month.
    if (chosen[getFilter(chosen, 'upcoming').index]?.selected) setIsByDay(false);
    setFilters(chosen);
  }, []);
  const refresh = () => void dispatch(getMyScoutsEvents());

  // Gives "2024-06-14" for a day and "2024-06" for a month. EventList opens its first card when
  // this text changes, so choosing another day of the same month leaves the open card alone while
  // the whole month is listed.
  const period = formatDateForAPI(day).slice(0, isByDay ? 10 : 7);
  return (
    <Layout
      id="events"
      rightAction={
        <Flag name={ADD_FLAG}>
          <HeaderButton label={translate('events.new')} onPress={() => navigate('EventCreation')} />
        </Flag>
      }
      title={translate('events.sceneTitle')}
    >
      <SummaryBanner />
      <EventList
        events={listed}
        header={
          <>
            {error && !loading ? (
              <View style={styles.failure}>
                <ReadFailure message={translate(`events.error.${error}`)} onRetry={refresh} />
              </View>
            ) : null}
            <View style={[styles.views, !viewer.userIsParent && styles.viewsAlone]}>
              <ChoiceToggle onChange={chooseView} options={VIEWS} value={isMonthView ? 'month' : 'week'} />
            </View>
            {viewer.userIsParent ? (
              <SearchBar
                filterImmediately={false}
                filterInline
                filters={filters}
                onFiltersChange={applyFilters}
                onQueryChange={setQuery}
                placeholder={translate('events.searchPlaceholder')}
                query={query}
                resultsType={translate('events.events')}
                style={styles.search}
              />
            ) : null}
            <TvCalendar
              handleToggleView={toggleView}
              markedDates={marks}
              onSelectedDate={setDay}
              showMonthView={isMonthView}
              weekStyle={COMPACT}
            />
          </>
        }
        onRefresh={refresh}
        period={period}
        refreshing={loading}
        showRefreshMessage
        // Don't say that there are no events before the calendar was read.
        unread={isUnread ? <View style={styles.unread}>{error && !loading ? null : <TvLoaderIndicator />}</View> : undefined}
        viewer={viewer}
      />
    </Layout>
  );
};

const styles = StyleSheet.create({
  failure: { paddingHorizontal: 16, paddingTop: 12 },
  search: { paddingHorizontal: 16 },
  views: { paddingHorizontal: 16, paddingTop: 12 },
  // Replaces the margin of the search bar, which only parents see.
  viewsAlone: { paddingBottom: 12 },
  unread: { alignItems: 'center', padding: 32 },
});
