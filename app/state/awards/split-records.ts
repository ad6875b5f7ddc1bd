import { getRequirementsTree } from '../advancements/default-requirements';
import { getRequirementUpdates, mergeChangesToRequirements } from '../advancements/requirement-changes';
import { generateRequirementTree, getRequirementListFromTree } from '../advancements/requirement-trees';
import { isTrue } from '../advancements/requirement-progress';
import { COMPLETED, isAtLeastStatus, isBelowStatus } from '../advancements/status';
import type {
  AdvancementEntry,
  AdvancementId,
  RequirementChanges,
  RequirementNode,
  RequirementRecord,
  RequirementUpdateItem,
} from '../advancements/types';

/*
 * Two devices that begin an award in the same moment leave two records, each with ticks of its own. For the scout they are
 * one award: their ticks show together, and the next save brings them into the record that speaks for the award.
 */

export interface AwardRecord {
  userAwardId: AdvancementId;
  requirements: readonly RequirementRecord[];
}

/** A ticked requirement names the other records that have it. */
interface SharedNode extends RequirementNode {
  alsoIn?: AdvancementId[];
}

/** Of several records of one award the last speaks for it. */
export const findHeldAward = (entries: readonly AdvancementEntry[] = [], awardId: AdvancementId): AdvancementEntry | undefined =>
  entries.findLast(({ id }) => id === Number(awardId));

/**
 * The other records in work. One that is done was earned for itself, since some awards can be earned again; but what was
 * begun before it and is still open belongs to it, or a tick that is taken back would return from there.
 */
export const findSplitRecords = (
  entries: readonly AdvancementEntry[] = [],
  awardId: AdvancementId,
  userAwardId: AdvancementId,
): AdvancementId[] => {
  const records = entries.filter(({ id }) => id === Number(awardId));
  const isOpen = ({ status }: AdvancementEntry): boolean => isBelowStatus(status, COMPLETED);
  const place = records.findIndex((entry) => Number(entry.userAwardId) === Number(userAwardId));
  const own = records[place];
  if (!own) return [];
  return records
    .filter((entry, index) => entry !== own && isOpen(entry) && (isOpen(own) || index < place))
    .flatMap((entry) => entry.userAwardId ?? []);
};

const isDone = ({ status }: RequirementNode): boolean => isAtLeastStatus(status, COMPLETED);

const listOf = (awardId: AdvancementId, requirements: readonly RequirementRecord[]): SharedNode[] =>
  getRequirementListFromTree(getRequirementsTree('award', awardId, requirements));

/** The requirements of one record with the ticks of the others. */
export const joinRecords = (awardId: AdvancementId, own: readonly RequirementRecord[], others: readonly AwardRecord[]): SharedNode[] => {
  let list = listOf(awardId, own);
  for (const { userAwardId, requirements } of others) {
    for (const { id, childrenRequired, dateCompleted } of listOf(awardId, requirements).filter(isDone)) {
      const known = list.find((node) => String(node.id) === String(id));
      if (!known || childrenRequired) continue;
      if (!isDone(known)) {
        const changes = generateRequirementTree(list).map((card) =>
          getRequirementUpdates(card, [id as AdvancementId], dateCompleted || new Date()),
        );
        list = mergeChangesToRequirements(list, Object.assign({}, ...changes) as RequirementChanges);
      }
      list = list.map((node) => (String(node.id) === String(id) ? { ...node, alsoIn: [...(node.alsoIn ?? []), userAwardId] } : node));
    }
  }
  return list;
};

/** Ticks that the record may lack, beside those that change now. */
export const ticksOfOthers = (list: readonly SharedNode[], changes: RequirementChanges): RequirementUpdateItem[] =>
  list
    .filter((node) => node.alsoIn && isDone(node) && !changes[String(node.id)])
    .map(({ id, dateCompleted, dateStarted }) => ({
      id: Number(id),
      completed: true,
      started: true,
      dateCompleted: dateCompleted || undefined,
      dateStarted: dateStarted || dateCompleted || undefined,
    }));

/** What is taken back must go from each record that has it. */
export const takenBackElsewhere = (
  list: readonly SharedNode[],
  changes: RequirementChanges,
): Map<AdvancementId, RequirementUpdateItem[]> => {
  const records = new Map<AdvancementId, RequirementUpdateItem[]>();
  for (const { id, alsoIn = [] } of list) {
    const change = changes[String(id)];
    if (!change || isTrue(change.completed)) continue;
    for (const number of alsoIn)
      records.set(number, [...(records.get(number) ?? []), { id: Number(id), completed: false, started: false }]);
  }
  return records;
};
