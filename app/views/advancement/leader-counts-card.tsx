/*
 * Builds the leader's card for one advancement type from counts supplied by the caller and the
 * load state held in the store. The type selects the helpers, the unread check and the fetch date,
 * so one component serves several kinds. Pressing a row, the start button or the button for the
 * whole list ends in the same openList callback with different filters.
 */
import { LeaderCard } from 'app/components/advancement/leader-card';
import { UnreadNotice } from 'app/components/advancement/unread-notice';
import { useTranslate } from 'app/i18n/utils-provider';
import { getHelpersFor, getUserAdvancementsSelector, isRecordUnread } from 'app/state/advancements/panel-helpers';
import type { StatusCounts } from 'app/state/advancements/status-counts';
import type { AdvancementType } from 'app/state/advancements/types';
import { useAppSelector } from 'app/state/hooks';

/**
 * The count key and the filters are separate because they can differ: the approved row shows
 * counts.approved but opens the list with both approved and awarded entries.
 */
const ROWS = [
  { title: 'global.active', count: 'inProgress', filters: ['inProgress'] },
  { title: 'global.pending', count: 'completed', filters: ['completed'] },
  { title: 'global.approved', count: 'approved', filters: ['approved', 'awarded'] },
] as const;

interface LeaderCountsCardProps {
  type: AdvancementType;
  /** The name of the kind, in the plural. */
  title: string;
  counts: StatusCounts;
  /**
   * Called without filters for the whole list.
   */
  openList: (filters?: readonly string[]) => void;
  onRefresh: () => void;
}

/**
 * A leader's short view of one kind of a youth's advancement. It counts the entries by status, and each count opens the
 * list.
 */
export const LeaderCountsCard = ({ type, title, counts, openList, onRefresh }: LeaderCountsCardProps) => {
  const translate = useTranslate();
  const { loading = false, error } = useAppSelector(getHelpersFor[type]);
  const isUnread = useAppSelector((state) => isRecordUnread(type, state));
  const fetchDate = useAppSelector((state) => getUserAdvancementsSelector(type)(state).fetchDate);
  const rows = ROWS.map(({ title: status, count, filters }) => ({
    title: translate(status),
    description: `${counts[count]} ${title}`,
    onPress: () => openList(filters),
  }));
  // An unread record shows no counts, and its notice replaces the retry option, so the two never
  // appear together. The notice waits until loading ends.
  return (
    <LeaderCard
      loading={loading}
      onStartNew={() => openList(['notStarted'])}
      onViewAll={() => openList()}
      retry={Boolean(error) && !isUnread && { date: fetchDate, onPress: onRefresh }}
      rows={isUnread ? [] : rows}
      title={title}
    >
      {isUnread && !loading ? <UnreadNotice of="record" onRetry={onRefresh} /> : null}
    </LeaderCard>
  );
};
