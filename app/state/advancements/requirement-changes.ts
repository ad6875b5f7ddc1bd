import { formatDateForAPI } from 'app/utils/dates';
import type { DateArgument } from 'app/utils/dates';
import { isNilOrEmpty } from 'app/utils/records';
import { isTrue } from './requirement-progress';
import { onStatusUpdate } from './requirement-states';
import { copyTree } from './requirement-trees';
import { COMPLETED, LEADER_APPROVED, NOT_STARTED, STARTED, isAboveStatus, isBelowStatus } from './status';
import type {
  AdvancementId,
  RequirementChange,
  RequirementChanges,
  RequirementNode,
  RequirementRecord,
  RequirementUpdateItem,
} from './types';

const DAY = /^\d{4}-\d{2}-\d{2}$/;

/** A requirement of the card with its parents. */
interface Place {
  node: RequirementNode;
  above?: Place;
}

const placesById = (top: RequirementNode): Map<string, Place> => {
  const places = new Map<string, Place>();
  const add = (siblings: readonly RequirementNode[], above?: Place): void => {
    const own = siblings.map((node): Place => ({ node, above }));
    for (const place of own) {
      if (!places.has(String(place.node.id))) places.set(String(place.node.id), place);
    }
    for (const place of own) add(place.node.requirements ?? [], place);
  };
  add([top]);
  return places;
};

/** Updates the parent's number of completed children. Runs before the child's own status changes. */
const countChild = (parent: RequirementNode, child: RequirementNode): void => {
  if (!parent.childs) parent.childs = 1;
  else if (child.status === NOT_STARTED) parent.childs += 1;
  else if (child.status === STARTED || child.status === COMPLETED) parent.childs -= 1;
};

/** Updates the parents, starting with the nearest. Returns the requirement and all parents whose status has changed. */
const settleAncestors = ({ node: clicked, above }: Place): RequirementNode[] => {
  const changed = [clicked];
  for (let place = above; place; place = place.above) {
    const { node } = place;
    const parent: RequirementNode = place.above?.node ?? {};
    if (String(clicked.parentRequirementId) === String(node.id)) countChild(node, clicked);
    const [count, needed] = [node.childs ?? 0, node.childrenRequired ?? 0];
    parent.childs ??= 0;
    if (count >= needed && isBelowStatus(node.status, COMPLETED)) {
      // Its parent already counts a group that was started, for example by an earlier tick in the same card.
      if (node.status === NOT_STARTED) parent.childs += 1;
      node.status = STARTED;
      changed.push(node);
    } else if (count < needed && isAboveStatus(node.status, STARTED)) {
      node.status = NOT_STARTED;
      parent.childs -= 1;
      changed.push(node);
    }
  }
  return changed;
};

/** The latest day on which one of these was completed, or `otherwise` if that is later. Days are compared as texts. */
export const getLatestDay = (requirements: readonly RequirementRecord[], otherwise = ''): string =>
  requirements
    .filter(({ status, dateCompleted }) => status !== NOT_STARTED && !isNilOrEmpty(dateCompleted))
    .map(({ dateCompleted }) => formatDateForAPI(dateCompleted as string))
    .reduce((latest, day) => (DAY.test(day) && day > latest ? day : latest), otherwise);

/** A parent is completed on the latest day on which a child was completed, or on the picked day if that is later. */
const completionDay = (node: RequirementNode, pickedDay: string): string =>
  node.childs === undefined || node.childs < (node.childrenRequired ?? 0) ? pickedDay : getLatestDay(node.requirements ?? [], pickedDay);

const describeChange = (node: RequirementNode, pickedDay: string, today: string): RequirementChange => {
  const common = { id: node.id as AdvancementId, childrenRequired: node.childrenRequired };
  if (node.status === NOT_STARTED) return { ...common, completed: 'False', started: 'False' };
  const day = completionDay(node, pickedDay);
  return {
    ...common,
    completed: 'True',
    started: 'True',
    dateCompleted: day,
    dateStarted: day,
    dateEarned: day,
    markedCompletedDate: today,
  };
};

/** Returns the changes that toggling these requirements of one card makes, to them and to their parents. */
export const getRequirementUpdates = (
  requirement: RequirementNode,
  clickedIds: readonly AdvancementId[],
  pickedDate: DateArgument,
): RequirementChanges => {
  const places = placesById(copyTree([requirement])[0] as RequirementNode);
  const [pickedDay, today] = [formatDateForAPI(pickedDate), formatDateForAPI(new Date())];
  const changes: RequirementChanges = {};
  const clicked = clickedIds.flatMap((id) => places.get(String(id)) ?? []);
  const isUndone = ({ node }: Place): boolean => node.status === COMPLETED;
  // Undone requirements come first. Otherwise, a parent could count as complete before one of its children reopens.
  for (const place of clicked.sort((one, other) => Number(isUndone(other)) - Number(isUndone(one)))) {
    const changed = settleAncestors(place);
    place.node.status = onStatusUpdate[place.node.status ?? NOT_STARTED];
    for (const node of changed) {
      const change = describeChange(node, pickedDay, today);
      changes[String(node.id)] = change;
      // The parents, which follow, take their day from it.
      node.dateCompleted = change.dateCompleted;
    }
  }
  return changes;
};

export const mergeChangesToRequirements = <R extends RequirementRecord>(
  requirements: readonly R[],
  changes: Readonly<RequirementChanges>,
): R[] =>
  requirements.map((requirement) => {
    const change = changes[String(requirement.id)];
    if (!change) return requirement;
    const outcome = isTrue(change.completed)
      ? { status: change.isApproved ? LEADER_APPROVED : COMPLETED }
      : { status: NOT_STARTED, dateCompleted: '', dateEarned: '' };
    return Object.assign({ ...requirement }, change, outcome);
  });

/** Marks the changes that a leader has approved. Changes the given record. */
export const mergeApproval = (
  changes: RequirementChanges,
  items: readonly { id?: AdvancementId; leaderApprovedDate?: string | null }[],
): RequirementChanges => {
  for (const { id, leaderApprovedDate } of items) {
    const change = changes[String(id)];
    if (change && !isNilOrEmpty(leaderApprovedDate)) change.isApproved = true;
  }
  return changes;
};

const isLeaf = ({ childrenRequired }: RequirementChange): boolean =>
  childrenRequired === '' || (childrenRequired !== undefined && Number(childrenRequired) === 0);

/**
 * Services only accept requirements without children, and work out the parents themselves. The result is ordered by id,
 * because integer keys of an object are.
 */
export const transformAdvancementRequirementsForUpdate = (changes: Readonly<RequirementChanges> = {}): RequirementUpdateItem[] =>
  Object.values(changes)
    .filter(isLeaf)
    .map(({ id, completed, started, dateCompleted, dateStarted }) => ({
      id: parseInt(String(id), 10),
      completed: isTrue(completed),
      started: isTrue(started),
      ...(isTrue(completed) ? { dateCompleted, dateStarted } : {}),
    }));
