/*
 * Shows a unit's youth as a two-column grid under search, filter and sort tools. Only the query is
 * kept here; the filters, sort order and refreshing flag come in as props, and the callbacks
 * report requests for a panel or a refresh. The store's roster goes through arrangeRoster with all
 * of these, and the result feeds the grid. The given header scrolls as part of the grid, while the
 * tools sit outside it.
 */
import { memo, useCallback, useMemo, useState } from 'react';
import type { ReactElement } from 'react';
import { FlatList, StyleSheet, TouchableOpacity, View } from 'react-native';
import type { FlatListProps } from 'react-native';
import { TvIcon, TvLoaderIndicator, TvSearchBar, TvText } from 'kit';
import { readableText } from 'kit/theme/readable-text';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { refreshScroll } from 'app/components/frame/refresh-scroll';
import type { RefreshedContainerProps } from 'app/components/frame/refresh-scroll';
import { contentColumn } from 'app/components/library/content-column';
import { ListEmptyItem } from 'app/components/library/list-empty-item';
import { ReadFailure } from 'app/components/library/read-failure';
import { PROGRAM_CODES_BY_ID } from 'app/config/programs';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';
import { getOrganizationEntry, getYouthRoster } from 'app/state/organizations/selectors';
import type { RosterEntry } from 'app/state/organizations/types';
import { subUnitNameByUnitTypeId } from 'app/state/organizations/unit-vocabulary';
import type { OpenPanel } from './filters';
import { arrangeRoster } from './roster-order';
import type { RosterFilters, SortChoice } from './roster-order';
import { useUnit } from './unit-context';
import { YouthCard } from './youth-card';

const WORDS = { autoCapitalize: 'words' } as const;

/**
 * The header and footer are elements and not components, so a redraw of Roster updates them in
 * place and doesn't mount them again.
 */
type GridProps = Pick<FlatListProps<RosterEntry>, 'data' | 'renderItem'> & { header: ReactElement; footer: ReactElement | null };

/** The unit's details and its youth in one scrolling list, so that only visible cards are drawn. */
const YouthGrid = refreshScroll<GridProps>(
  memo(function YouthGrid({ data, footer, header, refreshControl, renderItem }: GridProps & RefreshedContainerProps) {
    // Roster passes onRefresh and refreshing to the wrapped grid, whereas this inner component
    // receives a refreshControl. It must hand that on to the FlatList, or pulling down would do
    // nothing.
    const { colors } = useTvThemeMode();
    // FlatList accepts columnWrapperStyle only with more than one column, so change it together
    // with numColumns. windowSize counts screen heights: 7 keeps the visible one and about three
    // on either side mounted, which limits the memory that a long roster needs.
    return (
      <FlatList
        ListFooterComponent={footer}
        ListHeaderComponent={header}
        columnWrapperStyle={[contentColumn, styles.row]}
        contentContainerStyle={styles.content}
        data={data}
        initialNumToRender={4}
        keyExtractor={({ userId }) => String(userId)}
        keyboardShouldPersistTaps="handled"
        numColumns={2}
        refreshControl={refreshControl as FlatListProps<RosterEntry>['refreshControl']}
        renderItem={renderItem}
        style={{ backgroundColor: colors.background }}
        windowSize={7}
      />
    );
  }),
);

/** Written as it stands: the kit's button would capitalise every word. */
const Tool = ({ icon, label, onPress }: { icon: string; label: string; onPress: () => void }) => {
  const theme = useTvThemeMode();
  return (
    <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.tool}>
      <TvIcon name={icon} size={20} />
      <TvText style={{ color: readableText(theme, theme.colors.informative) }}>{label}</TvText>
    </TouchableOpacity>
  );
};

interface ToolsProps {
  /**
   * Counts the chosen values and not the kinds of filter: two ranks and one sub-unit give 3, shown
   * as "(3)" after the label. With 0 the label stands alone.
   */
  filterCount: number;
  onOpenPanel: (panel: OpenPanel) => void;
  onSearch: (query: string) => void;
}

/** Stays above the list while it scrolls, so that users can search from any position. */
const Tools = ({ filterCount, onOpenPanel, onSearch }: ToolsProps) => {
  const translate = useTranslate();
  const { colors } = useTvThemeMode();
  return (
    <View style={{ backgroundColor: colors.background }}>
      <View style={[contentColumn, styles.tools]}>
        <TvSearchBar inputProps={WORDS} onSearch={onSearch} placeholder={translate('unit.searchYouth')} />
        <View style={styles.buttons}>
          <Tool
            icon="filter-list"
            label={`${translate('unit.filterYouth')}${filterCount > 0 ? ` (${filterCount})` : ''}`}
            onPress={() => onOpenPanel('filterBy')}
          />
          <Tool icon="swap-vert" label={translate('unit.sortYouth')} onPress={() => onOpenPanel('sortBy')} />
        </View>
      </View>
    </View>
  );
};

