import { PUBLIC_SITE_URL } from 'app/config/environments';
import { ADVANCEMENTS_TYPES, STATUS_VALUES } from 'kit/constants/advancements';
import type { AdvancementStatus, AdvancementType } from './types';

export const advancementTypes = ADVANCEMENTS_TYPES satisfies Record<string, AdvancementType>;
export const types = advancementTypes;

export const RETIRED = 'RETIRED';
export const DISABLED = 'DISABLED';
export const NOT_STARTED = 'NOT_STARTED';
export const STARTED = 'STARTED';
export const IN_PROGRESS = 'IN_PROGRESS';
export const COMPLETED = 'COMPLETED';
export const EARNED = 'EARNED';
export const APPROVED = 'APPROVED';
export const LEADER_SIGNED = 'LEADER_SIGNED';
export const LEADER_APPROVED = 'LEADER_APPROVED';
export const COUNSELOR_APPROVED = 'COUNSELOR_APPROVED';
export const AWARDED = 'AWARDED';
export const INITIAL_STATUS = NOT_STARTED;
export const UNKNOWN_STATUS = 'UNKNOWN_STATUS';

/** Always compare statuses by these numbers. An unknown status has none. */
export const statusValues: Readonly<Record<string, number | undefined>> = { ...STATUS_VALUES, UNKNOWN_STATUS: undefined };

/** The order on the panels, where advancements in progress come first. */
export const statusValuesForPanels: Readonly<Record<string, number | undefined>> = {
  ...statusValues,
  STARTED: 0,
  LEADER_SIGNED: 5,
  DISABLED: 120,
  '': 10,
};

/** NaN makes every comparison with an unknown status false, in both directions. */
const valueOf = (status: string | null | undefined): number => statusValues[status ?? ''] ?? NaN;

export const isBelowStatus = (status: string | null | undefined, limit: AdvancementStatus): boolean => valueOf(status) < valueOf(limit);

export const isAboveStatus = (status: string | null | undefined, limit: AdvancementStatus): boolean => valueOf(status) > valueOf(limit);

export const isAtLeastStatus = (status: string | null | undefined, limit: AdvancementStatus): boolean => valueOf(status) >= valueOf(limit);

/** All spellings in the services and in stored records, in lower case. */
export const statusMapParser: ReadonlyMap<string, AdvancementStatus> = new Map<string, AdvancementStatus>([
  ['disabled', DISABLED],
  ['retired', RETIRED],
  ['started', STARTED],
  ['completed', COMPLETED],
  ['earned', EARNED],
  ['approved', APPROVED],
  ['awarded', AWARDED],
  ['notstarted', NOT_STARTED],
  ['not_started', NOT_STARTED],
  ['not started', NOT_STARTED],
  ['', NOT_STARTED],
  ['null', NOT_STARTED],
  ['undefined', NOT_STARTED],
  ['leadersigned', LEADER_SIGNED],
  ['leader_signed', LEADER_SIGNED],
  ['leader signed', LEADER_SIGNED],
  ['leaderapproved', LEADER_APPROVED],
  ['leader_approved', LEADER_APPROVED],
  ['leader approved', LEADER_APPROVED],
  ['counselorapproved', COUNSELOR_APPROVED],
  ['counselor_approved', COUNSELOR_APPROVED],
  ['counselor approved', COUNSELOR_APPROVED],
]);

export const parseStatus = (value?: unknown): AdvancementStatus => statusMapParser.get(String(value ?? '').toLowerCase()) ?? UNKNOWN_STATUS;

export const parseRequirementStatus = (requirement: { status?: unknown }): AdvancementStatus => parseStatus(requirement.status);

/** The version ids of the junior ranks in the 2024 edition. */
export const rankIdsVersion2024: readonly number[] = [100, 101, 102, 103, 104, 105];

/** Ranks of the 2024 edition no longer offer these adventures. */
export const adventureIdsToExpireIn2024: readonly number[] = [
  96, 103, 104, 105, 98, 47, 109, 106, 99, 73, 77, 110, 107, 84, 101, 111, 108, 102,
];

/** A survey that families are asked to fill in once an adventure is approved. */
export const adventureSurveyLink = `${PUBLIC_SITE_URL}/programs/sprig-scouts/sprig-scout-adventure-survey/`;
