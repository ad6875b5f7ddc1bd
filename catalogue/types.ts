/** Values in tables of strings: numbers are decimal, flags are "True" or "False", and empty values are "". */
type Text = string;
/**
 * Both values are truthy strings, so compare with 'True' instead of testing the flag itself.
 */
type Flag = 'True' | 'False';

export interface RankVersion {
  versionId: number;
  /**
   * Text here but a number in an adventure, so convert it before comparing the two.
   */
  version: Text;
  header: Text;
  footer: Text;
  adminNotes: Text;
  proofReadDate: Text;
  active: boolean;
  disabledOnQuickEntry: boolean;
  expiredDate: Text;
  versionEffectiveDt: Text;
  /**
   * The current version has this and `expiredDate` empty. Older versions have at least one of them
   * set, which the tests check.
   */
  versionExpiryDt: Text;
  imageUrl100: Text;
  imageUrl200: Text;
  imageUrl400: Text;
}

export interface RankRecord {
  id: number;
  name: Text;
  short: Text;
  reallyShort: Text;
  level: number;
  image: Text;
  programId: number;
  program: Text;
  searchKeywords: Text;
  churchUnit: boolean;
  sku: Text;
  price: number;
  priceLastUpdated: Text;
  memberRoll: Text;
  /**
   * The current version comes first, and `currentVersion` relies on that order.
   */
  versions: readonly RankVersion[];
}

export interface RankRequirementRecord {
  id: Text;
  /**
   * The same id is a number in `RankVersion`, so one side must be converted for a comparison.
   */
  versionId: Text;
  name: Text;
  short: Text;
  listNumber: Text;
  requirementNumber: Text;
  sortOrder: Text;
  footer: Text;
  /**
   * For a group, the number of children that complete it. Empty text is read as 0.
   */
  childrenRequired: Text;
  required: Flag;
  /**
   * Empty at the top level, otherwise the id of a requirement in the same list.
   */
  parentRequirementId: Text;
  videoExternalURLId: Text;
  previousRankRequired: Flag;
  monthsSinceLastRankRequired: Text;
  zenithMBRequired: Text;
  totalMBRequired: Text;
  serviceHoursRequired: Text;
  disabledOnQuickEntry: Flag;
  /**
   * If this is empty and the requirement has a parent, `asksForElective` treats it as a place for
   * an elective adventure.
   */
  linkedAdventureId: Text;
  linkedAwardId: Text;
}

/** One version of an adventure. All versions of an adventure are listed together, the newest last. */
export interface AdventureRecord {
  /**
   * Shared by all versions of the adventure. `versionId` tells them apart.
   */
  id: number;
  rankId: number;
  rank: Text;
  name: Text;
  nameShort: Text;
  skuName: Text | null;
  /**
   * False marks an elective, which can fill an open place in a rank.
   */
  required: boolean;
  expiryDt: Text | null;
  sortOrder: number;
  image: Text | null;
  sku: Text;
  price: number;
  priceLastUpdated: Text;
  memberRoll: Text;
  trvExternalUrlId: null;
  pageUrl: Text;
  searchKeywords: Text | null;
  versionId: number;
  /**
   * An elective counts for a rank only if this equals the number of the rank's current version.
   */
  version: number;
  header: Text | null;
  footer: Text | null;
  adminNotes: Text | null;
  imageUrl100: Text;
  imageUrl200: Text;
  imageUrl300: Text;
}

export interface AdventureRequirementRecord {
  id: number;
  versionId: number;
  listNumber: Text | null;
  number: Text | null;
  name: Text;
  nameShort: Text | null;
  sortOrder: number;
  footer: null;
  /**
   * Null is read as 0, like the empty text in other tables.
   */
  childrenRequired: number | null;
  required: boolean;
  parentRequirementId: number | null;
  mappingId: number | null;
  newRequirementId: number | null;
  oldRequirementId1: number | null;
  oldRequirementId2: number | null;
}

export interface MeritBadgeVersion {
  versionId: Text;
  /**
   * Compare versions as numbers: as text, '10' would sort before '9'.
   */
  version: Text;
  versionEffectiveDt: Text;
  versionExpiryDt: Text;
}

