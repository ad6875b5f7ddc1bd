/*
 * Shows the electives as tiles that can be searched, filtered and refreshed, and opens the details
 * of the one pressed. Opening the list and refreshing it use two different pairs of thunks, each
 * with one for the scout's own records and one for the general list. Entries, loading and error
 * come from the store through selectors.
 */
import { useCallback } from 'react';
import { moElectiveImages } from 'app/components/pictures/mo-elective-images';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { filter } from 'app/state/advancements/list-helpers';
import { getHelpersFor } from 'app/state/advancements/panel-helpers';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { getMoElectives, moElectivesListConfig, type MergedElective } from 'app/state/mo-electives/selectors';
import { forceGetMoElectives, forceGetUserMoElectives, getMoElectives as readAll, getUserMoElectives } from 'app/state/mo-electives/thunks';
import { TileList, type SelectableFilter } from '../advancement/tile-list';

/**
 * TileList hands over the filters first, while the filter helper expects them last.
 */
const applyFilters = (filters: readonly SelectableFilter[], electives: readonly MergedElective[], query: string) =>
  filter(electives, query, filters);

/** Mossel Trevana's electives. */
export const MoElectivesList = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate } = useNavigate();
  // Filters named in the route are preselected; the dashboard panel passes favorites this way.
  const { filters } = useRouteParams('MoElectives');
  const electives = useAppSelector(getMoElectives);
  const { loading, error } = useAppSelector(getHelpersFor.elective);
  const scoutId = useViewedScoutId();
  const isTablet = useAppSelector(({ device }) => device.isTablet);

  // The thunk called readAll is renamed on import, because the selector getMoElectives has the
  // same name.
  const read = useCallback(() => {
    void dispatch(getUserMoElectives(scoutId));
    void dispatch(readAll());
  }, [dispatch, scoutId]);
  // Kept apart from read, so that merely opening the list doesn't use the forced thunks.
  const refresh = useCallback(() => {
    void dispatch(forceGetUserMoElectives(scoutId));
    void dispatch(forceGetMoElectives());
  }, [dispatch, scoutId]);

  return (
    <TileList
      applyFilters={applyFilters}
      columns={isTablet ? 4 : 3}
      config={moElectivesListConfig}
      entries={electives}
      error={error ? translate(`moElectives.error.${String(error)}`) : ''}
      id="electives-list"
      images={moElectiveImages}
      loading={loading}
      onOpen={read}
      onPress={({ id }) => navigate('MoElectiveDetails', { moElective: { id } })}
      onRefresh={refresh}
      preselected={filters}
      title={translate('moElectives.sceneTitle')}
      type="elective"
    />
  );
};
