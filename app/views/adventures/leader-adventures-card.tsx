/*
 * Passes the progress counts of the den's adventures to the shared counts card and opens the
 * adventures list with the filters that the card hands back. A refresh forces only the read of the
 * scout's own record, whereas the youth panel also reads the adventures themselves again.
 */
import { useTranslate } from 'app/i18n/utils-provider';
import { getDenAdventuresProgress } from 'app/state/adventures/selectors';
import { forceGetUserAdventures } from 'app/state/adventures/thunks';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { LeaderCountsCard } from '../advancement/leader-counts-card';
import type { PanelProps } from '../advancement/panels';

/** A leader's short view of a youth's adventures. */
export const Adventures = ({ navigation }: PanelProps) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const scoutId = useViewedScoutId();
  const counts = useAppSelector(getDenAdventuresProgress);
  return (
    <LeaderCountsCard
      counts={counts}
      onRefresh={() => void dispatch(forceGetUserAdventures(scoutId))}
      openList={(filters) => navigation.navigate('AdventuresList', { filters })}
      title={translate('advancements.adventures')}
      type="adventure"
    />
  );
};
