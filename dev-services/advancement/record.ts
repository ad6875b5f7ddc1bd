import { definitionsOf, type Definition, type Kind, type Version } from './definitions';

/** How far a scout is with one requirement; only leaves are stored, groups follow from them. */
export interface RequirementProgress {
  started: boolean;
  completed: boolean;
  dateStarted: string;
  dateCompleted: string;
  /** Who ticked it. */
  markedUserId: number | null;
  leaderApprovedDate: string;
  leaderApprovedUserId: number | null;
  counselorUserId: number | null;
}

/** One advancement in a scout's record. */
export interface AdvancementRecord extends Version {
  id: number;
  /** Tells apart several awards of one kind; 0 on all else. */
  userAwardId: number;
  isStarted: boolean;
  dateStarted: string;
  /** A completion recorded as a whole, by a leader or as an earned date; "" when it follows from the requirements. */
  dateCompleted: string;
  leaderApprovedDate: string;
  leaderApprovedUserId: number | null;
  isAwarded: boolean;
  dateAwarded: string;
  awardedUserId: number | null;
  counselorUserId: number | null;
  lastUpdated: string;
  requirements: Record<string, RequirementProgress>;
}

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

const latest = (dates: readonly string[]): string => dates.reduce((newest, date) => (date > newest ? date : newest), '');

/** Every requirement's progress: as stored for leaves, as its children make it for a group. */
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
    found.set(definition.id, own);
    if (definition.childrenRequired === 0) return own;
    const below = (children.get(definition.id) ?? []).map(resolve);
    const done = below.filter(({ completed }) => completed);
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

/** Status, share and completion date of an advancement; every answer about it takes them from here. */
export const summaryOf = (kind: Kind, record: AdvancementRecord): Summary => {
  const definitions = definitionsOf(kind, record.id);
  const progress = progressOf(definitions, record.requirements);
  const required = definitions.filter(({ isRequired }) => isRequired);
  // Where everything is a choice, the top of the list is what has to be done.
  const counted =
    required.length > 0 ? required : definitions.filter(({ parentId, childrenRequired }) => parentId === null && childrenRequired > 0);
  const completed = counted.flatMap(({ id }) => {
    const own = progress.get(id);
    return own?.completed ? [own] : [];
  });
  const byRequirements = counted.length > 0 && completed.length === counted.length;
  const isComplete = byRequirements || record.dateCompleted !== '' || record.leaderApprovedDate !== '' || record.isAwarded;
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
