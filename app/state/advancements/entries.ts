import { ALL_PROGRAMS, OLD_PROGRAM_NAMES_ID_MAP, PROGRAM_CODES_BY_ID, PROGRAM_ID_BY_CODES, UNKNOWN_PROGRAM } from 'app/config/programs';
import { isNilOrEmpty } from 'app/utils/records';
import { camelCase, parseBool } from 'kit/utils/text';
import { getAdventureCategory } from '../catalogue/adventures';
import { getDenKey } from '../catalogue/ranks';
import { getRequirementsTree } from './default-requirements';
import { kinds } from './kinds';
import { advancementListConfig } from './list-config';
import { IN_PROGRESS, parseStatus } from './status';
import type { AdvancementEntry, AdvancementId, AdvancementType, EntryProgram, RequirementRecord, SourceRecord } from './types';

export {
  combineDefaultRequirements,
  getAdventures,
  getAwards,
  getDefaultAdvancement,
  getElectives,
  getMeritBadges,
  getRanks,
  getRequirementsTree,
} from './default-requirements';
export { OLD_VERSIONS_ID_MAP, advancementListConfig } from './list-config';
export { parseRequirementStatus, parseStatus } from './status';
export { transformAdvancementRequirementsForUpdate } from './requirement-changes';

const toInteger = (value: unknown): number => parseInt(String(value), 10);
const toText = (value: unknown): string => (isNilOrEmpty(value) ? '' : (value as string));

/** Converts a fraction to whole percent. The product isn't exact, so 0.145 gives 14. */
export const progressFromPercent = (fraction?: unknown): number => {
  const percent = (parseFloat(String(fraction)) || 0) * 100;
  return Math.sign(percent) * Math.round(Math.abs(percent)) || 0;
};

const readId = (type: AdvancementType, record: SourceRecord): unknown =>
  isNilOrEmpty(record.id) ? record[kinds[type].recordId] : record.id;

/** Engines take many times longer to spread several wide records into one, and the catalogue has hundreds. */
const merge = (...records: object[]): SourceRecord => Object.assign({}, ...records) as SourceRecord;

const pick = (record: SourceRecord, names: readonly string[]): SourceRecord =>
  Object.fromEntries(names.filter((name) => record[name] !== undefined).map((name) => [name, record[name]]));

const readProgram = ({ programId, program }: SourceRecord): { program: EntryProgram; programId?: AdvancementId } => {
  const name = typeof program === 'string' ? program : undefined;
  const codes: Readonly<Record<string, string | undefined>> = PROGRAM_ID_BY_CODES;
  const id = ((programId as AdvancementId | undefined) ||
    (name === undefined ? undefined : (OLD_PROGRAM_NAMES_ID_MAP[name] ?? codes[camelCase(name)]))) as AdvancementId | undefined;
  const code = id === undefined ? undefined : PROGRAM_CODES_BY_ID[id];
  const isForAll = name === undefined || name.toLowerCase() === 'all';
  return { program: code ?? (isForAll ? ALL_PROGRAMS : UNKNOWN_PROGRAM), programId: id };
};

