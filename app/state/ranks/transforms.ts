/*
 * Turns rank data from the catalogue and the service into flat records with a fixed set of fields,
 * and answers small questions about a rank's progress, state and programme. The cleaning functions
 * copy listed fields only, so a new field from the service stays invisible until it is added to a
 * list. Grouping comes after cleaning, because it needs the programme id that cleaning puts on
 * each record. The functions return new arrays and objects and leave their input as it was.
 */
import { PROGRAM_CODES_BY_ID } from 'app/config/programs';
import type { ProgramCode } from 'app/config/programs';
import { isPropNotEmpty } from 'app/utils/records';
import { parseBool } from 'kit/utils/text';
import { isMosselTrevana } from '../advancements/program-rules';
import { states } from '../advancements/requirement-states';
import { DISABLED, NOT_STARTED } from '../advancements/status';
import type { AdvancementEntry, RequirementRecord, SourceRecord } from '../advancements/types';
import { findRank } from '../catalogue/ranks';
import type { RanksByProgram } from './types';

/**
 * This list and the next share no names. Both are spread into one record, where a shared name
 * would take the version's value, even an undefined one.
 */
const RANK_FIELDS = ['id', 'level', 'name', 'program', 'programId', 'short'];
const VERSION_FIELDS = ['active', 'footer', 'header', 'imageUrl100', 'imageUrl200', 'imageUrl400', 'version', 'versionId'];

/** Don't add fields: merged over the catalogue's rank, they would clear its values. */
const USER_RANK_FIELDS = [
  'awarded',
  'awardedDate',
  'awardedUserId',
  'dateEarned',
  'level',
  'id',
  'name',
  'churchUnit',
  'leaderApprovedDate',
  'leaderApprovedUserId',
  'markedCompletedDate',
  'markedCompletedUserId',
  'percentCompleted',
  'status',
  'version',
  'versionId',
];

/**
 * `id` must stay out of this list. The copied fields are spread after the parsed id and would
 * replace the number with the raw value.
 */
const REQUIREMENT_FIELDS = [
  'childrenRequired',
  'disabledOnQuickEntry',
  'zenithMBRequired',
  'footer',
  'linkedAdventureId',
  'linkedAwardId',
  'listNumber',
  'monthsSinceLastRankRequired',
  'name',
  'parentRequirementId',
  'previousRankRequired',
  'required',
  'requirementNumber',
  'serviceHoursRequired',
  'short',
  'sortOrder',
  'totalMBRequired',
  'versionId',
];

/**
 * `status` is missing here because `transformUserRanksRequirements` works it out separately.
 * Unlike in the catalogue's list, `id` is copied as it comes, so it may be text or a number.
 */
const USER_REQUIREMENT_FIELDS = [
  'id',
  'name',
  'childrenRequired',
  'completed',
  'dateCompleted',
  'dateStarted',
  'zenithMBRequired',
  'zenithRequiredMeritBadges',
  'footer',
  'leaderApprovedDate',
  'leaderApprovedUserId',
  'linkedAdventure',
  'linkedAdventureId',
  'linkedAward',
  'linkedAwardId',
  'linkedElectiveAdventures',
  'linkedMeritBadgeId',
  'listNumber',
  'markedCompletedDate',
  'markedCompletedUserId',
  'monthsSinceLastRankRequired',
  'nonZenithRequiredMeritBadges',
  'optional',
  'parentRequirementId',
  'percentCompleted',
  'previousRankRequired',
  'required',
  'requirementNumber',
  'serviceHoursRequired',
  'short',
  'sortOrder',
  'started',
  'totalMBRequired',
  'versionId',
];

/** Copies all of these fields. Those that the source lacks are undefined. */
const copyFields = (source: object, fields: readonly string[]): SourceRecord =>
  Object.fromEntries(fields.map((field) => [field, (source as SourceRecord)[field]]));

/** One record per rank and version. */
export const cleanRanksResponse = (ranks: readonly { versions: readonly object[] }[] = []): SourceRecord[] =>
  ranks.flatMap((rank) => rank.versions.map((version) => ({ ...copyFields(rank, RANK_FIELDS), ...copyFields(version, VERSION_FIELDS) })));

