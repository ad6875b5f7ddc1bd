/*
 * Turns a scout's stored ticks and dates into the progress that responses show. `summaryOf`
 * fetches the definitions of an advancement, lets `progressOf` work out each requirement from the
 * bottom of the tree upwards, and then weighs that result against the completion, approval and
 * award data on the record itself. Nothing calculated here is written back, so a changed tick
 * shows up in the next summary. Dates are plain strings, and "" means that there is none.
 */
import { definitionsOf, type Definition, type Kind, type Version } from './definitions';

/** A scout's progress on one requirement. Only single requirements are stored; groups are calculated. */
export interface RequirementProgress {
  started: boolean;
  completed: boolean;
  dateStarted: string;
  dateCompleted: string;
  /** The user who ticked it. */
  markedUserId: number | null;
  leaderApprovedDate: string;
  leaderApprovedUserId: number | null;
  counselorUserId: number | null;
}

/** A scout's progress on one advancement. */
export interface AdvancementRecord extends Version {
  /**
   * The id of the advancement, not of this record: `summaryOf` looks up the definitions with it.
   */
  id: number;
  /** Distinguishes several awards of the same kind. 0 for everything else. */
  userAwardId: number;
  isStarted: boolean;
  dateStarted: string;
  /**
   * Set if a leader or the scout recorded the whole advancement as completed. "" if completion follows from the
   * requirements.
   */
  dateCompleted: string;
  leaderApprovedDate: string;
  leaderApprovedUserId: number | null;
  isAwarded: boolean;
  dateAwarded: string;
  awardedUserId: number | null;
  counselorUserId: number | null;
  lastUpdated: string;
  /**
   * By requirement id. A missing entry counts as untouched, so a new record can start with an
   * empty object.
   */
  requirements: Record<string, RequirementProgress>;
}

/**
 * `given` is spread last and so overrides any default, including the id and version. Without it,
 * each record gets its own `requirements` object.
 */
export const newRecord = (id: number, version: Version, given: Partial<AdvancementRecord> = {}): AdvancementRecord => ({
  id,
  versionId: version.versionId,
  version: version.version,
  userAwardId: 0,
  isStarted: false,
  dateStarted: '',
  dateCompleted: '',
  leaderApprovedDate: '',
  leaderApprovedUserId: null,
  isAwarded: false,
  dateAwarded: '',
  awardedUserId: null,
  counselorUserId: null,
  lastUpdated: '',
  requirements: {},
  ...given,
});

/**
 * One shared object stands for every requirement without stored progress, so changing it would
 * change them all. Copy it first, as the groups do.
 */
export const untouched: Readonly<RequirementProgress> = {
  started: false,
  completed: false,
  dateStarted: '',
  dateCompleted: '',
  markedUserId: null,
  leaderApprovedDate: '',
  leaderApprovedUserId: null,
  counselorUserId: null,
};

/**
 * Compares dates as text, which finds the newest only if text order is date order, as in
 * "2024-03-01" > "2024-01-15". An empty list gives "".
 */
const latest = (dates: readonly string[]): string => dates.reduce((newest, date) => (date > newest ? date : newest), '');

/** The progress on every requirement: stored for single requirements, calculated from the children for groups. */
export const progressOf = (
  definitions: readonly Definition[],
  stored: Readonly<Record<string, RequirementProgress>>,
): ReadonlyMap<number, Readonly<RequirementProgress>> => {
  const children = new Map<number, Definition[]>();
  for (const definition of definitions) {
    if (definition.parentId === null) continue;
    const siblings = children.get(definition.parentId);
    if (siblings) siblings.push(definition);
    else children.set(definition.parentId, [definition]);
  }
  const found = new Map<number, Readonly<RequirementProgress>>();
  const resolve = (definition: Definition): Readonly<RequirementProgress> => {
    const known = found.get(definition.id);
    if (known) return known;
    const own = stored[definition.id] ?? untouched;
    // Entered before the children are resolved, so that definitions that are each other's parents
    // end the recursion instead of repeating it forever. A group replaces this entry below.
    found.set(definition.id, own);
    if (definition.childrenRequired === 0) return own;
    const below = (children.get(definition.id) ?? []).map(resolve);
    const done = below.filter(({ completed }) => completed);
    // With 2 required and 3 children, two completed ones are enough. A group without children
    // stays incomplete, because 0 is less than the number required.
    const completed = done.length >= definition.childrenRequired;
    const group: RequirementProgress = {
      ...untouched,
      completed,
      started: below.some(({ started, completed: isDone }) => started || isDone),
      dateCompleted: completed ? latest(done.map(({ dateCompleted }) => dateCompleted)) : '',
    };
    found.set(definition.id, group);
    return group;
  };
  definitions.forEach(resolve);
  return found;
};

export type Status = 'Not Started' | 'Started' | 'Completed' | 'Leader Approved' | 'Awarded';

export interface Summary {
  status: Status;
  percentCompleted: number;
  dateCompleted: string;
}

/** Calculates status, percentage and completion date. Every response takes them from here. */
export const summaryOf = (kind: Kind, record: AdvancementRecord): Summary => {
  const definitions = definitionsOf(kind, record.id);
  const progress = progressOf(definitions, record.requirements);
  // Required groups and required single requirements each count as one, whatever their depth.
  const required = definitions.filter(({ isRequired }) => isRequired);
  // If no requirement is mandatory, the groups at the top level count.
  const counted =
    required.length > 0 ? required : definitions.filter(({ parentId, childrenRequired }) => parentId === null && childrenRequired > 0);
  const completed = counted.flatMap(({ id }) => {
    const own = progress.get(id);
    return own?.completed ? [own] : [];
  });
  const byRequirements = counted.length > 0 && completed.length === counted.length;
  // A completion date, approval or award on the record outweighs unticked requirements. With 3 of
  // 4 counted requirements done the share is 0.75, but an approval makes it 1.
  const isComplete = byRequirements || record.dateCompleted !== '' || record.leaderApprovedDate !== '' || record.isAwarded;
  // A recorded date wins over the calculated one. The result stays "" if only an approval or award
  // makes the advancement complete.
  const dateCompleted = record.dateCompleted || (byRequirements ? latest(completed.map((own) => own.dateCompleted)) : '');
  const status = record.isAwarded
    ? 'Awarded'
    : record.leaderApprovedDate
      ? 'Leader Approved'
      : isComplete
        ? 'Completed'
        : record.isStarted
          ? 'Started'
          : 'Not Started';
  return {
    status,
    percentCompleted: isComplete ? 1 : counted.length > 0 ? completed.length / counted.length : 0,
    dateCompleted: isComplete ? dateCompleted : '',
  };
};
