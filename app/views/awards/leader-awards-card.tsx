/*
 * Passes the progress counts of the scout's awards to the shared counts card and opens the awards
 * list with the filters that the card hands back. A refresh forces only the read of the scout's
 * own awards.
 */
import { useTranslate } from 'app/i18n/utils-provider';
import { getAwardsForPanel } from 'app/state/awards/selectors';
import { forceGetUserAwards } from 'app/state/awards/thunks';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { LeaderCountsCard } from '../advancement/leader-counts-card';
import type { PanelProps } from '../advancement/panels';

/** A leader's short view of a youth's awards. */
export const LeaderAwardsCard = ({ navigation }: PanelProps) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const scoutId = useViewedScoutId();
  // Selecting just the progress keeps the card from rendering again for other changes in the panel
  // data, as long as the progress object stays the same.
  const counts = useAppSelector((state) => getAwardsForPanel(state).progress);
  return (
    <LeaderCountsCard
      counts={counts}
      onRefresh={() => void dispatch(forceGetUserAwards(scoutId))}
      openList={(filters) => navigation.navigate('Awards', { filters })}
      title={translate('advancements.awards')}
      type="award"
    />
  );
};
