import type { AdvancementStatus } from '../advancements/types';

/** A zip code in a form. The service uses the plain code. */
export interface ZipRecord {
  code?: string;
  ext?: string;
}

export type Zip = ZipRecord | string | null;

export interface ApplicantInformation {
  fullName?: string;
  userAddress?: string;
  userCity?: string;
  userState?: string;
  userZip?: Zip;
  userPhone?: string;
  emailAddress?: string;
  unitNumber?: string;
  unitCity?: string;
  unitState?: string;
  unitZip?: Zip;
  memberId?: string | number;
  dateOfBirth?: string | Date | null;
  scoutTRVStartDate?: string | Date | null;
  haldenScoutStartDate?: string | Date | null;
  ascenderStartDate?: string | Date | null;
  mosselScoutStartDate?: string | Date | null;
  keystoneScoutBoardReviewDate?: string | Date | null;
  firstRungScoutBoardReviewDate?: string | Date | null;
  beaconScoutBoardReviewDate?: string | Date | null;
  wasASprigScout?: boolean;
  wasAFennickScout?: boolean;
  earnedLanternCrestAward?: boolean;
  completedFifthGradeUponJoining?: boolean;
  /** The name that the applicant typed as signature. */
  signature?: string;
}

/** Empty if the slot was never filled. */
export interface Reference {
  fullName?: string;
  addressLine1?: string;
  city?: string;
  state?: string;
  zip5?: string;
  phone?: string;
  email?: string;
  completed?: boolean;
}

export type ReferenceKind = 'parent' | 'religious' | 'educational' | 'employer' | 'other';
export type ScoutSpirit = Partial<Record<ReferenceKind, Reference[]>>;

export interface Artifact {
  artifactUrl?: string;
}

export interface LifeStatement {
  title?: string;
  content?: string;
  completed?: boolean;
  /** The statement was written in the application. */
  draft?: boolean;
  artifacts?: Artifact[];
}

/** The service's summary of the scout's project. The project itself is stored as an activity. */
export interface ScoutServiceSection {
  projectName?: string;
  totalHours?: string | number;
  startDateTime?: string | null;
  endDateTime?: string | null;
  finishedDate?: string | null;
  completed?: boolean;
}

export interface LeaderConference {
  conferenceDate?: string | Date | null;
}

/** A position held after the Keystone board of review: from the leadership history, or added by hand. */
export interface ZenithPosition {
  id?: string | number;
  positionId?: string | number;
  position?: string;
  startDate?: string | Date | null;
  /** Empty while the position is still held. */
  endDate?: string | Date | null;
  positionImageUrl200?: string;
  userInput?: boolean;
  /** Added by hand and not selected. */
  hiddenByUser?: boolean;
  programId?: string | number;
  programCode?: string;
  unitLong?: string;
}

export interface ZenithBadge {
  id: number;
  name: string;
  dateCompleted?: string;
  status: AdvancementStatus;
  progress: number;
}

export interface ZenithSections {
  applicantInformation: ApplicantInformation;
  scoutSpirit: ScoutSpirit;
  lifeStatement: LifeStatement;
  scoutService: ScoutServiceSection;
  leaderConference: LeaderConference;
  leadershipPositionsAfterKeystoneBoardReview: ZenithPosition[];
}

export type ZenithSection = keyof ZenithSections;

/** The application for the top rank. Sections that nobody has filled may be missing. */
export interface ZenithApplication extends Partial<ZenithSections> {
  zenithRequiredMeritBadges?: ZenithBadge[];
  nonZenithRequiredMeritBadges?: ZenithBadge[];
}

/** Where a scout's latest documents are stored on the device. */
export interface ZenithPdf {
  /** Milliseconds since the epoch. */
  zenithGenerationDate?: number;
  applicationPath?: string | null;
  lifeStatementPath?: string | null;
}

export interface PathToZenithState extends ZenithPdf {
  /** The viewed scout, whose application this is. */
  userId?: string;
  /** Whether the service has answered the last read; absent before the first one. */
  isAnswered?: boolean;
  application?: ZenithApplication;
  loading?: boolean;
  downloading?: boolean;
  success?: boolean;
  action?: 'create' | 'update';
  error?: unknown;
}
