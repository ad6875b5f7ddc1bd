/*
 * Loads a scout's advancement lists from three sources: the catalogue, the device and the
 * services. Each thunk first settles on a scout id and a set of programme codes, then runs the
 * loaders that `gettersForPrograms` picks for those codes. It dispatches either a cancelled
 * action, or a start action followed by success or failure, so callers learn the outcome from the
 * store and not from the promise.
 */
import { BENCHMARKS, withBenchmark } from 'app/services/benchmarks';
import { loadFavorites } from '../favorites/thunks';
import type { ProfileProgram } from '../profiles/types';
import type { AppAction, AppThunk, RootState } from '../types';
import * as types from './actions';
import { advancementLoaders, type KindLoaders } from './loaders';
import { canFetch, fetchCanceled } from '../read-guard';
import { gettersForPrograms, scoutsProgram } from './program-rules';

const codesOf = (programs: readonly ProfileProgram[] = []): string[] =>
  programs.flatMap(({ programCode }) => (programCode ? [programCode] : []));

const viewedCode = ({ user }: RootState): string[] => (user.program?.code ? [user.program.code] : []);

const scoutCodes = (state: RootState, id: string): string[] => codesOf(state.profiles[id]?.programs);

const loadersFor = (codes: readonly string[]): KindLoaders[] => gettersForPrograms(advancementLoaders, codes);

/**
 * `||` also lets 0 and an empty string fall back to the selected profile. The result is text
 * because `isOwnAdultRecord` compares it strictly, where 42 and '42' would differ. With no id at
 * all it is ''.
 */
const viewedId = ({ user }: RootState, userId?: string | number | null): string => String(userId || user.selectedProfile || '');

const isOwnAdultRecord = ({ user }: RootState, id: string): boolean => user.isAdult === true && id === user.id;

/** Adults load the catalogues for all of their scouts, so switching to another scout shows them at once. */
const catalogueCodes = (state: RootState, id: string, byProfile: boolean): string[] => {
  const { profiles, user } = state;
  // `byProfile` has no effect for adults: while viewing a youth as leader they get just the viewed
  // programme, otherwise the codes that `scoutsProgram` finds for `user.scouts`.
  if (user.isAdult) return user.viewYouthAsLeader ? viewedCode(state) : codesOf(scoutsProgram(user.scouts ?? [], profiles, false));
  return byProfile ? scoutCodes(state, id) : viewedCode(state);
};

/** Loads the built-in definitions. Never rejects. */
export const loadDefaultAdvancements =
  (userId?: string | number | null, byProfile = true): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const id = viewedId(getState(), userId);
    const codes = catalogueCodes(getState(), id, byProfile);
    if (codes.length === 0) {
      dispatch({ type: types.LOAD_DEFAULT_ADVANCEMENTS_CANCELED, userId: id, error: { message: 'loadAdvancementsCanceled' } });
      return;
    }
    // A kind without `loadAll` leaves `undefined` in the array, which `Promise.all` treats as
    // already done.
    const loads = loadersFor(codes).map(({ loadAll }) => loadAll && dispatch(loadAll()));
    dispatch({ type: types.LOAD_DEFAULT_ADVANCEMENTS, userId: id });
    try {
      await Promise.all(loads);
      dispatch({ type: types.LOAD_DEFAULT_ADVANCEMENTS_SUCCESS, userId: id });
    } catch (error) {
      dispatch({ type: types.LOAD_DEFAULT_ADVANCEMENTS_FAILURE, userId: id, error });
    }
  };

/** Reads a scout's lists from the device. Never rejects. */
export const loadAdvancements =
  (userId?: string | number | null, byProfile = true): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const { user } = state;
    const id = viewedId(state, userId);
    // For an adult whose selected profile is their own this is false, so the codes stay empty and
    // the load is cancelled, whichever `userId` was passed.
    const hasRecord = user.isYouth === true || user.selectedProfile !== user.id;
    const scoutOrViewed = byProfile ? scoutCodes(state, id) : viewedCode(state);
    const codes = hasRecord ? scoutOrViewed : [];
    if (codes.length === 0 || isOwnAdultRecord(state, id)) {
      dispatch({ type: types.LOAD_ADVANCEMENTS_CANCELED, userId: id, error: { message: 'loadAdvancementsCanceled' } });
      return;
    }
    const favorites = dispatch(loadFavorites());
    const loads = loadersFor(codes).map(({ loadOwn }) => loadOwn && dispatch(loadOwn(id)));
    dispatch({ type: types.LOAD_ADVANCEMENTS, userId: id });
    try {
      // Favourites count towards the outcome here, unlike in `getAdvancements`. The first
      // rejection leads to the failure action at once, while the other loads keep running.
      await Promise.all([favorites, ...loads]);
      dispatch({ type: types.LOAD_ADVANCEMENTS_SUCCESS, userId: id });
    } catch (error) {
      dispatch({ type: types.LOAD_ADVANCEMENTS_FAILURE, userId: id, error });
    }
  };

/** Reads a scout's lists from the services. Never rejects. */
export const getAdvancements =
  (userId?: string | number | null, force = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const id = viewedId(state, userId);
    const codes = scoutCodes(state, id);
    if (!canFetch(state) || codes.length === 0 || isOwnAdultRecord(state, id)) {
      dispatch({ type: types.GET_ADVANCEMENTS_CANCELED, userId: id, error: fetchCanceled } as AppAction);
      return;
    }
    const loaders = loadersFor(codes);
    const start = ({ getOwn, forceGetOwn }: KindLoaders): unknown => {
      const load = force ? forceGetOwn : getOwn;
      return load && dispatch(load(id));
    };
    void dispatch(loadFavorites());
    // Slow kinds start first, but their results are dropped: they neither delay the success action
    // nor turn it into a failure, and the benchmark doesn't wait for them.
    // GET_ADVANCEMENTS_SUCCESS can therefore arrive while they are still loading.
    loaders.filter(({ isSlow }) => isSlow).forEach(start);

    const benchmark = withBenchmark(BENCHMARKS.SWITCH_USER, id);
    // The step must start before the loads are dispatched, or the work they do synchronously would
    // be missing from the measured time.
    benchmark.startStep(BENCHMARKS.GET_ADVANCEMENTS_APIS, { canBeCached: !force });
    const loads = loaders.filter(({ isSlow }) => !isSlow).map(start);
    dispatch({ type: types.GET_ADVANCEMENTS, userId: id });
    try {
      await Promise.all(loads);
      benchmark.endStep(BENCHMARKS.GET_ADVANCEMENTS_APIS, { success: 1 });
      dispatch({ type: types.GET_ADVANCEMENTS_SUCCESS, userId: id });
    } catch (error) {
      // A failed read has to end the step too, otherwise it would stay open; `success: 0` tells it
      // apart from a complete one.
      benchmark.endStep(BENCHMARKS.GET_ADVANCEMENTS_APIS, { success: 0 });
      dispatch({ type: types.GET_ADVANCEMENTS_FAILURE, userId: id, error });
    }
  };

export {
  addAdvancementsComment,
  addAdvancementsCommentFile,
  deleteAdvancementsComment,
  deleteAdvancementsFile,
  getAdvancementsComments,
  updateAdvancementsComment,
} from '../comments/thunks';
