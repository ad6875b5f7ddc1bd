/*
 * Gives each status the colour, icon and label of its chip. Colours are looked up in the theme by
 * status name, and a chip may borrow another status's colour: DISABLED takes that of NOT_STARTED,
 * and STARTED that of IN_PROGRESS.
 */
import { getAppTheme } from 'app/utils/theme/get-app-theme';
import type { ByStatus } from './requirement-states';
import { APPROVED, AWARDED, COMPLETED, COUNSELOR_APPROVED, DISABLED, IN_PROGRESS, LEADER_APPROVED, NOT_STARTED, STARTED } from './status';

export interface StatusChip {
  color: string;
  icon: string;
  label: string;
}

/** Returns the status chips in the current colours, because night mode may have changed since the last call. */
export const byStatus = (): ByStatus<StatusChip> => {
  // Read inside the function, so a result that a caller keeps also keeps the colours of that
  // moment.
  const colors = getAppTheme().STATUS_COLORS;
  // A colour missing from the theme becomes empty text, so `color` is still a string.
  const chip = (color: string, icon: string, label: string): StatusChip => ({ color: colors[color] ?? '', icon, label });
  return {
    [DISABLED]: chip(NOT_STARTED, 'block', 'Blocked'),
    [NOT_STARTED]: chip(NOT_STARTED, 'remove-circle', 'Not Started'),
    [STARTED]: chip(IN_PROGRESS, 'fiber-manual-record', 'In Progress'),
    [COMPLETED]: chip(COMPLETED, 'history', 'Waiting for Approval'),
    [APPROVED]: chip(LEADER_APPROVED, 'check-circle', 'Approved'),
    [LEADER_APPROVED]: chip(LEADER_APPROVED, 'check-circle', 'Approved'),
    [COUNSELOR_APPROVED]: chip(COUNSELOR_APPROVED, 'check', 'MBC Approved'),
    [AWARDED]: chip(AWARDED, 'stars', 'Awarded'),
  };
};
