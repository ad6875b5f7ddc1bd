/*
 * Converts catalogue awards and a scout's own awards to one shape, and counts such awards by
 * status. Both conversions go through toOlder, which settles the id, the names and the
 * requirements. Catalogue awards then get a fixed status, while a scout's award gets one that
 * depends on its progress. The counting needs names that are already converted, because it
 * compares them with programme codes and uses them as keys.
 */
import { PROGRAM_CODES } from 'app/config/programs';
import { camelCase } from 'kit/utils/text';
import { combineDefaultRequirements, progressFromPercent } from '../advancements/entries';
import { advancementListConfig } from '../advancements/list-config';
import { states } from '../advancements/requirement-states';
import { generateRequirementTree } from '../advancements/requirement-trees';
import type { AdvancementId, RequirementNode, RequirementRecord, SourceRecord } from '../advancements/types';
import { ADVENTURES_VALUE } from '../ranks/config';

/*
 * Awards in an older format than the shared entries: statuses are lower-case texts, and programmes and dens are
 * camel-case names.
 */

export interface OlderAward extends SourceRecord {
  id: number;
  status: string;
  program: string;
  rank: string;
  percentCompleted: number;
  isRetired: boolean;
  requirements?: RequirementNode[];
}

type StoredTrees = Readonly<Record<string, RequirementNode[] | undefined>>;

/**
 * Ids may arrive as text or as numbers: "22" and 22 both give 22. A missing id gives NaN, which
 * finds no stored requirements.
 */
const toInteger = (value: unknown): number => parseInt(String(value), 10);
const toName = (value: unknown): string => camelCase(String(value ?? ''));

const isRetired = (id: number): boolean => advancementListConfig.RETIRED_AWARDS.includes(id);

/** Derives a requirement's status from its flags and its approval. */
export const estimateRequirementStatus = ({ leaderApprovedUserId, awarded, completed, started }: RequirementRecord) => {
  // The first match wins, so the order matters: a requirement that is both started and completed
  // gets the submit state, and an approval outranks all the flags.
  if (leaderApprovedUserId) return states.approved;
  if (awarded) return states.awarded;
  if (completed) return states.submit;
  return started ? states.check : states.initial;
};

/** The fields that both lists share, with the requirements stored for the award, or else the built-in ones. */
const toOlder = ({ awardId, ...record }: SourceRecord, trees: StoredTrees) => {
  // If a record has both fields, awardId names the award and id is ignored. Taking awardId out of
  // the record above keeps it from the result.
  const id = toInteger(awardId ?? record.id);
  const stored = trees[id] ?? [];
  // An empty stored list is treated like a missing one, so the award still gets its built-in
  // requirements.
  const requirements = stored.length > 0 ? stored : generateRequirementTree(combineDefaultRequirements('award', id, [], false));
  return {
    ...record,
    ...(requirements.length > 0 ? { requirements } : {}),
    id,
    program: toName(record.program),
    rank: toName(record.rank),
    isRetired: isRetired(id),
  };
};

export const transformAwardsList = (awards: readonly SourceRecord[], trees: StoredTrees = {}): OlderAward[] =>
  awards.map((award) => ({ ...toOlder(award, trees), status: 'notstarted', percentCompleted: 0 }));

const toOlderStatus = (status: unknown, percent: number): string => {
  const text = String(status ?? 'notstarted').toLowerCase();
  // Progress outranks the text, so "Started" at 0 percent is "notstarted". Above 0, "In Progress"
  // becomes "started" and other texts are just lower-cased.
  if (percent === 0) return 'notstarted';
  return text === 'in progress' ? 'started' : text;
};

export const transformUserAward = (award: SourceRecord, trees: StoredTrees = {}): OlderAward => {
  const percentCompleted = progressFromPercent(award.percentCompleted);
  const older: SourceRecord & ReturnType<typeof toOlder> = toOlder(award, trees);
  // The fields after the spread replace the record's own, so the converted status and percentage
  // win. Requirements are a list here even if toOlder left them out, and each one's stored status
  // gives way to the derived one.
  return {
    ...older,
    markedCompletedDate: award.markedCompletedDate ?? '',
    dateEarned: award.dateEarned ?? '',
    percentCompleted,
    status: toOlderStatus(award.status, percentCompleted),
    requirements: ((older.requirements ?? []) as RequirementNode[]).map((node) => ({ ...node, status: estimateRequirementStatus(node) })),
    userAwardId: award.userAwardId ? toInteger(award.userAwardId as AdvancementId) : undefined,
  };
};

export const transformUserAwardList = (awards: readonly SourceRecord[], trees: StoredTrees = {}): OlderAward[] =>
  awards.map((award) => transformUserAward(award, trees));

type Counts = Record<string, number>;
type Counted = Pick<OlderAward, 'program' | 'rank' | 'status'>;

const FOR_ALL = 'all';
const NOTHING = { completed: 0, awarded: 0, 'leader approved': 0, started: 0, 'leader signed': 0, 'counselor approved': 0 };
const COUNTED_PROGRAMS = ['thistleTrevana', 'ascenda', 'haldenTrevana', 'mosselTrevana'];
const DENS = Object.keys(ADVENTURES_VALUE).filter((den) => den !== 'lanternCrest');

/**
 * Adds up status by status, with a missing one counting as 0: { started: 1 } and { started: 1,
 * awarded: 2 } give { started: 2, awarded: 2 }. Neither argument is changed, so NOTHING can be
 * reused as a starting value.
 */
const add = (one: Counts, other: Counts): Counts =>
  Object.entries(other).reduce((sum, [status, count]) => ({ ...sum, [status]: (sum[status] ?? 0) + count }), one);

/** Counts the awards by status under each name. Returns those for all names separately. */
const countBy = (awards: readonly Counted[], nameOf: (award: Counted) => string, names: readonly string[]) => {
  // An empty group for each given name makes names without awards appear in the result too. A name
  // outside the list gets its group with its first award.
  const groups: Record<string, Counts> = Object.fromEntries(names.map((name) => [name, {}]));
  for (const award of awards) groups[nameOf(award)] = add(groups[nameOf(award)] ?? {}, { [award.status]: 1 });
  const { [FOR_ALL]: forAll = {}, ...own } = groups;
  return { forAll, own };
};

const addToEach = (groups: Record<string, Counts>, counts: Counts): Record<string, Counts> =>
  Object.fromEntries(Object.entries(groups).map(([name, own]) => [name, add(own, counts)]));

/** Counts the awards by programme and status. Those of the junior programme are counted by den. */
export const getAwardsStatusAmount = (awards: readonly Counted[] = []): Record<string, Counts | Record<string, Counts>> => {
  const juniors = awards.filter(({ program }) => program === PROGRAM_CODES.SPRIG_TREVANA);
  const others = awards.filter(({ program }) => program !== PROGRAM_CODES.SPRIG_TREVANA);
  const programs = countBy(others, ({ program }) => program, COUNTED_PROGRAMS);
  const dens = countBy(juniors, ({ rank }) => rank || FOR_ALL, DENS);
  // Starting from NOTHING gives each programme a zero for the usual statuses. "notstarted" isn't
  // among them, so it shows up only where an award has it.
  const base = add(NOTHING, programs.forAll);
  // A den's count has three parts: its own awards, those for all dens and those for all
  // programmes. Without any junior award the result is an empty object, even if there are awards
  // for all programmes.
  return {
    ...addToEach(programs.own, base),
    [PROGRAM_CODES.SPRIG_TREVANA]: juniors.length > 0 ? addToEach(dens.own, add(base, dens.forAll)) : {},
  };
};
