/*
 * Shows the careers of the user's program as tiles and opens the details of the one pressed.
 * Entries, loading and error come from the awards state. TileList gets applyFilters for its search
 * text and filters, while the component supplies the data and the actions.
 */
import { useCallback } from 'react';
import { careerImages } from 'app/components/pictures/career-images';
import { PROGRAM_CODES } from 'app/config/programs';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { advancementListConfig } from 'app/state/advancements/list-config';
import { filter } from 'app/state/advancements/list-helpers';
import type { AdvancementEntry } from 'app/state/advancements/types';
import { getAwardsHelpers, getVocataAwards } from 'app/state/awards/selectors';
import { forceGetAwards, forceGetUserAwards } from 'app/state/awards/thunks';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { getUserProgramCode } from 'app/state/user/selectors';
import { TileList, type SelectableFilter } from '../advancement/tile-list';

/** Careers have no favourites, and their order is fixed. */
const config = { filters: advancementListConfig.filters.filter(({ name }) => name !== 'favorites'), sortOptions: [] };

/**
 * Swaps the arguments, as TileList passes the filters first and the shared filter helper takes
 * them last. It is declared outside the component so that its identity stays the same.
 */
const applyFilters = (filters: readonly SelectableFilter[], careers: readonly AdvancementEntry[], query: string) =>
  filter(careers, query, filters);

/**
 * Opening the list dispatches no read of its own; it shows what the awards state already holds.
 */
const doNothing = () => undefined;

/** The careers of a post or club. */
export const CareerList = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const isClub = useAppSelector(getUserProgramCode) === PROGRAM_CODES.VOCATA_CLUB;
  const { clubCareers, postCareers } = useAppSelector(getVocataAwards);
  const { loading, error } = useAppSelector(getAwardsHelpers);
  const scoutId = useViewedScoutId();
  const isTablet = useAppSelector(({ device }) => device.isTablet);
  // The scout's own awards and the general list are separate requests, so a refresh sends both and
  // waits for neither.
  const refresh = useCallback(() => {
    void dispatch(forceGetUserAwards(scoutId));
    void dispatch(forceGetAwards());
  }, [dispatch, scoutId]);
  return (
    <TileList
      applyFilters={applyFilters}
      columns={isTablet ? 4 : 3}
      config={config}
      entries={isClub ? clubCareers : postCareers}
      error={error ? translate(`awards.error.${String(error)}`) : ''}
      firstOrder="categoryName"
      id="career-list"
      images={careerImages}
      loading={loading}
      onOpen={doNothing}
      onPress={({ id }) => navigate('VocataCareerDetails', { careerId: id })}
      onRefresh={refresh}
      title={translate('myAdvancements.vocata.careers')}
      type="award"
    />
  );
};
