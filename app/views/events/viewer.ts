import { useMemo } from 'react';
import { isSprigScout } from 'app/state/advancements/program-rules';
import { canTakeAttendance as canTakeAttendanceSelector } from 'app/state/events/selectors';
import { useAppSelector } from 'app/state/hooks';
import { getLedUnits, getUserProgramCode } from 'app/state/user/selectors';

/** What the signed-in user may do with events. */
export interface Viewer {
  userIsParent: boolean;
  canTakeAttendance: boolean;
  ledUnits: ReadonlySet<string>;
  /** Scouts in the youngest programme don't see attendance. */
  isSprigScout: boolean;
}

export const useViewer = (): Viewer => {
  const userIsParent = useAppSelector(({ user }) => user.isParent) ?? false;
  const canTakeAttendance = useAppSelector(canTakeAttendanceSelector);
  const ledUnits = useAppSelector(getLedUnits);
  // This is the viewed scout's programme. If the user is an adult, it says nothing about them.
  const isYoungest = useAppSelector((state) => !state.user.isAdult && isSprigScout(getUserProgramCode(state) ?? undefined));
  return useMemo(
    () => ({ userIsParent, canTakeAttendance, ledUnits, isSprigScout: isYoungest }),
    [canTakeAttendance, isYoungest, ledUnits, userIsParent],
  );
};
