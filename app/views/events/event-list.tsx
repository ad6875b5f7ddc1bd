/*
 * Lists events as cards, of which at most one is open. The rows come in with one for each invited
 * member, groupEvents joins them by event id, and FlatList draws a card for each group. Which card
 * is open is kept as an index, together with a text that identifies the listed events, so that a
 * different list starts again with its first card open. The wrapper from refreshScroll supplies
 * the refresh control that List passes on.
 */
import { memo, useCallback, useMemo, useState } from 'react';
import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { FlatListProps } from 'react-native';
import { TvText } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { RefreshNotices } from 'app/components/frame/refresh-notices';
import type { RefreshNoticesProps } from 'app/components/frame/refresh-notices';
import { refreshScroll } from 'app/components/frame/refresh-scroll';
import type { RefreshedContainerProps } from 'app/components/frame/refresh-scroll';
import { contentColumn } from 'app/components/library/content-column';
import { ImageLoad } from 'app/components/library/image-load';
import { eventPictures } from 'app/components/pictures/events';
import { useTranslate } from 'app/i18n/utils-provider';
import { Event } from './event-card';
import { groupEvents } from './event-groups';
import type { EventGroup } from './event-groups';
import type { LabelledEvent } from './participation';
import type { Viewer } from './viewer';

/**
 * Appears only when the list is empty and the parent passed no unread element. The picture is
 * hidden from screen readers, as the text says the same.
 */
const NoEvents = () => {
  const { fontSizes } = useTvThemeMode();
  const translate = useTranslate();
  return (
    <View style={styles.empty}>
      <ImageLoad accessible={false} resizeMode="contain" source={eventPictures.calendar} style={styles.picture} />
      <TvText style={{ fontSize: fontSizes.big, textAlign: 'center' }}>{translate('events.noEvents')}</TvText>
    </View>
  );
};

interface EventListProps extends RefreshNoticesProps {
  /**
   * Still one row for each invited member; List does the grouping.
   */
  events: readonly LabelledEvent[];
  /** Identifies the day or month of the events. */
  period: string;
  /**
   * Part of the dependencies of renderItem, so a new object here renders the visible cards again.
   */
  viewer: Viewer;
  /** Shown above the cards, and scrolls with them. */
  header: ReactElement;
  /** Shown instead of the cards while it isn't known whether there are any. */
  unread?: ReactElement;
}

/**
 * Ids are unique among the groups because groupEvents makes one group for each id.
 */
const keyOf = ({ id }: EventGroup): string => String(id);

const List = memo(function List(props: EventListProps & RefreshedContainerProps) {
  const { events, period, viewer, header, unread } = props;
  const groups = useMemo(() => groupEvents(events), [events]);

  // When the list contains other events, the first card opens. An answer given on a card must not close that card.
  const listed = [period, ...groups.map(keyOf)].join('|');
  // The index is stored with the list it belongs to, because an index has no meaning in another
  // list. For the day "2024-06-14" with events 1 and 2, listed is "2024-06-14|1|2".
  const [shown, setShown] = useState({ listed, expanded: 0 });
  // Setting state during render makes React start over before it draws the cards, so the old index
  // isn't shown on the new list. The comparison is required, as an unconditional call would loop.
  if (shown.listed !== listed) setShown({ listed, expanded: 0 });
  const { expanded } = shown;

  // Tapping the open card stores -1, which matches no index, so all cards are closed. The updater
  // form reads the latest state, which lets the callback stay the same between renders.
  const toggle = useCallback((index: number) => setShown((last) => ({ ...last, expanded: last.expanded === index ? -1 : index })), []);
  // Must change along with expanded: FlatList skips rendering when its props are unchanged, and
  // opening a card doesn't change data.
  const renderItem = useCallback(
    ({ item, index }: { item: EventGroup; index: number }) => (
      <Event event={item} index={index} onToggleDetails={toggle} showDetails={index === expanded} viewer={viewer} />
    ),
    [expanded, toggle, viewer],
  );
  return (
    <FlatList
      ListEmptyComponent={unread ?? <NoEvents />}
      ListHeaderComponent={
        <>
          <RefreshNotices {...props} />
          {header}
        </>
      }
      contentContainerStyle={[contentColumn, styles.content]}
      data={groups}
      initialNumToRender={3}
      keyExtractor={keyOf}
      keyboardShouldPersistTaps="handled"
      maxToRenderPerBatch={2}
      refreshControl={props.refreshControl as FlatListProps<EventGroup>['refreshControl']}
      renderItem={renderItem}
      testID="events-list"
      updateCellsBatchingPeriod={16}
      windowSize={5}
    />
  );
});

/** The events of a day or month, with one card for each event. Only visible cards are drawn. */
export const EventList = refreshScroll<EventListProps>(List);

const styles = StyleSheet.create({
  content: { paddingBottom: 32 },
  empty: { alignItems: 'center', padding: 24, gap: 16 },
  picture: { width: 160, height: 160 },
});
