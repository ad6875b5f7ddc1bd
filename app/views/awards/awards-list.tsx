/*
 * Connects the awards in the store to the shared TileList, which draws the screen. This component
 * supplies the entries, the pictures, a filter function that knows the favourites, and the
 * callbacks for opening, refreshing and pressing a tile. The read handed over for opening covers
 * the scout's own awards, while a refresh forces that read and the one of the awards in general.
 */
import { useCallback } from 'react';
import { awardImages } from 'app/components/pictures/awards';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { advancementListConfig } from 'app/state/advancements/list-config';
import { buildFilter, getFavoritesAsObject } from 'app/state/advancements/panel-helpers';
import type { AdvancementEntry } from 'app/state/advancements/types';
import { getAwardsFiltered, getAwardsHelpers } from 'app/state/awards/selectors';
import { forceGetAwards, forceGetUserAwards, getUserAwards } from 'app/state/awards/thunks';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { TileList, type SelectableFilter } from '../advancement/tile-list';

/**
 * Searching looks at the name only.
 */
const applyFilters = buildFilter({ queryPropPaths: [['name']] });
const getFavorites = getFavoritesAsObject('award');

/** The awards that the viewed scout can work on. */
export const AwardsList = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const { filters } = useRouteParams('Awards');
  const awards = useAppSelector(getAwardsFiltered);
  const favorites = useAppSelector(getFavorites);
  const { loading, error } = useAppSelector(getAwardsHelpers);
  const scoutId = useViewedScoutId();
  const isTablet = useAppSelector(({ device }) => device.isTablet);

  // The callback changes with the viewed scout, so a list that reacts to its identity can read
  // again for the new scout.
  const read = useCallback(() => void dispatch(getUserAwards(scoutId)), [dispatch, scoutId]);
  const refresh = useCallback(() => {
    void dispatch(forceGetAwards());
    void dispatch(forceGetUserAwards(scoutId));
  }, [dispatch, scoutId]);
  // TileList passes the query as a third argument, while the filter takes it in an object together
  // with the favourites. A change of the favourites yields a new function, which lets the list
  // notice that its result is out of date.
  const apply = useCallback(
    (chosen: readonly SelectableFilter[], entries: readonly AdvancementEntry[], query: string) =>
      applyFilters(chosen, entries, { query, favorites }),
    [favorites],
  );
  // The id is what the details screen needs to find the award; it takes the current status from
  // the store.
  const open = useCallback(({ id, status }: AdvancementEntry) => navigate('AwardDetails', { id, status }), [navigate]);

  return (
    <TileList
      applyFilters={apply}
      columns={isTablet ? 4 : 3}
      config={advancementListConfig}
      entries={awards}
      error={error ? translate(`awards.error.${String(error)}`) : ''}
      firstOrder="categoryName"
      id="awards-list"
      images={awardImages}
      loading={loading}
      onOpen={read}
      onPress={open}
      onRefresh={refresh}
      preselected={filters}
      scoutSelector
      title={translate('awards.sceneTitle')}
      type="award"
    />
  );
};
