/*
 * Decides which fields of an award are kept and which awards a scout gets to see. Records are cut
 * down to fixed field lists, old versions that nobody has started are dropped, and filterAwards
 * then applies the scout's programme, den and unit. An award has to pass all its conditions. A
 * missing offeredUntil parses to NaN, which is never less than the current time, so such an award
 * stays.
 */
import { ALL_PROGRAMS, PROGRAM_CODES } from 'app/config/programs';
import { advancementListConfig, OLD_VERSIONS_ID_MAP } from '../advancements/list-config';
import { NOT_STARTED } from '../advancements/status';
import type { AdvancementEntry, SourceRecord } from '../advancements/types';

const USER_FIELDS = [
  'userAwardId',
  'awardId',
  'dateEarned',
  'awarded',
  'percentCompleted',
  'name',
  'category',
  'imageUrl100',
  'program',
  'status',
  'rank',
  'requirements',
  'adultAward',
  'expiredDate',
];

/**
 * Unlike the list for a scout's record, this one keeps id, and it leaves out awardId, userAwardId
 * and the fields about earning the award.
 */
const FIELDS = [
  'id',
  'percentCompleted',
  'category',
  'name',
  'imageUrl100',
  'program',
  'status',
  'rank',
  'requirements',
  'adultAward',
  'expiredDate',
];

/**
 * A field that is present stays even if its value is null or undefined. An absent one isn't added,
 * so the result has no empty keys that could overwrite something when it is spread.
 */
const pick = (record: object, fields: readonly string[]): SourceRecord =>
  Object.fromEntries(fields.filter((field) => field in record).map((field) => [field, (record as SourceRecord)[field]]));

export const cleanUserAward = (record: object): SourceRecord => pick(record, USER_FIELDS);
export const cleanUserAwardList = (records: readonly object[] = []): SourceRecord[] => records.map(cleanUserAward);
export const cleanAward = (record: object): SourceRecord => pick(record, FIELDS);
export const cleanAwardList = (records: readonly object[] = []): SourceRecord[] => records.map(cleanAward);

/**
 * An old version counts as current as soon as its status is anything but NOT_STARTED, so one that
 * is under way doesn't disappear.
 */
const isCurrent = ({ id, status }: AdvancementEntry): boolean => !(OLD_VERSIONS_ID_MAP.includes(id) && status === NOT_STARTED);

/** Removes old versions that the scout hasn't started. */
export const cleanOldVersions = <Awards extends AdvancementEntry[] | Record<string, AdvancementEntry>>(awards: Awards): Awards =>
  (Array.isArray(awards)
    ? awards.filter(isCurrent)
    : Object.fromEntries(Object.entries(awards).filter(([, award]) => isCurrent(award)))) as Awards;

/** Old versions that the list of awards leaves out. They differ slightly from those left out everywhere else. */
export const SUPERSEDED = new Set([19, 56, 57, 59, 60, 62, 63, 69, 70, 71, 72, 113, 114, 159, 178, 3394, 3395, 3396, 3397]);
export const FOR_CHURCH_UNITS = new Set([77, 78, 79, 80, 81, 82, 83, 84, 85]);
/**
 * Left out of the list for each scout, whatever the status.
 */
const NEVER_LISTED = 55;
const NOT_FOR_JUNIORS = 37;
/**
 * Listed for the SCOUTS_TRV programme only, even if the award itself is meant for all programmes.
 */
const TOP_RANK_AWARD = 30;

/**
 * With den null, only awards without a rank match. With programCode null, only those for all
 * programmes do.
 */
export interface AwardContext {
  den: string | null;
  programCode: string | null;
  isChurchUnit: boolean;
}

/**
 * The awards in a scout's list: they match the scout's programme, den and unit, and are still offered. Old versions only
 * appear if the scout has started them.
 */
export const filterAwards = (
  awards: readonly AdvancementEntry[] = [],
  { den, programCode, isChurchUnit }: AwardContext,
  now = Date.now(),
): AdvancementEntry[] =>
  awards.filter(
    ({ id, status, offeredUntil, rank, program, adultAward }) =>
      !(SUPERSEDED.has(id) && status === NOT_STARTED) &&
      !(Date.parse(offeredUntil ?? '') < now) &&
      (!rank || rank === den) &&
      (program === ALL_PROGRAMS || program === programCode) &&
      (isChurchUnit || !FOR_CHURCH_UNITS.has(id)) &&
      !advancementListConfig.palms[id] &&
      id !== NEVER_LISTED &&
      adultAward !== 'True' &&
      !(programCode === PROGRAM_CODES.SPRIG_TREVANA && id === NOT_FOR_JUNIORS) &&
      !(programCode !== PROGRAM_CODES.SCOUTS_TRV && id === TOP_RANK_AWARD),
  );

/**
 * The order decides if an id is in several of the lists, because the first kind that contains it
 * is taken.
 */
const CAREER_KINDS = ['postCareers', 'clubCareers', 'vocataAwards', 'lawEnforcementAwards'] as const;
export type CareerKind = (typeof CAREER_KINDS)[number];

/** The category of an award in the career programme. */
export const vocataAwardType = ({ id }: { id: number | string }): CareerKind | 'none' =>
  CAREER_KINDS.find((kind) => advancementListConfig.vocataAwardIds[kind].includes(parseInt(String(id), 10))) ?? 'none';
