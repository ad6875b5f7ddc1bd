export interface Address {
  addressLine1?: string;
  city?: string;
  state?: string;
  zip5?: string;
  zip4?: string;
}

/** The profile of a unit or council, with all fields from the service. */
export interface OrganizationProfile {
  name?: string;
  councilGuid?: string;
  councilName?: string;
  districtName?: string;
  primaryAddress?: Address;
  unitMeetingInformation?: Address;
  long?: number;
  lat?: number;
  unitTrio?: { personFullName?: string }[];
  webContact?: { contact?: string }[];
  unitWebSite?: string;
  tinyUrl?: string;
  mkOrganizationId?: number | string;
  unitForums?: { discourseCategorySlug?: string }[];
  [field: string]: unknown;
}

export interface HighestRank {
  id: number;
  rank: string;
  level: number;
  programId: number;
  unitTypeId?: number;
}

/** The den or patrol of a youth. */
export interface UnitPosition {
  denId?: number | null;
  denType?: string;
  denNumber?: string | number;
  patrolId?: number | null;
  patrolName?: string;
}

/** One position of a youth. The service lists a youth with two positions twice. */
export interface YouthRecord {
  userId: string | number;
  personGuid: string;
  memberId?: string | number;
  firstName?: string;
  lastName?: string;
  personFullName?: string;
  gender?: string;
  age?: number;
  dateOfBirth?: string;
  pictureUrl?: string;
  position?: string;
  positions?: UnitPosition[];
  highestRanksApproved: HighestRank[];
  highestRanksAwarded: HighestRank[];
}

export interface RosterMember extends Omit<YouthRecord, 'userId' | 'positions'> {
  userId: number;
  isAdult: false;
  unitPositions?: UnitPosition[];
  highestRankApproved?: HighestRank;
  positions: { position?: string }[];
}

export interface RosterEntry extends RosterMember {
  /** -1 without a den or patrol. */
  subUnitId: number;
  /** Empty until the unit's dens or patrols have been read. */
  subUnitName: string;
}

export interface SubUnit {
  subUnitId: number;
  subUnitName: string;
  isApproved?: boolean;
}

/** The service lists a leader once per position. */
export interface UnitLeader {
  userId: string | number;
  firstName?: string;
  lastName?: string;
  position?: string;
  positionId?: number;
  sgtStatus?: string;
  pictureUrl?: string;
  primaryEmailInfo?: { emailAddress?: string } | null;
  primaryPhoneInfo?: { phoneAreaCode?: string; phonePrefix?: string; phoneLineNumber?: string } | null;
}

export interface UnitParent {
  parentUserId: string | number;
  parentInformation?: {
    firstName?: string;
    lastName?: string;
    email?: string;
    mobilePhone?: string;
    homePhone?: string;
    workPhone?: string;
  };
}

export interface OrganizationEntry {
  data?: OrganizationProfile;
  loading?: boolean;
  error?: unknown;
  updating?: boolean;
  youthRoster?: RosterMember[];
  loadingYouthRoster?: boolean;
  youthRosterError?: unknown;
  subUnits?: SubUnit[];
  loadingSubUnits?: boolean;
  subUnitsError?: unknown;
}

export interface PeopleLists<List> {
  byOrganization: Record<string, (List & { expirationDate?: number }) | undefined>;
  loading: boolean;
  error: unknown;
}

/** The hyphen distinguishes ids from field names. */
export type Guid = `${string}-${string}`;

/** Three named lists, and one entry per organisation under its guid. */
export interface OrganizationsState {
  council: Record<string, unknown>;
  unitLeaders: PeopleLists<{ members?: UnitLeader[] }>;
  unitParents: PeopleLists<{ parents?: UnitParent[] }>;
  [guid: Guid]: OrganizationEntry | undefined;
}
