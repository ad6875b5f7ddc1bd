import type { CommentsByScout } from '../comments/types';
import type { RecordSlot } from '../merit-badges/zenith-record';
import type { ProgramCode } from 'app/config/programs';

/** Which loads of a scout's lists are under way or have been done in this run. */
export interface ScoutAdvancements {
  loading?: boolean;
  fetched?: boolean;
  defaultLoaded?: boolean;
}

/** Per scout id a `ScoutAdvancements`, and beside them the flags of approvals and comments. */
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

/** Any record of a service, of device storage or of the catalogue before it is turned into an entry. */
export type SourceRecord = Record<string, unknown>;

/** A catalogue record, or a service's own record, of an adventure or award that a requirement stands for. */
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

/** One requirement as its source gives it; fields that no rule reads are kept all the same. */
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
  /** The children in their printed order; only on nodes that have some. */
  requirements?: RequirementNode[];
  /** How many children are past NOT_STARTED; only on nodes that have children. */
  childs?: number;
  /** The badges that count towards a rank, in their places. */
  meritBadges?: RecordSlot<AdvancementEntry>[];
  notStartedMeritBadges?: AdvancementEntry[];
  adventureLinked?: AdvancementEntry[];
  awardsLinked?: AdvancementEntry[];
}

/** What one submit or undo does to one requirement. */
export interface RequirementChange {
  id: AdvancementId;
  childrenRequired?: number | string;
  completed: ServiceFlag;
  started: ServiceFlag;
  dateCompleted?: string;
  dateStarted?: string;
  dateEarned?: string;
  markedCompletedDate?: string;
  /** A leader's change counts as approved at once. */
  isApproved?: boolean;
}

export type RequirementChanges = Record<string, RequirementChange>;

/** One changed requirement as the services take it. */
export interface RequirementUpdateItem {
  id: number;
  completed: boolean;
  started: boolean;
  dateCompleted?: string;
  dateStarted?: string;
}

export type EntryProgram = ProgramCode | 'ALL_PROGRAMS' | 'UNKNOWN_PROGRAM';

/**
 * How well the application knows a scout's own requirements. "unread": it shows the catalogue's, which say nothing about the
 * scout's work. "stored": they come from the device or the scout's list. "fresh": they were read or saved since the start.
 */
export type RequirementsState = 'unread' | 'stored' | 'fresh';

/** One advancement of a scout or of the catalogue. The fields after `requirements` depend on its type. */
export interface AdvancementEntry {
  id: number;
  status: AdvancementStatus;
  /** Whole percent. */
  progress: number;
  isAwarded: boolean;
  isCompleted: boolean;
  /** Dates are texts, empty when unset. */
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
  /** The scout's own record of the award; the same award can be held twice. */
  userAwardId?: number;
  isRetired?: boolean;
  adultAward?: string;
  /** The moment after which an award is no longer offered; empty for none. */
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
  /** Text for adventures, a number for ranks. */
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

  /** Missing in entries of the catalogue. */
  requirementsState?: RequirementsState;
  /** A read of the requirements is under way, has succeeded, holds until. */
  loading?: boolean;
  isSuccess?: boolean;
  expiredDate?: number;
  /** A save is under way, has succeeded. */
  modalLoading?: boolean;
  setSuccess?: boolean;
  /** The code of the last failed read or save, or the whole error. */
  error?: unknown;
}
