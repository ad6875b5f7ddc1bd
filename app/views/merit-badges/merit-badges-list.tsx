/*
 * Supplies the shared `TileList` with the merit badges and the viewed scout's progress. Selectors
 * give the badges, the favourites and the state of the requests, while the callbacks read, refresh
 * and filter the entries and open the details of one. `TileList` calls `apply` with its own
 * filters and search text, and `apply` adds the favourites from the store.
 */
import { useCallback } from 'react';
import { meritBadgeImages } from 'app/components/pictures/merit-badges';
import { useTranslate } from 'app/i18n/utils-provider';
import { goBack, navigate as moveOn, useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { buildFilter, getFavoritesAsObject } from 'app/state/advancements/panel-helpers';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { meritBadgesListConfig } from 'app/state/merit-badges/list-config';
import { getBadgesInOrder, getMeritBadgesHelpers } from 'app/state/merit-badges/selectors';
import { forceGetMeritBadges, forceGetUserMeritBadges, getUserMeritBadges } from 'app/state/merit-badges/thunks';
import type { MeritBadgeEntry } from 'app/state/merit-badges/types';
import { TileList, type SelectableFilter } from '../advancement/tile-list';

/**
 * Both helpers are built once, outside the component, so that `getFavorites` is the same selector
 * on each render. The search text is matched against `name`.
 */
const applyFilters = buildFilter({ queryPropPaths: [['name']] });
const getFavorites = getFavoritesAsObject('meritBadge');

/** All merit badges, with the viewed scout's progress. */
export const MeritBadgesList = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const { filters, screen } = useRouteParams('MeritBadgesList');
  const badges = useAppSelector(getBadgesInOrder);
  const favorites = useAppSelector(getFavorites);
  const { loading, error } = useAppSelector(getMeritBadgesHelpers);
  const scoutId = useViewedScoutId();
  const isTablet = useAppSelector(({ device }) => device.isTablet);

  const read = useCallback(() => void dispatch(getUserMeritBadges(scoutId)), [dispatch, scoutId]);
  // Unlike `read`, a refresh also fetches the general list of badges. The two requests run side by
  // side, and neither waits for the other.
  const refresh = useCallback(() => {
    void dispatch(forceGetUserMeritBadges(scoutId));
    void dispatch(forceGetMeritBadges());
  }, [dispatch, scoutId]);
  // `favorites` is a dependency, so a change of favourites gives a new `apply` that filters by the
  // current ones.
  const apply = useCallback(
    (chosen: readonly SelectableFilter[], entries: readonly MeritBadgeEntry[], query: string) =>
      applyFilters(chosen, entries, { query, favorites }),
    [favorites],
  );
  // The name goes along so that the details screen has a title before the badge itself is loaded.
  const open = useCallback(({ id, name, status }: MeritBadgeEntry) => navigate('MeritBadgeDetails', { id, name, status }), [navigate]);
  // With a `screen` in the route, the list is left first and the target opened afterwards, so that
  // the list doesn't remain beneath it in the history. Without one, undefined leaves going back to
  // `TileList`.
  const leave = screen
    ? () => {
        goBack();
        moveOn(screen);
      }
    : undefined;

  return (
    <TileList
      applyFilters={apply}
      columns={isTablet ? 6 : 3}
      config={meritBadgesListConfig}
      entries={badges}
      error={error ? translate(`meritBadges.error.${String(error)}`) : ''}
      id="merit-badges-list"
      images={meritBadgeImages}
      loading={loading}
      onGoBack={leave}
      onOpen={read}
      onPress={open}
      onRefresh={refresh}
      preselected={filters}
      resultsType={translate('advancements.meritBadges')}
      title={translate('meritBadges.title')}
      type="meritBadge"
    />
  );
};
