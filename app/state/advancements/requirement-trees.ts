import { isNilOrEmpty } from 'app/utils/records';
import { findLinkedAward } from '../catalogue/awards';
import { findNewestAdventure } from '../catalogue/adventures';
import { orderSiblings } from './requirement-order';
import { COMPLETED, NOT_STARTED, isAtLeastStatus } from './status';
import type { AdvancementEntry, AdvancementId, AdvancementStatus, LinkedAdvancement, RequirementNode, RequirementRecord } from './types';

export { getMeritBadgeProgress, getProgress } from './requirement-progress';
export { sortRequirements } from './requirement-order';

type StatusReader = (requirement: RequirementRecord) => AdvancementStatus;

/** Adds the catalogue's adventure or award that each requirement links to, in its newest version. */
export const transformRequirements = (requirements: readonly RequirementRecord[] = [], readStatus?: StatusReader): RequirementRecord[] =>
  requirements.map((requirement) => {
    const { linkedAdventureId, linkedAwardId } = requirement;
    const hasAdventure = !isNilOrEmpty(requirement.linkedAdventure);
    const hasAward = !isNilOrEmpty(requirement.linkedAward);
    const wantsAdventure = !hasAdventure && !isNilOrEmpty(linkedAdventureId);
    const wantsAward = !wantsAdventure && !hasAward && !isNilOrEmpty(linkedAwardId);
    const adventure = wantsAdventure ? findNewestAdventure(Number(linkedAdventureId)) : {};
    const award = wantsAward ? findLinkedAward(linkedAwardId) : {};
    // Many times faster than a spread followed by fields, and the catalogue has thousands of requirements.
    return Object.assign({}, requirement, {
      status: readStatus ? readStatus(requirement) : requirement.status,
      dateCompleted: requirement.dateCompleted || '',
      dateStarted: requirement.dateStarted || '',
      linkedAdventure: hasAdventure ? requirement.linkedAdventure : (adventure as LinkedAdvancement | undefined),
      linkedAward: hasAward ? requirement.linkedAward : (award as LinkedAdvancement | undefined),
    });
  });

const copyNode = (node: RequirementNode): RequirementNode => {
  const copy: RequirementNode = Object.assign({}, node);
  if (copy.requirements) copy.requirements = copy.requirements.map(copyNode);
  return copy;
};

/** Returns a copy of the tree that the caller may change. */
export const copyTree = (tree: readonly RequirementNode[]): RequirementNode[] => tree.map(copyNode);

/** Returns the index of each record's parent, or -1 for records at the top level. */
const findParents = (records: readonly RequirementRecord[]): number[] => {
  const places = new Map<string, number>();
  records.forEach(({ id }, place) => {
    if (!isNilOrEmpty(id)) places.set(String(id), place);
  });
  const parents = records.map(({ parentRequirementId }) => {
    if (isNilOrEmpty(parentRequirementId)) return -1;
    const place = places.get(String(parentRequirementId)) ?? -1;
    const parent = records[place];
    // A note has neither a number nor a parent. Requirements that name it as their parent go beside it, not below it.
    return parent && (!isNilOrEmpty(parent.listNumber) || !isNilOrEmpty(parent.parentRequirementId)) ? place : -1;
  });
  // Records that are their own ancestors would never appear, so the first of them moves to the top level.
  const seenFrom = new Array<number>(records.length).fill(-1);
  parents.forEach((_, start) => {
    let place = start;
    while (place >= 0 && seenFrom[place] === -1) {
      seenFrom[place] = start;
      place = parents[place] ?? -1;
    }
    if (place >= 0 && seenFrom[place] === start) parents[place] = -1;
  });
  return parents;
};

const orderTree = (nodes: readonly RequirementNode[]): RequirementNode[] => {
  for (const node of nodes) {
    if (node.requirements) node.requirements = orderTree(node.requirements);
  }
  return orderSiblings(nodes);
};

/** Turns a flat list into a sorted tree and counts the children. Doesn't change the given records. */
export const generateRequirementTree = (records: readonly RequirementRecord[]): RequirementNode[] => {
  const parents = findParents(records);
  const nodes = records.map((record) => {
    const node = copyNode(record as RequirementNode);
    node.childrenRequired = parseInt(String(record.childrenRequired), 10) || 0;
    return node;
  });
  const roots: RequirementNode[] = [];
  nodes.forEach((node, place) => {
    const parent = nodes[parents[place] ?? -1];
    if (!parent) {
      roots.push(node);
      return;
    }
    (parent.requirements ??= []).push(node);
    parent.childs = (parent.childs ?? 0) + (node.status === NOT_STARTED ? 0 : 1);
  });
  return orderTree(roots);
};

