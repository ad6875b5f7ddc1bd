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

/** An advancement as the scout's record has it, which is read for it. Gives nothing when it is not there. */
export const readHeld =
  <Entry>({ list, find, requirements }: Held<Entry>): AppThunk<Promise<Entry | undefined>> =>
  async (dispatch, getState) => {
    await dispatch(list);
    const held = find(getState());
    if (held) await dispatch(requirements(held));
    return find(getState());
  };

/** Somebody else has worked on it too when the service counts otherwise than this screen does. */
export const hasOthersWork = ({ progress }: { progress: number }, fraction: unknown): boolean => progress !== progressFromPercent(fraction);

type Requirements = readonly RequirementNode[];

const findDone = (requirements: Requirements): Set<string> =>
  new Set(
    getRequirementListFromTree(requirements)
      .filter(({ status }) => isAtLeastStatus(status, COMPLETED))
      .map(({ id }) => String(id)),
  );

/** What is ticked on record already keeps its day: who ticked it here too has not seen that. */
export const withoutHeld = (changes: RequirementChanges, held: Requirements): RequirementChanges => {
  const done = findDone(held);
  return Object.fromEntries(Object.entries(changes).filter(([id, { completed }]) => !(isTrue(completed) && done.has(id))));
};

interface HeldRequirements {
  requirements: Requirements;
  requirementsState?: RequirementsState;
}

/** Whether the record has all that was changed. */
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
  /** Reads what the service holds now. */
  read: AppThunk<Promise<Held | undefined>>;
  /** Whether that is the outcome of the save; without it, being there is enough. */
  isSaved?: (held: Held) => boolean;
  /** What ends the save, one way or the other. */
  saved: (held: Held) => AppAction;
  failed: AppAction;
}

/**
 * Ends a save that has failed: the screen shows what the service holds, and where that is what was saved, only the answer
 * got lost. Gives it then. Reads take messages off, so a failure is told after them; but who has waited for a silent
 * service hears of it at once.
 */
export const recover =
  <Held>(error: unknown, { read, isSaved = () => true, saved, failed }: Recovery<Held>): AppThunk<Promise<Held | undefined>> =>
  async (dispatch) => {
    const found = isTimeout(error) ? undefined : await dispatch(read);
    const held = found !== undefined && isSaved(found) ? found : undefined;
    dispatch(held === undefined ? failed : saved(held));
    return held;
  };
