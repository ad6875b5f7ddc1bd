import { useMemo } from 'react';
import { isSprigScout } from 'app/state/advancements/program-rules';
import { canTakeAttendance as canTakeAttendanceSelector } from 'app/state/events/selectors';
import { useAppSelector } from 'app/state/hooks';
import { getLeaderRoles, getUserProgramCode } from 'app/state/user/selectors';

/** What the person at the device may do with events. */
export interface Viewer {
  userIsParent: boolean;
  canTakeAttendance: boolean;
  /** Units that the person leads. */
  leaderUnitsGuids: readonly (string | undefined)[];
  isNotSprigScout: boolean;
}

export const useViewer = (): Viewer => {
  const userIsParent = useAppSelector(({ user }) => user.isParent) ?? false;
  const canTakeAttendance = useAppSelector(canTakeAttendanceSelector);
  const { unitRoles } = useAppSelector(getLeaderRoles);
  const isNotSprigScout = useAppSelector((state) => !isSprigScout(getUserProgramCode(state) ?? undefined));
  return useMemo(
    () => ({
      userIsParent,
      canTakeAttendance,
      leaderUnitsGuids: unitRoles.flatMap(({ organizationGuid }) => organizationGuid ?? []),
      isNotSprigScout,
    }),
    [canTakeAttendance, isNotSprigScout, unitRoles, userIsParent],
  );
};
