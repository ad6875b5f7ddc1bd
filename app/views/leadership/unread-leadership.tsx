import { UnreadNotice } from 'app/components/advancement/unread-notice';
import { useAppDispatch, useViewedScoutId } from 'app/state/hooks';
import { forceGetLeadershipHistory } from 'app/state/leadership/thunks';
import type { RootState } from 'app/state/types';

/** True if the positions couldn't be read. That isn't the same as an empty list. */
export const isLeadershipUnread = ({ leadership, user }: RootState): boolean =>
  Boolean(leadership.error) && !leadership.loading && !leadership.histories?.[user.selectedProfile ?? ''];

export const UnreadLeadership = () => {
  const dispatch = useAppDispatch();
  const scoutId = useViewedScoutId();
  return <UnreadNotice of="record" onRetry={() => void dispatch(forceGetLeadershipHistory(scoutId))} />;
};