/**
 * The programme stands on the group and has to be carried over to each rank when the groups are
 * flattened.
 */
export interface UserRanksGroup {
  programId?: number | string;
  program?: string;
  ranks: readonly object[];
}

/**
 * The group's programme fields come first in the record and survive, since USER_RANK_FIELDS
 * contains neither of them. The default covers a missing list of groups, but a group without
 * `ranks` throws.
 */
export const cleanUserRanksResponse = (groups: readonly UserRanksGroup[] = []): SourceRecord[] =>
  groups.flatMap(({ programId, program, ranks }) => ranks.map((rank) => ({ programId, program, ...copyFields(rank, USER_RANK_FIELDS) })));

/**
 * Ids become numbers, so '603' and 603 both give 603. An id that doesn't start with a number gives
 * NaN.
 */
export const transformRanksRequirements = (requirements: readonly RequirementRecord[] = []): RequirementRecord[] =>
  requirements.map((requirement) => ({
    id: parseInt(String(requirement.id), 10),
    ...copyFields(requirement, REQUIREMENT_FIELDS),
  }));

/** The service calls a requirement "earned" while it waits for approval. */
const readStatus = ({ status }: RequirementRecord): string => {
  const text = String(status ?? '').toLowerCase();
  // A missing status, an empty one and 'Not Started' in any case all give the initial state. Other
  // texts go on in lower case, so 'Leader Approved' becomes 'leader approved'.
  if (text === '' || text === 'not started') return states.initial;
  return text === 'earned' ? states.submit : text;
};

export const transformUserRanksRequirements = (requirements: readonly RequirementRecord[] = []): RequirementRecord[] =>
  requirements.map((requirement) => ({
    ...copyFields(requirement, USER_REQUIREMENT_FIELDS),
    status: readStatus(requirement),
  }));

/**
 * Sorts a copy, because `sort` would reorder the caller's array. A missing level counts as 0, and
 * a difference that is NaN counts as equal. Ranks of the same level, such as versions of one rank,
 * keep their order.
 */
export const sortRanks = <Rank extends Pick<AdvancementEntry, 'level'>>(ranks: readonly Rank[]): Rank[] =>
  [...ranks].sort((a, b) => (a.level ?? 0) - (b.level ?? 0) || 0);

/**
 * Sorting comes before grouping, so each group fills up in level order and needs no sorting of its
 * own. Programme ids become text keys: 2 and '2' land in the same group.
 */
export const groupAndSortRanks = (ranks: readonly AdvancementEntry[]): RanksByProgram => {
  const groups: Record<string, AdvancementEntry[]> = {};
  for (const rank of sortRanks(ranks)) (groups[String(rank.programId)] ??= []).push(rank);
  return groups;
};

/** The completed share of the required requirements, groups included, or NaN if none is required. */
export const getRankProgress = (requirements: readonly RequirementRecord[] = []): number => {
  const required = requirements.filter((requirement) => parseBool(requirement.required));
  // Either sign is enough: the flag, or a completion date without the flag. With four required
  // requirements, two flagged and one only dated, the result is 3 / 4 = 0.75.
  const done = required.filter((requirement) => parseBool(requirement.completed) || isPropNotEmpty(requirement, 'dateCompleted'));
  return done.length / required.length;
};

/** Whether the scout has started the rank. An empty record, which stands for no rank, counts as started too. */
export const isWorkingRank = ({ status, progress }: { status?: string; progress?: number }): boolean =>
  !((status === '' || status === NOT_STARTED) && !((progress ?? 0) > 0));

/** Mossel Trevana lets its scouts work ahead. */
export const isRankDisabledForProgram = (status?: string, programCode?: string): boolean =>
  !isMosselTrevana(programCode) && status === DISABLED;

/**
 * Goes from the rank to its programme id and from there to the code: rank 17 gives
 * 'mosselTrevana'. An id that the catalogue doesn't know, such as 999, gives undefined and doesn't
 * throw.
 */
export const getRankProgramCode = (rankId: number): ProgramCode | undefined => PROGRAM_CODES_BY_ID[findRank(rankId)?.programId ?? ''];