interface RosterProps {
  /** Shown above the youth, and scrolls with them. */
  header: ReactElement;
  /**
   * Should keep its identity while nothing changes, because a new object makes the roster be
   * filtered and sorted again.
   */
  filters: RosterFilters;
  sortBy: SortChoice;
  /**
   * Drives the pull-down indicator only. The loader and the error notice follow loadingYouthRoster
   * from the store.
   */
  refreshing: boolean;
  onOpenPanel: (panel: OpenPanel) => void;
  /**
   * Used both for pulling down and for the retry in the error notice.
   */
  onRefresh: () => void;
}

export const Roster = ({ header, filters, sortBy, refreshing, onOpenPanel, onRefresh }: RosterProps) => {
  const translate = useTranslate();
  const { organizationGuid, unitTypeId } = useUnit();
  // The defaults cover an entry for which no roster has been requested yet.
  const { loadingYouthRoster = false, youthRosterError } = useAppSelector((state) => getOrganizationEntry(state, organizationGuid));
  const youth = useAppSelector((state) => getYouthRoster(state, organizationGuid, unitTypeId));
  const [query, setQuery] = useState('');
  // arrangeRoster needs unitTypeId for sorting by rank, because a youth can hold ranks of several
  // unit types and only the level for this type counts.
  const shown = useMemo(() => arrangeRoster(youth, { ...filters, query, sortBy, unitTypeId }), [filters, query, sortBy, unitTypeId, youth]);
  // The unit type may be undefined, so this lookup and the next turn it into a usable key and cope
  // with finding nothing.
  const programCode = PROGRAM_CODES_BY_ID[String(unitTypeId)] ?? '';
  const subUnit = subUnitNameByUnitTypeId[unitTypeId ?? 0];
  // The check keeps translate from being called with a key that ends in "undefined".
  const subUnitGroup = subUnit && translate(`unit.subUnit.${subUnit}`);
  // Depends only on two values that stay the same during a search, so typing doesn't replace the
  // render function. Each card sits in a cell of half the row's width, so that a single card in
  // the last row doesn't spread over both columns.
  const renderItem = useCallback(
    ({ item }: { item: RosterEntry }) => (
      <View style={styles.cell}>
        <YouthCard
          age={item.age}
          gender={item.gender ?? ''}
          highestRankApproved={item.highestRankApproved}
          personFullName={item.personFullName ?? ''}
          pictureUrl={item.pictureUrl}
          programCode={programCode}
          subUnitGroup={subUnitGroup}
          subUnitName={item.subUnitName}
          userId={item.userId}
        />
      </View>
    ),
    [programCode, subUnitGroup],
  );
  // Looks at the whole roster and not at the matches, to tell an empty unit from a search without
  // results. With 10 youth and 0 shown the footer says that nothing was found; with 0 youth it
  // stays away.
  const hasYouth = youth.length > 0;
  // The loader appears only while there are no youth to show, so a later refresh leaves the
  // present cards in place. The error notice is hidden during loading, so it disappears as soon as
  // a retry sets the flag and returns if the read fails again.
  return (
    <>
      <Tools
        filterCount={(filters.selectedRanks?.length ?? 0) + (filters.selectedSubUnits?.length ?? 0)}
        onOpenPanel={onOpenPanel}
        onSearch={setQuery}
      />
      <YouthGrid
        data={shown}
        footer={hasYouth && shown.length === 0 ? <ListEmptyItem /> : null}
        header={
          <>
            {/* During a search, the results come first. */}
            {query === '' ? header : null}
            {youthRosterError && !loadingYouthRoster ? (
              <View style={[contentColumn, styles.notice]}>
                <ReadFailure message={translate('unit.error.getYouthRosterFailed')} onRetry={onRefresh} />
              </View>
            ) : null}
            {loadingYouthRoster && !hasYouth ? <TvLoaderIndicator containerStyle={styles.loader} /> : null}
          </>
        }
        onRefresh={onRefresh}
        refreshing={refreshing}
        renderItem={renderItem}
      />
    </>
  );
};

/**
 * The row's padding of 8 plus the cell's 8 puts the cards 16 from the edge, in line with the
 * tools. Two neighbouring cells also add up to a gap of 16, so change these values together.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: 32 },
  tools: { paddingHorizontal: 16, paddingTop: 12 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  tool: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 48, paddingHorizontal: 8 },
  notice: { paddingHorizontal: 16, paddingVertical: 8 },
  loader: { alignSelf: 'center', marginVertical: 16 },
  row: { paddingHorizontal: 8 },
  cell: { width: '50%', padding: 8 },
});
