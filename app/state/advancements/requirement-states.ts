import { AWARDED, COMPLETED, COUNSELOR_APPROVED, DISABLED, LEADER_APPROVED, NOT_STARTED, STARTED } from './status';
import type { AdvancementStatus, AdvancementType } from './types';

/** The status names that requirement rows use. */
export const states = {
  disabled: DISABLED,
  initial: NOT_STARTED,
  check: STARTED,
  submit: COMPLETED,
  approved: LEADER_APPROVED,
  counselorApproved: COUNSELOR_APPROVED,
  awarded: AWARDED,
} as const;

export type ByStatus<Value> = Readonly<Record<string, Value | undefined>>;

/** The statuses in which a row can be ticked. */
export const allowPush: ByStatus<boolean> = { NOT_STARTED: true, STARTED: true, COMPLETED: true };

/** The status of a row after a tap on its box. */
export const onClickStatus: ByStatus<AdvancementStatus> = {
  NOT_STARTED: STARTED,
  STARTED: NOT_STARTED,
  COMPLETED: NOT_STARTED,
};

/** The status of a row after it is submitted or undone. */
export const onStatusUpdate: ByStatus<AdvancementStatus> = {
  NOT_STARTED: COMPLETED,
  STARTED: COMPLETED,
  COMPLETED: NOT_STARTED,
};

/** True if a row can no longer be edited. */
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

interface RequirementDisplay {
  headerNumberProp: 'listNumber' | 'moLevel';
}

/** The field that a requirement card shows as its number. Types that aren't listed use the default. */
export const requirementDisplay: Readonly<Partial<Record<AdvancementType, RequirementDisplay>>> & {
  readonly default: RequirementDisplay;
} = {
  elective: { headerNumberProp: 'moLevel' },
  default: { headerNumberProp: 'listNumber' },
};