/** The fields that each type adds to the common ones. The given record already contains the common values. */
const typeFields: Record<AdvancementType, (record: SourceRecord, isUser: boolean) => SourceRecord> = {
  award: (record, isUser) => {
    const awardId = record.id || record.awardId;
    return merge(record, isUser ? { userAwardId: toInteger(record.userAwardId) } : {}, readProgram(record), {
      awardId,
      rank: camelCase(toText(record.rank)),
      // The entry's own `expiredDate` says how long its requirements are fresh.
      offeredUntil: toText(record.expiredDate),
      expiredDate: undefined,
      isRetired: advancementListConfig.RETIRED_AWARDS.includes(awardId as number),
    });
  },
  meritBadge: (record) => ({
    ...pick(record, ['categoryId', 'category', 'versions']),
    counselorId: record.assignedCounselorUserId ?? null,
    counselorDetails: record.assignedCounselorUser ?? {},
    versionId: toInteger(record.versionId),
    zenithRequired: parseBool(record.zenithRequired),
  }),
  adventure: (record) => {
    const name = toText(record.name) || toText(record.adventureName);
    const isRequired = parseBool(record.required) || parseBool(record.isRequired);
    return merge(record, {
      name,
      isRequired,
      required: isRequired,
      rank: getDenKey(Number(record.rankId)),
      category: getAdventureCategory(name, toInteger(record.version), isRequired),
      versionId: toInteger(record.versionId),
      version: String(record.version ?? ''),
    });
  },
  // Leave out fields that the scout's record lacks: merged over the catalogue's rank, they would clear its values.
  rank: (record, isUser) => ({
    ...pick(record, ['footer', 'header', 'short', 'leaderApprovedUserId']),
    ...readProgram(record),
    isInYouthRecord: isUser,
    level: toInteger(record.level),
    versionId: toInteger(record.versionId),
    version: toInteger(record.version),
  }),
  elective: (record) => ({
    id: record.moElectiveId,
    name: record.moElectiveName || record.moName || undefined,
    ...pick(record, ['moElectiveName', 'moName', 'moLevel']),
    status: IN_PROGRESS,
  }),
};

/** The award fields that the catalogue also has, each with the field of the source record that it comes from. */
const AWARD_SOURCES: Readonly<Record<string, string | undefined>> = {
  name: 'name',
  rank: 'rank',
  program: 'program',
  programId: 'program',
  offeredUntil: 'expiredDate',
  image: 'imageUrl100',
  thumbnail: 'imageUrl100',
};

/** Leaves out fields that the scout's record lacks: merged over the catalogue's award, they would clear its values. */
const withoutMissing = (entry: SourceRecord, record: SourceRecord): SourceRecord =>
  Object.fromEntries(
    Object.entries(entry).filter(([field]) => {
      const source = AWARD_SOURCES[field];
      return source === undefined || record[source] != null;
    }),
  );

/** Turns a record of a service, the device or the catalogue into an entry. Returns null for an unknown type. */
export const transformAdvancement = (type: AdvancementType, record: SourceRecord, isUser = false): AdvancementEntry | null => {
  if (!Object.hasOwn(typeFields, type)) return null;
  const common = {
    id: toInteger(readId(type, record)),
    status: parseStatus(record.status),
    progress: progressFromPercent(record.percentCompleted),
    isAwarded: parseBool(record.awarded),
    isCompleted: parseBool(record.completed),
    dateStarted: toText(record.dateStarted),
    dateEarned: toText(record.dateEarned),
    dateCompleted: toText(record.dateCompleted),
    dateAwarded: toText(record.dateAwarded),
    markedCompletedDate: toText(record.markedCompletedDate),
    leaderApprovedDate: toText(record.leaderApprovedDate),
    lastUpdated: toText(record.lastUpdated),
    shortName: toText(record.shortName),
    description: toText(record.description),
    trvNumber: toText(record.trvNumber),
    name: toText(record.name),
    sku: toText(record.sku),
    image: (record.image || record.imageUrl100) as string | undefined,
    thumbnail: record.imageUrl100 as string | undefined,
  };
  const requirements = (record.requirements ?? []) as RequirementRecord[];
  const entry = merge(common, typeFields[type](merge(record, common), isUser), {
    requirements: getRequirementsTree(type, common.id, requirements),
    ...(isUser ? { requirementsState: requirements.length === 0 ? 'unread' : 'stored' } : {}),
  });
  return (type === 'award' && isUser ? withoutMissing(entry, record) : entry) as object as AdvancementEntry;
};

/** Requirement lists stored on the device, by advancement id, replace those of the records, even if they are empty. */
export const transformAdvancementArray = (
  type: AdvancementType,
  records: readonly object[],
  storedRequirements: Readonly<Record<string, readonly RequirementRecord[]>> = {},
  isUser = false,
): AdvancementEntry[] =>
  records.map((source) => {
    const record = source as SourceRecord;
    const key = String(readId(type, record));
    const own = Object.hasOwn(storedRequirements, key) ? merge(record, { requirements: storedRequirements[key] }) : record;
    return transformAdvancement(type, own, isUser) as AdvancementEntry;
  });
