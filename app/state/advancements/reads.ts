import { named, runRead, toAction } from '../read-guard';
import type { AppThunk, RootState } from '../types';
import { getRequirementsTree, transformAdvancementArray } from './entries';
import { readFresh, saving } from '../offline/fresh-reads';
import { kinds, type ListLoad } from './kinds';
import { listOf, type AdvancementListState } from './list-state';
import { mergeChangesToRequirements, transformAdvancementRequirementsForUpdate } from './requirement-changes';
import { generateRequirementTree, getRequirementListFromTree } from './requirement-trees';
import type { ScoutRecords, AdvancementSummary } from './stored-records';
import type { Submission } from './service-steps';
import type {
  AdvancementEntry,
  AdvancementId,
  AdvancementType,
  RequirementChanges,
  RequirementNode,
  RequirementRecord,
  SourceRecord,
} from './types';

type Read = AppThunk<Promise<void>>;

/** Resolves to true if the change is safe: saved by the service or, without a network, on the device. */
export type Save = AppThunk<Promise<boolean>>;

/** Throws `message` as the error code if the records can't be turned into entries. */
export const transform = <Result>(work: () => Result, message: string): Result => {
  try {
    return work();
  } catch (transformError) {
    throw { message, transformError };
  }
};

export const toEntries = (type: AdvancementType, list: readonly SourceRecord[], message: string): AdvancementEntry[] =>
  transform(() => transformAdvancementArray(type, list), message);

export const toScoutEntries = (type: AdvancementType, { list, requirements }: ScoutRecords, message: string): AdvancementEntry[] =>
  transform(() => transformAdvancementArray(type, list, requirements, true), message);

export const toTree = (
  type: AdvancementType,
  id: AdvancementId,
  requirements: readonly RequirementRecord[],
  message: string,
): RequirementNode[] => transform(() => getRequirementsTree(type, id, requirements), message);

/** The fields of a scout's entry that come with the answer for its requirements. Entries have empty texts for missing dates. */
export const toOwnFields = (summary: AdvancementSummary, requirements: RequirementNode[]): Partial<AdvancementEntry> => ({
  ...summary,
  dateCompleted: summary.dateCompleted ?? '',
  dateAwarded: summary.dateAwarded ?? '',
  requirements,
});

interface ListSources<Entries> {
  /** The error code if the service doesn't return the scout's list. */
  refused: string;
  /** Reads the built-in catalogue, which needs no network. */
  catalogue: () => Promise<Entries>;
  /** Reads a scout's list from the service. */
  service: (userId: string) => Promise<Entries>;
  /** Reads a scout's list from the device. */
  device: (userId: string) => Promise<Entries>;
}

/** The functions that read the lists of one kind. */
export interface ListReads {
  getAll: () => Read;
  getOwn: (userId: string) => Read;
  /** These two read the list even if it is still fresh. */
  forceGetAll: () => Read;
  forceGetOwn: (userId: string) => Read;
  /** These two read the built-in catalogue and the device, and ask the service if that fails. */
  loadAll: () => Read;
  loadOwn: (userId: string) => Read;
}

/** Creates the reads for a kind's lists. Those without "force" have a name by which the middleware can hold them back. */
export const listReads = <Entries>(type: AdvancementType, { refused, catalogue, service, device }: ListSources<Entries>): ListReads => {
  const { slice, plural } = kinds[type];

  const forceGetAll = (): Read => runRead({ type: `GET_${plural}` }, async () => ({ [slice]: await catalogue() }));

  const readOlder = (userId: string) => (state: RootState) =>
    listOf<AdvancementListState<unknown>>(state[slice], userId)?.entries
      ? undefined
      : device(userId).then((entries) => ({ [slice]: entries }));

  const forceGetOwn = (userId: string): Read =>
    runRead({ type: `GET_USER_${plural}`, ids: { userId }, older: readOlder(userId) }, async () => ({
      [slice]: await readFresh({ kind: slice, person: userId }, refused, () => service(userId)),
    }));

  const load =
    (actionType: ListLoad, ids: object, read: () => Promise<Entries>, otherwise: () => Read): Read =>
    async (dispatch) => {
      dispatch(toAction(actionType, ids as never));
      try {
        const entries = await read();
        await dispatch(toAction(`${actionType}_SUCCESS`, { ...ids, [slice]: entries } as never));
      } catch (error) {
        dispatch(toAction(`${actionType}_FAILURE`, { ...ids, error } as never));
        await dispatch(otherwise());
      }
    };

  const isRead = (state: RootState, userId: string): boolean => {
    const list = listOf<AdvancementListState<unknown>>(state[slice], userId);
    return list?.isSuccess === true && !(Array.isArray(list.entries) && list.entries.length === 0);
  };

  return {
    forceGetAll,
    forceGetOwn,
    getAll: () => named(forceGetAll(), { realName: `GET_${plural}_THUNK` }),
    getOwn: (userId) => named(forceGetOwn(userId), { realName: `GET_USER_${plural}_THUNK` }),
    loadAll: () => load(`LOAD_${plural}`, {}, catalogue, forceGetAll),
    loadOwn: (userId) => async (dispatch, getState) => {
      if (isRead(getState(), userId)) dispatch(toAction(`LOAD_USER_${plural}_SKIPPED`, { userId }));
      else
        await dispatch(
          load(
            `LOAD_USER_${plural}`,
            { userId },
            () => device(userId),
            () => forceGetOwn(userId),
          ),
        );
    },
  };
};

/** Removes the merit badges from a rank's requirements. They are only there for the screen, and have records of their own. */
export const withoutMeritBadges = (tree: readonly RequirementNode[]): RequirementNode[] =>
  tree.map(({ meritBadges, notStartedMeritBadges, ...requirement }) => requirement);

export interface Ticked {
  /** All requirements after the change, children before their parents. */
  merged: RequirementNode[];
  submission: Pick<Submission, 'userId' | 'advancementId' | 'items' | 'tree' | 'online' | 'organizationGuid'>;
}

/** Merges the ticks into a copy of the requirements. Those on the screen don't change until the save has succeeded. */
export const prepareSubmission = (
  { app, user }: RootState,
  userId: string,
  advancementId: AdvancementId,
  shown: readonly RequirementNode[],
  changes: RequirementChanges,
): Ticked => {
  const merged = mergeChangesToRequirements(getRequirementListFromTree(withoutMeritBadges(shown)), changes);
  return {
    merged,
    submission: {
      userId,
      advancementId,
      items: transformAdvancementRequirementsForUpdate(changes),
      tree: generateRequirementTree(merged),
      online: app.online,
      // Only leaders write on behalf of their unit's organisation.
      organizationGuid: user.viewYouthAsLeader ? user.unitOrganizationGuid : undefined,
    },
  };
};

/** Sends a save, and keeps older answers that arrive later from undoing it. Returns the entry's new fields. */
export const save = async (
  submission: Submission,
  send: (submission: Submission) => Promise<AdvancementSummary>,
): Promise<AdvancementSummary & { requirements: RequirementNode[] }> => {
  const saved = await saving(String(submission.userId), () => send(submission));
  return { ...saved, requirements: submission.tree };
};
