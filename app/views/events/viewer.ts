import { useMemo } from 'react';
import { isSprigScout } from 'app/state/advancements/program-rules';
import { canTakeAttendance as canTakeAttendanceSelector } from 'app/state/events/selectors';
import { useAppSelector } from 'app/state/hooks';
import { getLedUnits, getUserProgramCode } from 'app/state/user/selectors';

/** What the person at the device may do with events. */
export interface Viewer {
  userIsParent: boolean;
  canTakeAttendance: boolean;
  ledUnits: ReadonlySet<string>;
  /** The youngest have nothing to do with attendance. */
  isSprigScout: boolean;
}

export const useViewer = (): Viewer => {
  const userIsParent = useAppSelector(({ user }) => user.isParent) ?? false;
  const canTakeAttendance = useAppSelector(canTakeAttendanceSelector);
  const ledUnits = useAppSelector(getLedUnits);
  // The programme is that of the scout who is looked at: with an adult it says nothing of the person at the device.
  const isYoungest = useAppSelector((state) => !state.user.isAdult && isSprigScout(getUserProgramCode(state) ?? undefined));
  return useMemo(
    () => ({ userIsParent, canTakeAttendance, ledUnits, isSprigScout: isYoungest }),
    [canTakeAttendance, isYoungest, ledUnits, userIsParent],
  );
};
