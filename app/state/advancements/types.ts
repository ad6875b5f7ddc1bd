import type { CommentsByScout } from '../comments/types';
import type { RecordSlot } from '../merit-badges/zenith-record';
import type { ProgramCode } from 'app/config/programs';

/** Which lists of a scout are being loaded, or have been loaded since the start. */
export interface ScoutAdvancements {
  loading?: boolean;
  fetched?: boolean;
  defaultLoaded?: boolean;
}

/** A `ScoutAdvancements` for each scout id, beside the flags of approvals and comments. */
export interface AdvancementsState {
  approvalInProcess?: boolean;
  approvalSuccess: boolean;
  approvalError: unknown;
  unapprovalInProcess?: boolean;
  unapprovalSuccess: boolean;
  unapprovalError: unknown;
  comments: CommentsByScout;
  commentsLoading: boolean;
  commentsError: unknown;
  addCommentsLoading: boolean;
  addCommentsError: unknown;
  [scoutId: `${number}`]: ScoutAdvancements | undefined;
}

export type AdvancementType = 'award' | 'meritBadge' | 'rank' | 'adventure' | 'elective';

export type AdvancementStatus =
  | 'RETIRED'
  | 'DISABLED'
  | 'NOT_STARTED'
  | 'STARTED'
  | 'IN_PROGRESS'
  | 'COMPLETED'
  | 'EARNED'
  | 'APPROVED'
  | 'LEADER_SIGNED'
  | 'LEADER_APPROVED'
  | 'COUNSELOR_APPROVED'
  | 'AWARDED'
  | 'UNKNOWN_STATUS';

/** Some services and tables write ids as numbers, others as text. */
export type AdvancementId = number | string;

/** Flags arrive as booleans or as the texts "True" and "False". */
export type ServiceFlag = boolean | string;

/** Any record of a service, the device or the catalogue before it is turned into an entry. */
export type SourceRecord = Record<string, unknown>;

/** An adventure or award that a requirement links to, from the catalogue or a service. */
export interface LinkedAdvancement {
  id?: AdvancementId;
  name?: string;
  status?: string;
  progress?: number;
  percentCompleted?: number;
  dateCompleted?: string;
  dateAwarded?: string;
  imageUrl100?: string;
  imageUrl200?: string;
  imageUrl300?: string;
  [field: string]: unknown;
}

/** One requirement as its source provides it, including fields that no rule reads. */
export interface RequirementRecord {
  id?: AdvancementId;
  parentRequirementId?: AdvancementId | null;
  name?: string;
  listNumber?: string | null;
  sortOrder?: number | string | null;
  childrenRequired?: number | string | null;
  required?: ServiceFlag;
  completed?: ServiceFlag;
  status?: string | null;
  dateStarted?: string | null;
  dateCompleted?: string | null;
  dateEarned?: string | null;
  leaderApprovedDate?: string | null;
  leaderApprovedUserId?: AdvancementId | null;
  markedCompletedDate?: string | null;
  linkedAdventureId?: AdvancementId | null;
  linkedAwardId?: AdvancementId | null;
  linkedMeritBadgeId?: AdvancementId | null;
  linkedAdventure?: LinkedAdvancement | null;
  linkedAward?: LinkedAdvancement | null;
  linkedElectiveAdventures?: LinkedAdvancement[] | null;
  number?: string | null;
  optional?: ServiceFlag;
  requirementNumber?: string | null;
  totalMBRequired?: number | string | null;
  moLevel?: number | null;
  moElectiveRequirementId?: number;
  [field: string]: unknown;
}

/** One requirement in a tree. */
export interface RequirementNode extends RequirementRecord {
  childrenRequired?: number;
  /** The children in their printed order. Only set if there are any. */
  requirements?: RequirementNode[];
  /** The number of children past NOT_STARTED. Only set if there are children. */
  childs?: number;
  /** The merit badges that count towards a rank, in their places. */
  meritBadges?: RecordSlot<AdvancementEntry>[];
  notStartedMeritBadges?: AdvancementEntry[];
  adventureLinked?: AdvancementEntry[];
  awardsLinked?: AdvancementEntry[];
}

/** The change that a submit or undo makes to one requirement. */
export interface RequirementChange {
  id: AdvancementId;
  childrenRequired?: number | string;
  completed: ServiceFlag;
  started: ServiceFlag;
  dateCompleted?: string;
  dateStarted?: string;
  dateEarned?: string;
  markedCompletedDate?: string;
  /** A leader's change is approved at once. */
  isApproved?: boolean;
}

export type RequirementChanges = Record<string, RequirementChange>;

/** One changed requirement in the format of the services. */
export interface RequirementUpdateItem {
  id: number;
  completed: boolean;
  started: boolean;
  dateCompleted?: string;
  dateStarted?: string;
}

export type EntryProgram = ProgramCode | 'ALL_PROGRAMS' | 'UNKNOWN_PROGRAM';

/**
 * How much is known about a scout's own requirements. "unread": only the catalogue's are shown, which say nothing about
 * the scout's work. "stored": they come from the device or the scout's list. "fresh": they were read or saved since the
 * start.
 */
export type RequirementsState = 'unread' | 'stored' | 'fresh';

/** One advancement of a scout or of the catalogue. Which fields after `requirements` are set depends on its type. */
export interface AdvancementEntry {
  id: number;
  status: AdvancementStatus;
  /** Whole percent. */
  progress: number;
  isAwarded: boolean;
  isCompleted: boolean;
  /** Dates are texts, empty if not set. */
  dateStarted: string;
  dateEarned: string;
  dateCompleted: string;
  dateAwarded: string;
  markedCompletedDate: string;
  leaderApprovedDate: string;
  lastUpdated: string;
  shortName: string;
  description: string;
  trvNumber: string;
  name: string;
  sku: string;
  image?: string;
  thumbnail?: string;
  requirements: RequirementNode[];

  awardId?: number;
  /** The id of the scout's record of the award. A scout can have the same award twice. */
  userAwardId?: number;
  isRetired?: boolean;
  adultAward?: string;
  /** The moment after which the award is no longer offered. Empty if there is none. */
  offeredUntil?: string;
  program?: EntryProgram;
  programId?: AdvancementId;
  /** The den key of an adventure or of a den's award. */
  rank?: string;
  category?: string;
  categoryId?: string;
  counselorId?: AdvancementId | null;
  counselorDetails?: SourceRecord;
  zenithRequired?: boolean;
  isRequired?: boolean;
  required?: boolean;
  versions?: unknown;
  versionId?: number;
  /** A text for adventures, a number for ranks. */
  version?: number | string;
  level?: number;
  short?: string;
  header?: string;
  footer?: string;
  isInYouthRecord?: boolean;
  leaderApprovedUserId?: AdvancementId | null;
  moElectiveName?: string;
  moName?: string;
  moLevel?: number;
  disabled?: boolean;
  imageUrl100?: string;
  imageUrl200?: string;
  awarded?: ServiceFlag;
  awardedDate?: string | null;
  awardedUserId?: AdvancementId | null;
  markedCompletedUserId?: AdvancementId | null;

  /** Not set for entries of the catalogue. */
  requirementsState?: RequirementsState;
  /** A read of the requirements: running, succeeded, and how long they are fresh. */
  loading?: boolean;
  isSuccess?: boolean;
  expiredDate?: number;
  /** A save of the requirements: running, and succeeded. */
  modalLoading?: boolean;
  setSuccess?: boolean;
  /** The error code of the last failed read or save, or the whole error. */
  error?: unknown;
}
