/*
 * Connects the shared counts card to the merit badges of the viewed scout: the counts come from
 * the store, a refresh fetches the scout's badges again, and the filters that the card hands over
 * are passed on to the badge list.
 */
import { useTranslate } from 'app/i18n/utils-provider';
import { getMeritBadgesForPanel } from 'app/state/merit-badges/selectors';
import { forceGetUserMeritBadges } from 'app/state/merit-badges/thunks';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { LeaderCountsCard } from '../advancement/leader-counts-card';
import type { PanelProps } from '../advancement/panels';

/** A leader's short view of a youth's merit badges. */
export const MeritBadges = ({ navigation }: PanelProps) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const scoutId = useViewedScoutId();
  // Selecting just `progress` avoids a render when other parts of the panel's record change.
  const counts = useAppSelector((state) => getMeritBadgesForPanel(state).progress);
  return (
    <LeaderCountsCard
      counts={counts}
      onRefresh={() => void dispatch(forceGetUserMeritBadges(scoutId))}
      openList={(filters) => navigation.navigate('MeritBadgesList', { filters })}
      title={translate('advancements.meritBadges')}
      type="meritBadge"
    />
  );
};
