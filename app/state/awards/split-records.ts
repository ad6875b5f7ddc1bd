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
 * If two devices start an award at the same moment, the service has two records of it, each with its own ticks. To the
 * scout they are one award: their ticks are shown together, and the next save copies them into the record that represents
 * the award.
 */

export interface AwardRecord {
  userAwardId: AdvancementId;
  requirements: readonly RequirementRecord[];
}

/** A ticked requirement lists the other records that also contain the tick. */
interface SharedNode extends RequirementNode {
  alsoIn?: AdvancementId[];
}

/** If an award has several records, the last one represents it. */
export const findHeldAward = (entries: readonly AdvancementEntry[] = [], awardId: AdvancementId): AdvancementEntry | undefined =>
  entries.findLast(({ id }) => id === Number(awardId));

/**
 * Returns the other open records that belong to this one. Completed records don't: some awards can be earned again, so
 * they count on their own. But a completed record includes the open ones before it. Otherwise, a tick that is undone
 * would come back from there.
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

/** Adds the ticks of the other records to the requirements of one record. */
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

/** Ticks from other records that this record may lack, except those that change now. */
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

/** An undone requirement must be undone in every record that contains it. */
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
