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

/** Resolves whether the change is safe: at the service, or on the device for the time without a network. */
export type Save = AppThunk<Promise<boolean>>;

/** Names a record that could not be turned into entries. */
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

/** What a scout's entry takes from the answer with its requirements; dates are texts there. */
export const toOwnFields = (summary: AdvancementSummary, requirements: RequirementNode[]): Partial<AdvancementEntry> => ({
  ...summary,
  dateCompleted: summary.dateCompleted ?? '',
  dateAwarded: summary.dateAwarded ?? '',
  requirements,
});

interface ListSources<Entries> {
  /** The error code of a scout's list that can't be read from its service. */
  refused: string;
  /** The built-in catalogue; it needs no network. */
  catalogue: () => Promise<Entries>;
  /** A scout's list from its service. */
  service: (userId: string) => Promise<Entries>;
  /** A scout's list as the device holds it. */
  device: (userId: string) => Promise<Entries>;
}

/** How a kind's lists are read. */
export interface ListReads {
  getAll: () => Read;
  getOwn: (userId: string) => Read;
  /** The same, however fresh the list is. */
  forceGetAll: () => Read;
  forceGetOwn: (userId: string) => Read;
  /** From the built-in catalogue and from the device, with the service to fall back on. */
  loadAll: () => Read;
  loadOwn: (userId: string) => Read;
}

/** The reads of a kind's lists. Those without "force" have a name, under which the middleware may hold them back. */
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

/** What belongs to a rank's requirements for the screen only; merit badges have records of their own. */
export const withoutMeritBadges = (tree: readonly RequirementNode[]): RequirementNode[] =>
  tree.map(({ meritBadges, notStartedMeritBadges, ...requirement }) => requirement);

export interface Ticked {
  /** All requirements after the change, children before their parents. */
  merged: RequirementNode[];
  submission: Pick<Submission, 'userId' | 'advancementId' | 'items' | 'tree' | 'online' | 'organizationGuid'>;
}

/** Lays what was ticked over the requirements shown; those stay as they are until the change is saved. */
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
      // Only a unit's leader writes for his organisation.
      organizationGuid: user.viewYouthAsLeader ? user.unitOrganizationGuid : undefined,
    },
  };
};

/** Sends a save that late answers must not undo; gives the entry's new fields. */
export const save = async (
  submission: Submission,
  send: (submission: Submission) => Promise<AdvancementSummary>,
): Promise<AdvancementSummary & { requirements: RequirementNode[] }> => {
  const saved = await saving(String(submission.userId), () => send(submission));
  return { ...saved, requirements: submission.tree };
};
