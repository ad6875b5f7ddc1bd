/*
 * Shows advancements of one type as a grid of tiles with a search bar on top. The caller supplies
 * the entries, the images, the filter function and the callbacks, while the query, the sort order
 * and the selected filters are local state. A change in the search bar updates that state, from
 * which `shown` is derived by filtering, then sorting, then reversing if needed. The result passes
 * through `RefreshableTiles` and `Tiles` to the `TileGrid`, and the search bar travels along as
 * the header.
 */
import { memo, useMemo, useState } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ImageSourcePropType, RefreshControlProps } from 'react-native';
import { TileGrid } from 'app/components/advancement/tile-grid';
import { UnreadNotice } from 'app/components/advancement/unread-notice';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { refreshScroll, type RefreshedContainerProps } from 'app/components/frame/refresh-scroll';
import { SearchBar } from 'app/components/inputs/search-bar';
import type { SelectedSort, SortOption } from 'app/components/inputs/sort-order-list';
import { ErrorMessage } from 'app/components/library/error-message';
import { ListEmptyItem } from 'app/components/library/list-empty-item';
import { useWhenShown } from 'app/components/frame/when-settled';
import type { AdvancementFilter } from 'app/state/advancements/list-config';
import { sort } from 'app/state/advancements/list-helpers';
import { isRecordUnread } from 'app/state/advancements/panel-helpers';
import type { AdvancementEntry, AdvancementType } from 'app/state/advancements/types';
import { useAppSelector } from 'app/state/hooks';

export type SelectableFilter = AdvancementFilter & { selected: boolean };

interface TileListProps<Entry extends AdvancementEntry> {
  type: AdvancementType;
  id: string;
  title: string;
  entries: readonly Entry[];
  images: Readonly<Record<string | number, ImageSourcePropType | undefined>>;
  /** The filters and sort options to offer. `preselected` names the filters that are active at first. */
  config: { filters: readonly AdvancementFilter[]; sortOptions: readonly SortOption[] };
  /**
   * Read on the first render only, to set up the filter state. A later change has no effect until
   * the list is mounted again, and a name that `config.filters` lacks is ignored.
   */
  preselected?: readonly string[];
  /**
   * Receives all filters, so it has to check `selected` itself. Pass a function that stays the
   * same between renders, because a new one makes the list filter and sort again.
   */
  applyFilters: (filters: readonly SelectableFilter[], entries: readonly Entry[], query: string) => readonly Entry[];
  /** The order until the user chooses another one. */
  firstOrder?: string;
  /** The word for the listed entries, in the plural. */
  resultsType?: string;
  columns: number;
  loading?: boolean;
  error?: string;
  /** Called once the screen has opened. */
  onOpen: () => void;
  onRefresh: () => void;
  onPress: (entry: Entry) => void;
  /**
   * If it is missing, the back button gets no `onPress` prop at all, rather than one that is
   * undefined.
   */
  onGoBack?: () => void;
  /** Lets an adult switch to another scout from here. */
  scoutSelector?: boolean;
}

interface TilesProps {
  data: readonly AdvancementEntry[];
  images: TileListProps<AdvancementEntry>['images'];
  columns: number;
  header: ReactElement;
  footer?: ReactElement;
  /**
   * The parameter is `never` so that a handler for any kind of entry fits here. `Tiles` casts it
   * back, which relies on the grid calling it only with entries from `data`.
   */
  onPress: (entry: never) => void;
}

const Tiles = memo(function Tiles({
  data,
  images,
  columns,
  header,
  footer,
  onPress,
  refreshControl,
}: TilesProps & RefreshedContainerProps) {
  return (
    <TileGrid
      ListFooterComponent={footer}
      ListHeaderComponent={header}
      columns={columns}
      data={data}
      images={images}
      keyboardShouldPersistTaps="handled"
      onPress={onPress as (entry: AdvancementEntry) => void}
      refreshControl={refreshControl as ReactElement<RefreshControlProps> | undefined}
      style={styles.grid}
    />
  );
});

/**
 * Must be created once, outside the component. Created during a render, it would be a new
 * component type each time, and React would mount the grid again and lose the scroll position and
 * the focus in the search bar.
 */
const RefreshableTiles = refreshScroll<TilesProps>(Tiles);

/** All advancements of one kind as tiles, which the user can search, filter and sort. */
export const TileList = <Entry extends AdvancementEntry>({
  type,
  id,
  title,
  entries,
  images,
  config,
  preselected = [],
  applyFilters,
  firstOrder = 'name',
  resultsType,
  columns,
  loading = false,
  error = '',
  onOpen,
  onRefresh,
  onPress,
  onGoBack,
  scoutSelector,
}: TileListProps<Entry>) => {
  const isUnread = useAppSelector((state) => isRecordUnread(type, state));
  const [query, setQuery] = useState('');
  // Undefined until the user chooses an order. Until then, `firstOrder` applies and nothing is
  // reversed.
  const [order, setOrder] = useState<SelectedSort>();
  const [filters, setFilters] = useState(() =>
    config.filters.map((filter): SelectableFilter => ({ ...filter, selected: preselected.includes(filter.name) })),
  );

  useWhenShown(onOpen);

  const shown = useMemo(() => {
    // The spread makes a copy, because `applyFilters` may return the very array it was given.
    // Without the copy, the `reverse` below could reorder entries that the caller still holds.
    const sorted = sort(order?.orderBy ?? firstOrder, [...applyFilters(filters, entries, query)], order?.orderBy);
    // Descending order is the sorted list turned round: A, B, C becomes C, B, A. Entries that
    // compare as equal therefore swap places too.
    return order?.direction === 'desc' ? sorted.reverse() : sorted;
  }, [applyFilters, entries, filters, firstOrder, order, query]);

  // The notice waits until loading has ended, so it doesn't appear during the attempt that may
  // resolve it. Its retry is the same `onRefresh` that pulling down the list calls. The search bar
  // is passed on even when nothing matches, so that the user can change the query.
  const header = (
    <>
      {isUnread && !loading ? (
        <View style={styles.unread}>
          <UnreadNotice of="record" onRetry={onRefresh} />
        </View>
      ) : null}
      <SearchBar
        filters={filters}
        onFiltersChange={setFilters}
        onQueryChange={setQuery}
        onSortSelected={setOrder}
        query={query}
        renderSectionHeader={false}
        resultsType={resultsType}
        selectedSort={order}
        sortOptions={config.sortOptions}
      />
    </>
  );
  return (
    <Layout
      id={id}
      isScoutScreen
      leftAction={<GoBackBtn {...(onGoBack ? { onPress: onGoBack } : {})} />}
      scoutSelector={scoutSelector}
      title={title}
    >
      <ErrorMessage inline message={error} />
      <RefreshableTiles
        columns={columns}
        data={shown}
        // Until the record has been read, it isn't known whether it is empty.
        footer={shown.length === 0 && !isUnread ? <ListEmptyItem /> : undefined}
        header={header}
        images={images}
        onPress={onPress as (entry: never) => void}
        onRefresh={onRefresh}
        refreshing={loading}
        showsEveryLoad
      />
    </Layout>
  );
};

const styles = StyleSheet.create({
  grid: { flex: 1 },
  unread: { marginHorizontal: 16, marginTop: 16 },
});
