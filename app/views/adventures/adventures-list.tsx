/*
 * Shows one den's adventures as tiles grouped by category, with a search bar and filters above
 * them. The den comes from the route if it names one, otherwise from the store. Opening the screen
 * dispatches the reads of the adventures and of the viewed scout's own record; the results come
 * back through selectors, and a memo filters, sorts and groups them for the panels. Pulling to
 * refresh and the retry button of the notice share one function, which dispatches the forced
 * variants of the same two reads.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TileGrid } from 'app/components/advancement/tile-grid';
import { UnreadNotice } from 'app/components/advancement/unread-notice';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { ScrollViewRefresh } from 'app/components/frame/scroll-view-refresh';
import { SearchBar } from 'app/components/inputs/search-bar';
import { ErrorMessage } from 'app/components/library/error-message';
import { ListEmptyItem } from 'app/components/library/list-empty-item';
import { onGround } from 'app/components/library/on-ground';
import { Panel } from 'app/components/library/panel';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { adventureImages } from 'app/components/pictures/adventures';
import { useTranslate } from 'app/i18n/utils-provider';
import { whenSettled } from 'app/components/frame/when-settled';
import { useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { buildFilter, getFavoritesAsObject, isRecordUnread } from 'app/state/advancements/panel-helpers';
import { getCurrentAdventure } from 'app/state/adventures/current-den';
import { adventuresListConfig, getAdventuresHelpers, getDenAdventures } from 'app/state/adventures/selectors';
import { forceGetAdventures, forceGetUserAdventures, getAdventures, getUserAdventures } from 'app/state/adventures/thunks';
import { groupAdventuresByCategory } from 'app/state/adventures/transforms';
import type { AdventureEntry } from 'app/state/adventures/types';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { useDenTitle } from './den-look';

/**
 * The query is matched against the name only, as this is the one path given.
 */
const applyFilters = buildFilter({ queryPropPaths: [['name']] });
const getFavorites = getFavoritesAsObject('adventure');
/**
 * This order is the order of the panels on the screen. A category that is not listed here gets no
 * panel, even if the grouping returns it.
 */
const CATEGORIES = ['required', 'elective'] as const;

/** The adventures of one den. The required ones come first. */
export const AdventuresList = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const theme = useAppTheme();
  const { rankName, filters: preselected = [] } = useRouteParams('AdventuresList');
  const currentDen = useAppSelector(getCurrentAdventure);
  const den = rankName ?? currentDen;
  const adventures = useAppSelector((state) => getDenAdventures(state, den));
  const { loading = false, error } = useAppSelector(getAdventuresHelpers);
  const isUnread = useAppSelector((state) => isRecordUnread('adventure', state));
  const favorites = useAppSelector(getFavorites);
  const scoutId = useViewedScoutId();
  const [query, setQuery] = useState('');
  // The initialiser runs on mount only, so the filters from the route are a starting point that
  // the user can change. A name from the route that the config lacks selects nothing.
  const [filters, setFilters] = useState(() =>
    adventuresListConfig.filters.map((filter) => ({ ...filter, selected: preselected.includes(filter.name) })),
  );

  // What whenSettled returns becomes the cleanup of the effect, so it has to be a function or
  // undefined. Another viewed scout runs the effect again, which reads the record of that scout.
  useEffect(
    () =>
      whenSettled(() => {
        void dispatch(getAdventures());
        void dispatch(getUserAdventures(scoutId));
      }),
    [dispatch, scoutId],
  );

  const refresh = () => {
    void dispatch(forceGetAdventures());
    void dispatch(forceGetUserAdventures(scoutId));
  };

  const groups = useMemo(() => {
    const shown = applyFilters(filters, adventures, { query, favorites });
    // The spread makes a copy because sort works in place and would otherwise reorder the array
    // that the filter returned.
    return groupAdventuresByCategory([...shown].sort((one, other) => one.name.localeCompare(other.name)));
  }, [adventures, favorites, filters, query]);

  // The den can be null here, while the route parameter is passed as undefined in that case.
  const open = useCallback(
    ({ id, name, status }: AdventureEntry) => navigate('AdventureDetails', { rankName: den ?? undefined, status, name, id }),
    [den, navigate],
  );

  // Only categories present in the groups get a panel. If none is left, the empty item appears,
  // except for an unread record, where the notice explains the gap instead.
  const shownCategories = CATEGORIES.filter((category) => groups[category]);
  // The search bar depends on the unfiltered adventures. A query without matches therefore leaves
  // the field in place, and the user can still correct it. useDenTitle is a hook called within the
  // JSX, so no early return may be added above.
  return (
    <Layout id="adventures-list" isScoutScreen leftAction={<GoBackBtn />} title={useDenTitle(den)}>
      <ErrorMessage inline message={error ? translate(`adventures.error.${String(error)}`) : ''} />
      <ScrollViewRefresh onRefresh={refresh} refreshing={loading} showsEveryLoad>
        {isUnread && !loading ? (
          <View style={styles.unread}>
            <UnreadNotice of="record" onRetry={refresh} />
          </View>
        ) : null}
        {adventures.length > 0 ? (
          <SearchBar
            buttonCustomProps={null}
            filterInline
            filters={filters}
            onFiltersChange={setFilters}
            onQueryChange={setQuery}
            query={query}
            renderSectionHeader={false}
            resultsType={translate('advancements.adventures')}
          />
        ) : null}
        {shownCategories.map((category) => (
          <Panel
            key={category}
            title={translate(`adventures.category.${category}`)}
            titleStyle={{ letterSpacing: 2, color: onGround(theme.GRAY, theme) }}
            type="transparent"
          >
            <TileGrid data={groups[category] ?? []} images={adventureImages} onPress={open} scrollEnabled={false} />
          </Panel>
        ))}
        {shownCategories.length === 0 && !isUnread ? <ListEmptyItem /> : null}
      </ScrollViewRefresh>
    </Layout>
  );
};

const styles = StyleSheet.create({ unread: { marginHorizontal: 16, marginTop: 16 } });
