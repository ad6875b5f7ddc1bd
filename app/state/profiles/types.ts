/**
 * Describes a member's profile in the form in which the application reads it. `PersonProfile` ties
 * the parts together: the person, the programmes, the contact data and the positions.
 * `transformPersonProfile` fills them from the service's answer, and `ProfileEntry` adds the state
 * of loading for the store. Since types are gone at run time, a wrong value from the service
 * passes unnoticed.
 */
export interface ProfileProgram {
  programId?: string | number;
  programCode?: string;
  program?: string;
  dateStarted?: string;
  /**
   * Found by comparing `unitName` with the names of the organizations. It is undefined if none
   * matches.
   */
  unitId?: string | number;
  unitName?: string;
  unitType?: string;
  unitNumber?: string;
  rank?: string;
  /** The application added this entry itself. */
  hardCode?: boolean;
}

export interface PositionRecord {
  id?: string | number;
  name?: string;
  den?: string;
  denId?: string | number;
  patrol?: string;
  unitType?: string;
  unitNumber?: string;
  expirationDate?: string;
}

export interface OrganizationPosition {
  organizationId?: string | number;
  organizationGuid?: string;
  organizationName?: string;
  unitType?: string;
  unitNumber?: string;
  inUnitSubscription?: boolean;
  positions?: PositionRecord[];
}

/**
 * One position together with the organization that it belongs to, so that a reader needn't search
 * the nested lists.
 */
export type ProfilePosition = PositionRecord &
  Pick<OrganizationPosition, 'organizationId' | 'organizationGuid' | 'organizationName' | 'inUnitSubscription'>;

export interface ProfileAddress {
  id?: string | number;
  isPrimary: boolean;
  countryId?: string | number;
  stateId?: string | number;
  typeId?: string | number;
  county?: string;
  state?: string;
  city?: string;
  /**
   * Address lines one to three by place. A missing line keeps its slot.
   */
  address: [string | null | undefined, string | null | undefined, string | null | undefined];
  zipCode: { code?: string; ex?: string };
}

export interface ProfilePhone {
  id?: string | number;
  isPrimary: boolean;
  /**
   * Text even if the service sends a number, and empty if it sends none.
   */
  countryId: string;
  areaCode?: string;
  extension?: string;
  lineNumber?: string;
  prefix?: string;
  typeId?: string | number;
  /**
   * Trimmed and in lower case, so compare it with lower-case texts.
   */
  type: string;
}

/** Flags arrive as booleans or as the texts "True" and "False". */
type ServiceFlag = boolean | string;

export interface PersonRecord {
  /**
   * Set from the id with which the profile was requested, not from the answer.
   */
  userId?: string;
  firstName?: string;
  lastName?: string;
  fullName?: string;
  nickName?: string;
  memberId?: string | number;
  personGuid?: string;
  gender?: string;
  dateOfBirth?: string;
  imagePath?: string;
  imageSmallPath?: string;
  imageLargePath?: string;
  homePhone?: string;
  workPhone?: string;
  mobilePhone?: string;
  isChurchUnit?: ServiceFlag;
  zenithProjectNumber?: string | number | null;
  zenithScout?: ServiceFlag;
  zenithProjectApproved?: ServiceFlag;
  isZenithExtension?: ServiceFlag;
  zenithExtEffectiveDt?: string | null;
  zenithExtExpiryDt?: string | null;
  /** "True" or "False". */
  cfMember?: string;
  userGuid?: string;
}

export interface ParentGuardian {
  fullName?: string;
  gender?: string;
  imageSmallPath?: string;
  relationshipToYouth?: string;
}

/** A member's profile from the services. */
export interface PersonProfile {
  profile?: PersonRecord;
  isAdult?: boolean;
  /**
   * The opposite of `isAdult`. Both come from one flag of the service.
   */
  isYouth?: boolean;
  programs?: ProfileProgram[];
  addresses?: ProfileAddress[];
  phones?: ProfilePhone[];
  /**
   * Derived from `organizationPositions`, without duplicates and without the hidden position.
   */
  positions?: ProfilePosition[];
  organizationPositions?: OrganizationPosition[];
  emails?: { email?: string }[];
  currentCouncils?: { councilName?: string }[];
  parentsGuardiansInfo?: ParentGuardian[] | null;
}

/**
 * The profile's fields are optional, so an entry can hold just a loading flag or an error.
 */
export interface ProfileEntry extends PersonProfile {
  loading?: boolean;
  error?: unknown;
}

/** Profiles by user id. */
export type ProfilesState = Record<string, ProfileEntry>;

export type ProfileType = 'regular' | 'counselor';
