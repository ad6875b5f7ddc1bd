import { UnreadNotice } from 'app/components/advancement/unread-notice';
import { isRecordUnread } from 'app/state/advancements/panel-helpers';
import { getAwardsHelpers } from 'app/state/awards/selectors';
import { forceGetAwards, forceGetUserAwards } from 'app/state/awards/thunks';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';

/** Says that the scout's awards could not be read, with a button to try again. Shows nothing while they load or once they are there. */
export const UnreadAwards = () => {
  const dispatch = useAppDispatch();
  const scoutId = useViewedScoutId();
  const isUnread = useAppSelector((state) => isRecordUnread('award', state));
  const { loading } = useAppSelector(getAwardsHelpers);
  if (!isUnread || loading) return null;
  const retry = () => {
    void dispatch(forceGetUserAwards(scoutId));
    void dispatch(forceGetAwards());
  };
  return <UnreadNotice of="record" onRetry={retry} />;
};
