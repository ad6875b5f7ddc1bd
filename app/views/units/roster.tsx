import { memo, useCallback, useMemo, useState } from 'react';
import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { FlatListProps } from 'react-native';
import { TvAlert, TvButton, TvIcon, TvLoaderIndicator, TvSearchBar } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { refreshScroll } from 'app/components/frame/refresh-scroll';
import type { RefreshedContainerProps } from 'app/components/frame/refresh-scroll';
import { contentColumn } from 'app/components/library/content-column';
import { ListEmptyItem } from 'app/components/library/list-empty-item';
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

const ALERT_SECONDS = 5;
const WORDS = { autoCapitalize: 'words' } as const;

type GridProps = Pick<FlatListProps<RosterEntry>, 'data' | 'renderItem'> & { header: ReactElement; isEmpty: boolean };

/** One scrolling list with the unit above its youth, so that only the cards in sight are drawn. */
const YouthGrid = refreshScroll<GridProps>(
  memo(function YouthGrid({ data, header, isEmpty, refreshControl, renderItem }: GridProps & RefreshedContainerProps) {
    const { colors } = useTvThemeMode();
    return (
      <FlatList
        ListEmptyComponent={isEmpty ? null : <ListEmptyItem />}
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

interface RosterProps {
  /** What stands above the search field. */
  header: ReactElement;
  filters: RosterFilters;
  sortBy: SortChoice;
  refreshing: boolean;
  onOpenPanel: (panel: OpenPanel) => void;
  onRefresh: () => void;
}

export const Roster = ({ header, filters, sortBy, refreshing, onOpenPanel, onRefresh }: RosterProps) => {
  const translate = useTranslate();
  const { colors } = useTvThemeMode();
  const { organizationGuid, unitTypeId } = useUnit();
  const { loadingYouthRoster = false, youthRosterError } = useAppSelector((state) => getOrganizationEntry(state, organizationGuid));
  const youth = useAppSelector((state) => getYouthRoster(state, organizationGuid, unitTypeId));
  const [query, setQuery] = useState('');
  const shown = useMemo(
    () => arrangeRoster(youth, { ...filters, query, sortBy, unitTypeId }),
    [filters, query, sortBy, unitTypeId, youth],
  );
  const programCode = PROGRAM_CODES_BY_ID[String(unitTypeId)] ?? '';
  const subUnitGroup = capitalizeFirstLetter(subUnitNameByUnitTypeId[unitTypeId ?? 0] ?? '');
  const renderItem = useCallback(
    ({ item }: { item: RosterEntry }) => (
      <View style={styles.cell}>
        <YouthCard
          age={item.age ?? 0}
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
  const filterCount = (filters.selectedRanks?.length ?? 0) + (filters.selectedSubUnits?.length ?? 0);
  return (
    <YouthGrid
      data={shown}
      header={
        <View>
          {header}
          <View style={[contentColumn, styles.tools]}>
            <TvSearchBar inputProps={WORDS} onSearch={setQuery} placeholder={translate('unit.searchYouth')} />
            <View style={styles.buttons}>
              <TvButton
                label={`${translate('unit.filterYouth')}${filterCount > 0 ? ` (${filterCount})` : ''}`}
                leftChildren={<TvIcon name="filter-list" size={20} />}
                mode="text"
                onPress={() => onOpenPanel('filterBy')}
                size="small"
              />
              <TvButton
                label={translate('unit.sortYouth')}
                leftChildren={<TvIcon name="swap-vert" size={20} />}
                mode="text"
                onPress={() => onOpenPanel('sortBy')}
                size="small"
              />
            </View>
            {loadingYouthRoster ? <TvLoaderIndicator containerStyle={styles.loader} /> : null}
            {youthRosterError ? (
              <TvAlert message={translate('unit.error.getYouthRosterFailed')} timeForAutoDismiss={ALERT_SECONDS} variant="error" />
            ) : null}
          </View>
        </View>
      }
      isEmpty={youth.length === 0}
      onRefresh={onRefresh}
      progressBackgroundColor={colors.specialPrimary}
      refreshing={refreshing}
      renderItem={renderItem}
      spinnerColor={colors.specialAccent}
    />
  );
};

const styles = StyleSheet.create({
  content: { paddingBottom: 32 },
  tools: { paddingHorizontal: 16, paddingTop: 16 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  loader: { alignSelf: 'center', marginVertical: 16 },
  row: { paddingHorizontal: 8 },
  cell: { width: '50%', padding: 8 },
});
