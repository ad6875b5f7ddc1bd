/*
 * Starts the palm that a scout's extra merit badges have earned and reports when the allowed
 * attempts are used up. The effect waits until the app is online and the award record is read and
 * idle, then calls start, which picks a palm with findNextPalm and dispatches the thunk. Two refs
 * keep their values between renders without causing any: the badge count last acted on, and the
 * palm last tried with its number of attempts.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { advancementListConfig } from 'app/state/advancements/list-config';
import { findNextPalm } from 'app/state/awards/palm-rules';
import { isRecordUnread } from 'app/state/advancements/panel-helpers';
import { getAwardsHelpers, getPalmsForPanel } from 'app/state/awards/selectors';
import { startZenithPalm } from 'app/state/awards/thunks';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { getActiveZenithRecordMeritBadges, getUserBadges } from 'app/state/merit-badges/selectors';

/** Starts the next palm when the scout has enough merit badges. It runs once each time their number changes. */
export const usePalmStarts = () => {
  const dispatch = useAppDispatch();
  const extraBadges = useAppSelector((state) => getUserBadges(state).length - getActiveZenithRecordMeritBadges(state).length);
  const palms = useAppSelector(getPalmsForPanel);
  const isStarting = useAppSelector(({ awards }) => awards.isEarningPalm) ?? false;
  const isLoading = useAppSelector((state) => getAwardsHelpers(state).loading) ?? false;
  const isUnread = useAppSelector((state) => isRecordUnread('award', state));
  const online = useAppSelector(({ app }) => app.online);
  const [isAtLimit, setIsAtLimit] = useState(false);
  const attempts = useRef<{ palm?: number; count: number }>({ count: 0 });
  const actedOn = useRef(0);

  // The returned function bypasses the effect's checks, but each dispatch it makes still counts as
  // an attempt.
  const start = useCallback(() => {
    if (attempts.current.count >= advancementListConfig.MAX_START_PALM_RETRY) {
      setIsAtLimit(true);
      return;
    }
    const palm = findNextPalm(
      extraBadges,
      palms.map(({ id }) => id),
    );
    if (palm === undefined) return;
    const isSame = attempts.current.palm === palm;
    // Asking for the same palm twice gives the counts 1 and 2, while a different palm starts again
    // at 1.
    attempts.current = { palm, count: isSame ? attempts.current.count + 1 : 1 };
    if (!isSame) setIsAtLimit(false);
    void dispatch(startZenithPalm(palm));
  }, [dispatch, extraBadges, palms]);

  useEffect(() => {
    // Unread palms aren't missing ones. While offline, each visit would queue the same start again.
    if (!online || isStarting || isLoading || isUnread || extraBadges === actedOn.current) return;
    // Recorded before the start, so a changed palms list or a finished request can't trigger a
    // second start for the same count. The ref begins at 0, so a scout who begins with no extra
    // badges triggers nothing.
    actedOn.current = extraBadges;
    start();
  }, [extraBadges, isLoading, isStarting, isUnread, online, start]);

  return { start, isAtLimit, isStarting };
};
