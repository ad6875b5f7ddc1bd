/*
 * Shows electives as badges on the dashboard, with ways to the complete list, to the favourites
 * and to a retry after an error. The badges come from one selector, while loading, error and the
 * retry date come from the state of the scout's own list. A feature flag decides whether pressing
 * a badge opens its details.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { DashboardPanel } from 'app/components/advancement/dashboard-panel';
import { useFlag } from 'app/components/flags';
import { Badge } from 'app/components/library/badge';
import { moElectiveImages } from 'app/components/pictures/mo-elective-images';
import { useTranslate } from 'app/i18n/utils-provider';
import { getUserAdvancementsSelector } from 'app/state/advancements/panel-helpers';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { getMoElectivesForPanel } from 'app/state/mo-electives/selectors';
import { forceGetUserMoElectives } from 'app/state/mo-electives/thunks';
import type { PanelProps } from '../advancement/panels';

/**
 * A constant outside the component, so that useFlag gets the same array in each render.
 */
const DETAILS_FLAG = ['advancements', 'moElectives', 'details'] as const;
/**
 * Created once, because a selector built while rendering would be a new function each time.
 */
const getOwnList = getUserAdvancementsSelector('elective');

/** The electives on the youth dashboard: the scout's favourites, or some to start with. */
export const MoElectivesPanel = memo(function MoElectivesPanel({ styles, navigation }: PanelProps) {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const hasDetails = Boolean(useFlag(DETAILS_FLAG));
  const scoutId = useViewedScoutId();
  const { error, fetchDate, loading = false } = useAppSelector(getOwnList);
  const electives = useAppSelector(getMoElectivesForPanel);
  // Reduced to a boolean, so adding a second favourite doesn't change the result. A missing list
  // and an empty one both count as none, and the panel then gets no onFavorites.
  const hasFavorites = useAppSelector(({ favorites }) => Boolean(favorites.moElectives?.length));
  // The retry prop is false without an error. With one, it carries fetchDate and an action that
  // forces a new read of the scout's own electives, not of the general list.
  return (
    <DashboardPanel
      onFavorites={hasFavorites ? () => navigation.navigate('MoElectives', { filters: ['favorites'] }) : undefined}
      onSeeAll={() => navigation.navigate('MoElectives')}
      retry={Boolean(error) && { date: fetchDate, onPress: () => void dispatch(forceGetUserMoElectives(scoutId)) }}
      loading={loading}
      seeAllId="see-all-mo-electives-button"
      styles={styles}
      title={translate('myAdvancements.moElectives.title')}
    >
      {electives.length > 0 ? (
        <View style={styles.moElectivesBadgeContainer}>
          {electives.map(({ id, name }) => (
            <Badge
              image={moElectiveImages[id]}
              imageStyle={styles.moElectivesBadgeImage}
              key={id}
              name={name}
              onPress={hasDetails ? () => navigation.navigate('MoElectiveDetails', { moElective: { id } }) : undefined}
              style={styles.moElectivesBadge}
            />
          ))}
        </View>
      ) : null}
    </DashboardPanel>
  );
});