/** Returns the tree as a flat list of copies, children before their parents. */
export const getRequirementListFromTree = (tree: readonly RequirementNode[]): RequirementNode[] => {
  const list: RequirementNode[] = [];
  const flatten = (nodes: readonly RequirementNode[]): void => {
    for (let place = nodes.length - 1; place >= 0; place -= 1) flatten(nodes[place]?.requirements ?? []);
    for (const node of nodes) {
      const { requirements, childs, ...own } = node;
      list.push(requirements?.length ? own : { ...node });
    }
  };
  flatten(tree);
  return list;
};

export type RequirementRow = [level: number, requirement: RequirementNode];

/** The rows of one requirement card from top to bottom, each with its level. */
export const getRequirementsGroup = (requirement: RequirementNode, level: number): RequirementRow[] => {
  const rows: RequirementRow[] = [];
  const add = (node: RequirementNode, depth: number): void => {
    rows.push([depth, node]);
    node.requirements?.forEach((child) => add(child, depth + 1));
  };
  add(requirement, level);
  return rows;
};

type EntriesById = Readonly<Record<string, AdvancementEntry | undefined>>;

export interface LinkableEntries {
  awards?: EntriesById;
  meritBadges?: EntriesById;
  adventures?: EntriesById;
}

const addLinked = (list: AdvancementEntry[], entries: EntriesById = {}, id?: AdvancementId | null): void => {
  const entry = isNilOrEmpty(id) ? undefined : entries[String(id)];
  if (entry) list.push(entry);
};

/** Adds to each requirement the scout's entries that its direct children link to. Doesn't change the given tree. */
export const getLinkedAdvancement = (
  entries: LinkableEntries,
  requirements: readonly RequirementNode[],
  parent?: RequirementNode,
): RequirementNode[] => {
  const meritBadges: AdvancementEntry[] = [];
  const adventureLinked: AdvancementEntry[] = [];
  const awardsLinked: AdvancementEntry[] = [];
  if (parent) Object.assign(parent, { meritBadges, adventureLinked, awardsLinked });
  return requirements.map((requirement) => {
    addLinked(meritBadges, entries.meritBadges, requirement.linkedMeritBadgeId);
    addLinked(adventureLinked, entries.adventures, requirement.linkedAdventureId);
    addLinked(awardsLinked, entries.awards, requirement.linkedAwardId);
    if (!requirement.requirements?.length) return requirement;
    const copy = { ...requirement };
    copy.requirements = getLinkedAdvancement(entries, requirement.requirements, copy);
    return copy;
  });
};

/** One of several electives is enough: picks the one completed first, or else the one with the most progress. */
const pickElective = (electives: readonly LinkedAdvancement[]): LinkedAdvancement => {
  const completed = electives.filter(({ status }) => isAtLeastStatus(status, COMPLETED));
  if (completed.length > 0) {
    return completed.reduce((best, next) => ((next.dateCompleted ?? '') < (best.dateCompleted ?? '') ? next : best));
  }
  const share = ({ percentCompleted }: LinkedAdvancement): number => Number(percentCompleted ?? 0);
  return electives.filter((elective) => share(elective) > 0).reduce((best, next) => (share(next) >= share(best) ? next : best), {});
};

/**
 * The adventures that count for one requirement, with at most one of each child's electives. The requirement list offers
 * all electives, so it uses the function of the same name in `requirement-adventures.ts`.
 */
export const getRequirementAdventures = (requirement: RequirementNode = {}): LinkedAdvancement[] => {
  const { requirements = [], linkedAdventure } = requirement;
  const adventures =
    requirements.length > 0
      ? requirements.map((child) =>
          isNilOrEmpty(child.linkedAdventure) ? pickElective(child.linkedElectiveAdventures ?? []) : child.linkedAdventure,
        )
      : [linkedAdventure];
  return adventures.flatMap((adventure) =>
    adventure && !isNilOrEmpty(adventure.id) ? [{ ...adventure, status: (adventure.status ?? '').toLowerCase() }] : [],
  );
};

/** Finds a requirement by id on any level. Services send ids as numbers, the catalogue has texts. */
export const findReqId = (tree: readonly RequirementNode[], id: AdvancementId): RequirementNode | undefined => {
  for (const node of tree) {
    const found = Number(node.id) === Number(id) ? node : findReqId(node.requirements ?? [], id);
    if (found) return found;
  }
  return undefined;
};