export interface MeritBadgeRecord {
  /**
   * Decimal text, which `currentVersion` converts to find a badge by its numeric id.
   */
  id: Text;
  categoryId: Text;
  category: Text;
  trvNumber: Text;
  name: Text;
  shortName: Text;
  description: Text;
  image: Text;
  zenithRequired: Flag;
  centennial: Flag;
  dateCreated: Text;
  dateDiscontinued: Text;
  lastUpdated: Text;
  adminNotes: Text;
  worksheetDOC: Text;
  worksheetPDF: Text;
  trvPamphletNumber: Text;
  trvPamphletEdition: Text;
  trvPamphletImage: Text;
  trvEmblemNumber: Text;
  trvEmblemImage: Text;
  trvRequirements: Text;
  pageURL: Text;
  searchKeywords: Text;
  sku: Text;
  price: Text;
  priceLastUpdated: Text;
  imageUrl50: Text;
  imageUrl100: Text;
  imageUrl200: Text;
  /**
   * Readers don't rely on the order, but take the entry with the highest version.
   */
  versions: readonly MeritBadgeVersion[];
}

export interface MeritBadgeRequirementRecord {
  id: Text;
  name: Text;
  listNumber: Text;
  requirementNumber: Text;
  sortOrder: Text;
  childrenRequired: Text;
  required: Flag;
  parentRequirementId: Text;
  daysRequired: Text;
  counselorApproval: Flag;
  footer: Text;
}

/**
 * Awards have no versions, so `currentVersion` reports 0 for a known award.
 */
export interface AwardRecord {
  id: Text;
  name: Text;
  short: Text;
  category: Text;
  itemNumber: Text;
  rankId: Text;
  rank: Text;
  image: Text;
  imageSmall: Text;
  sku: Text;
  skuName: Text;
  price: Text;
  priceLastupdated: Text;
  adultAward: Flag;
  adminNotes: Text;
  unitTypeId: Text;
  program: Text;
  unitType: Text;
  memberRoll: Text;
  showOnEvents: Flag;
  showOnQuickEntry: Text;
  activeDate: Text;
  expiredDate: Text;
  imageUrl100: Text;
  imageUrl200: Text;
  imageUrl300: Text;
  imageUrl400: Text;
}

/**
 * There is no version id here, so a list can't be matched to a version.
 */
export interface AwardRequirementRecord {
  id: Text;
  number: Text;
  name: Text;
  listNumber: Text;
  sortOrder: Text;
  footer: Text;
  childrenRequired: Text;
  required: Flag;
  parentRequirementId: Text;
  totalMBRequired: Text;
  linkedAdventureRequirementId: Text;
  linkedAdventureId: Text;
  linkedMeritBadgeId: Text;
}

/**
 * Fields that electives, their versions and their requirements share. Only `createdOn` can be
 * null.
 */
interface Audit {
  createdOn: Text | null;
  createdBy: Text;
  modifiedOn: Text;
  modifiedBy: Text;
}

export interface ElectiveVersion extends Audit {
  /**
   * Unique across all electives, not only within one.
   */
  moVersionId: number;
  moElectiveId: number;
  version: number;
  expireDate: Text;
  header: Text;
  footer: Text;
  adminNotes: Text;
}

export interface ElectiveRecord extends Audit {
  /**
   * The id has another name than in the other catalogues, so shared code must be told which field
   * to read.
   */
  moElectiveId: number;
  moName: Text;
  imageUrl050: Text;
  imageUrl100: Text;
  imageUrl200: Text;
  imageUrl300: Text;
  imageUrl400: Text;
  expireDate: Text;
  unitTypeId: number;
  rankId: number | null;
  /**
   * The highest `version` is the current one, whatever its place in the list.
   */
  versions: readonly ElectiveVersion[];
}

export interface ElectiveRequirementRecord extends Audit {
  moElectiveRequirementId: number;
  /**
   * Must name the newest version of the elective. The tests reject a list that belongs to an older
   * one.
   */
  moVersionId: number;
  listNumber: Text;
  requirementNumber: Text;
  name: Text;
  sortOrder: number;
  footer: Text;
  childrenRequired: number | null;
  required: boolean;
  parentRequirementId: number | null;
  moLevel: number;
  expireDate: Text;
  shortName: Text;
}

/** Lists of requirements by the id of their advancement, as a decimal string. */
export type RequirementTable<R> = Readonly<Record<string, readonly R[] | undefined>>;
