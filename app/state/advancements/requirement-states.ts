import { getAppTheme } from 'app/utils/theme/get-app-theme';
import {
  APPROVED,
  AWARDED,
  COMPLETED,
  COUNSELOR_APPROVED,
  DISABLED,
  IN_PROGRESS,
  LEADER_APPROVED,
  NOT_STARTED,
  STARTED,
} from './status';
import type { AdvancementStatus, AdvancementType } from './types';

/** What a requirement row shows to its user. */
export const states = {
  disabled: DISABLED,
  initial: NOT_STARTED,
  check: STARTED,
  submit: COMPLETED,
  approved: LEADER_APPROVED,
  counselorApproved: COUNSELOR_APPROVED,
  awarded: AWARDED,
} as const;

type ByStatus<Value> = Readonly<Record<string, Value | undefined>>;

/** The statuses in which a row can be ticked. */
export const allowPush: ByStatus<boolean> = { NOT_STARTED: true, STARTED: true, COMPLETED: true };

/** What one tap on the box makes of a row. */
export const onClickStatus: ByStatus<AdvancementStatus> = {
  NOT_STARTED: STARTED,
  STARTED: NOT_STARTED,
  COMPLETED: NOT_STARTED,
};

/** What submitting or undoing makes of a row. */
export const onStatusUpdate: ByStatus<AdvancementStatus> = {
  NOT_STARTED: COMPLETED,
  STARTED: COMPLETED,
  COMPLETED: NOT_STARTED,
};

/** True once a row no longer accepts edits. */
export const disableUpdate: ByStatus<boolean> = {
  NOT_STARTED: false,
  STARTED: false,
  COMPLETED: false,
  LEADER_APPROVED: true,
  COUNSELOR_APPROVED: true,
  AWARDED: true,
};

export const iconNames: ByStatus<string> = {
  NOT_STARTED: 'brightness-1',
  STARTED: 'brightness-1',
  COMPLETED: 'history',
  LEADER_APPROVED: 'check-circle',
  COUNSELOR_APPROVED: 'check',
  AWARDED: 'star',
};

export const requirementStates = { states, iconNames, allowPush, onClickStatus, onStatusUpdate, disableUpdate };

export interface StatusChip {
  color: string;
  icon: string;
  label: string;
}

/** The status chips in the colours of this moment: night mode may have changed since the last call. */
export const byStatus = (): ByStatus<StatusChip> => {
  const colors = getAppTheme().STATUS_COLORS;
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

interface RequirementDisplay {
  headerNumberProp: 'listNumber' | 'moLevel';
}

/** Which field a requirement card shows as its number; types without a row take the default one. */
export const requirementDisplay: Readonly<Partial<Record<AdvancementType, RequirementDisplay>>> & {
  readonly default: RequirementDisplay;
} = {
  elective: { headerNumberProp: 'moLevel' },
  default: { headerNumberProp: 'listNumber' },
};
