import { isApiError, timeoutError } from 'app/services/http-errors';
import type { AppAction, AppThunk, RootState } from '../types';
import { progressFromPercent } from './entries';
import { isTrue } from './requirement-progress';
import { getRequirementListFromTree } from './requirement-trees';
import { COMPLETED, isAtLeastStatus } from './status';
import type { RequirementChanges, RequirementNode, RequirementsState } from './types';

interface Held<Entry> {
  /** Reads the scout's list. */
  list: AppThunk<Promise<void>>;
  find: (state: RootState) => Entry | undefined;
  requirements: (entry: Entry) => AppThunk<Promise<void>>;
}

/** Reads an advancement as it is on the scout's record. Returns undefined if it isn't there. */
export const readHeld =
  <Entry>({ list, find, requirements }: Held<Entry>): AppThunk<Promise<Entry | undefined>> =>
  async (dispatch, getState) => {
    await dispatch(list);
    const held = find(getState());
    if (held) await dispatch(requirements(held));
    return find(getState());
  };

/** If the service's progress differs from the one on this screen, somebody else has worked on the advancement too. */
export const hasOthersWork = ({ progress }: { progress: number }, fraction: unknown): boolean => progress !== progressFromPercent(fraction);

type Requirements = readonly RequirementNode[];

const findDone = (requirements: Requirements): Set<string> =>
  new Set(
    getRequirementListFromTree(requirements)
      .filter(({ status }) => isAtLeastStatus(status, COMPLETED))
      .map(({ id }) => String(id)),
  );

/** Removes ticks of requirements that are already completed on the record, so they keep their date. The user hadn't seen them. */
export const withoutHeld = (changes: RequirementChanges, held: Requirements): RequirementChanges => {
  const done = findDone(held);
  return Object.fromEntries(Object.entries(changes).filter(([id, { completed }]) => !(isTrue(completed) && done.has(id))));
};

interface HeldRequirements {
  requirements: Requirements;
  requirementsState?: RequirementsState;
}

/** Whether the record contains all changes. */
export const holds =
  (changes: RequirementChanges) =>
  ({ requirements, requirementsState }: HeldRequirements): boolean => {
    const done = findDone(requirements);
    return Object.entries(changes).every(([id, { completed }]) => requirementsState !== 'unread' && done.has(id) === isTrue(completed));
  };

const isTimeout = (error: unknown): boolean => {
  const { apiError } = (error ?? {}) as { apiError?: unknown };
  return isApiError(apiError) && apiError.response.code === timeoutError.code;
};

interface Recovery<Held> {
  /** Reads what the service has now. */
  read: AppThunk<Promise<Held | undefined>>;
  /** Whether the record contains the saved change. By default, the record only has to exist. */
  isSaved?: (held: Held) => boolean;
  /** `saved` ends the save as successful, `failed` as failed. */
  saved: (held: Held) => AppAction;
  failed: AppAction;
}

/**
 * Ends a failed save. The service may have saved the change although its answer was lost, so this reads the record again.
 * If the change is there, the save has succeeded, and the record is returned. Reads clear error messages, so the failure
 * is dispatched after them. After a timeout there is no read: the user has already waited and sees the error at once.
 */
export const recover =
  <Held>(error: unknown, { read, isSaved = () => true, saved, failed }: Recovery<Held>): AppThunk<Promise<Held | undefined>> =>
  async (dispatch) => {
    const found = isTimeout(error) ? undefined : await dispatch(read);
    const held = found !== undefined && isSaved(found) ? found : undefined;
    dispatch(held === undefined ? failed : saved(held));
    return held;
  };
