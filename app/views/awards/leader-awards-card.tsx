import { LeaderCard } from 'app/components/advancement/leader-card';
import { UnreadNotice } from 'app/components/advancement/unread-notice';
import { useTranslate } from 'app/i18n/utils-provider';
import { getUserAdvancementsSelector, isRecordUnread } from 'app/state/advancements/panel-helpers';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { getAwardsForPanel, getAwardsHelpers } from 'app/state/awards/selectors';
import { forceGetUserAwards } from 'app/state/awards/thunks';
import type { PanelProps } from '../advancement/panels';

const getOwnList = getUserAdvancementsSelector('award');

const ROWS = [
  { title: 'global.active', count: 'inProgress', filters: ['inProgress'] },
  { title: 'global.pending', count: 'completed', filters: ['completed'] },
  { title: 'global.approved', count: 'approved', filters: ['approved', 'awarded'] },
] as const;

/** A leader's short view of a youth's awards. */
export const LeaderAwardsCard = ({ navigation }: PanelProps) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const userId = useAppSelector(({ user }) => user.selectedProfile) ?? '';
  const { loading = false, error } = useAppSelector(getAwardsHelpers);
  const isUnread = useAppSelector((state) => isRecordUnread('award', state));
  const fetchDate = useAppSelector((state) => getOwnList(state).fetchDate);
  const { progress } = useAppSelector(getAwardsForPanel);
  const kind = translate('advancements.awards');
  const openList = (filters: readonly string[] = []) => navigation.navigate('Awards', { filters });
  const refresh = () => void dispatch(forceGetUserAwards(userId));

  return (
    <LeaderCard
      loading={loading}
      onStartNew={() => openList(['notStarted'])}
      onViewAll={() => openList()}
      retry={Boolean(error) && !isUnread && { date: fetchDate, onPress: refresh }}
      rows={
        isUnread
          ? []
          : ROWS.map(({ title, count, filters }) => ({
              title: translate(title),
              description: `${progress[count]} ${kind}`,
              onPress: () => openList(filters),
            }))
      }
      title={kind}
    >
      {isUnread && !loading ? <UnreadNotice of="record" onRetry={refresh} /> : null}
    </LeaderCard>
  );
};
