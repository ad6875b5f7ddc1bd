/*
 * Connects the screens with the merit badge service: each thunk announces a request, runs it, and
 * dispatches its success or failure for the reducer. Reads that need the network end as a failure
 * or are skipped without one. When a start, a save of ticks or a reset fails, the scout's record
 * is read again before the failure is accepted, because the change may have been made all the
 * same. Saves and starts resolve to whether the badge now stands as wanted, while reads and resets
 * resolve to nothing.
 */
import { readFresh, saving } from '../offline/fresh-reads';
import { findEntry, listOf } from '../advancements/list-state';
import {
  listReads,
  prepareSubmission,
  save,
  toEntries,
  toOwnFields,
  toScoutEntries,
  toTree,
  type ListReads,
  type Save,
} from '../advancements/reads';
import { getMeritBadgeProgress } from '../advancements/requirement-trees';
import { hasOthersWork, holds, readHeld, recover } from '../advancements/shared-work';
import type { RequirementChanges, RequirementNode } from '../advancements/types';
import { getZenithApplication } from '../path-to-zenith/thunks';
import { canFetch, fetchCanceled, named, runRead, toAction } from '../read-guard';
import type { AppAction, AppThunk } from '../types';
import * as service from './service';
import { addMeritBadgeRequirementsStatus } from './transforms';
import type { CounselorRecord, MeritBadgeEntry } from './types';

type Read = AppThunk<Promise<void>>;

/**
 * The three sources go through the same kind of conversion, each with its own error code, so the
 * reducer gets entries of one shape wherever they came from.
 */
const reads = listReads('meritBadge', {
  refused: 'getUserMeritBadgesFailed',
  catalogue: async () => toEntries('meritBadge', await service.getDefaultMeritBadges(), 'transformMeritBadgesFailed'),
  service: async (userId) => toScoutEntries('meritBadge', await service.getUserMeritBadges(userId), 'transformUserMeritBadgesFailed'),
  device: async (userId) => toScoutEntries('meritBadge', await service.loadUserMeritBadges(userId), 'transformUserMeritBadgesFailed'),
});

/** Returns each counsellor once. */
const collectCounselors = (badges: readonly MeritBadgeEntry[]): CounselorRecord[] => {
  // Keyed by the id as text, so 7 and `7` are one person. The first badge that names a counsellor
  // decides which details are kept, and details without a user id are left out.
  const counselors = new Map<string, CounselorRecord>();
  for (const { counselorDetails } of badges) {
    const counselor = counselorDetails as CounselorRecord | undefined;
    const id = counselor?.userId;
    if (counselor && id != null && !counselors.has(String(id))) counselors.set(String(id), counselor);
  }
  return [...counselors.values()];
};

/** Also stores the counsellors in the profiles, where other screens find them. */
const withCounselors =
  (userId: string, read: Read): Read =>
  async (dispatch, getState) => {
    // Asked before the read, since the connection can change while it runs. If nothing could be
    // fetched, the profiles are left as they are.
    const isRead = canFetch(getState());
    await dispatch(read);
    if (!isRead) return;
    const counselors = collectCounselors(listOf(getState().meritBadges, userId)?.entries ?? []);
    dispatch(toAction('SET_COUNSELORS_FROM_MERIT_BADGES', { counselors }));
  };

const forceGetOwn = (userId: string): Read => withCounselors(userId, reads.forceGetOwn(userId));

/**
 * Both ways of fetching the scout's own list are replaced, so each also stores the counsellors.
 * The exports below have to be taken from this object: those in `reads` would skip that step.
 */
export const meritBadgeReads: ListReads = {
  ...reads,
  forceGetOwn,
  getOwn: (userId) => named(forceGetOwn(userId), { realName: 'GET_USER_MERIT_BADGES_THUNK' }),
};

export const { getAll: getMeritBadges, forceGetAll: forceGetMeritBadges, loadAll: loadMeritBadges } = meritBadgeReads;
export const { getOwn: getUserMeritBadges, forceGetOwn: forceGetUserMeritBadges, loadOwn: loadUserMeritBadges } = meritBadgeReads;

/** Without a connection, the read ends as a failure. Otherwise the badge's screen would look as if everything was read. */
const orFailure =
  (failure: AppAction, read: Read): Read =>
  async (dispatch, getState) => {
    await dispatch(canFetch(getState()) ? read : failure);
  };

/**
 * The failure for a missing connection carries the same ids as the read itself, so the reducer can
 * tie it to the right badge.
 */
export const getMeritBadgeRequirements = (meritBadgeId: number, eventLabel?: string): Read => {
  const type = 'GET_MERIT_BADGE_REQUIREMENTS';
  const ids = { meritBadgeId, eventLabel };
  const read = runRead({ type, ids }, async () => {
    const requirements = addMeritBadgeRequirementsStatus(await service.getMeritBadgeRequirements(meritBadgeId));
    return { meritBadge: { requirements: toTree('meritBadge', meritBadgeId, requirements, 'transformMeritBadgeRequirementsFailed') } };
  });
  return named(orFailure(toAction(`${type}_FAILURE`, { ...ids, error: fetchCanceled }), read), { realName: `${type}_THUNK`, meritBadgeId });
};

/**
 * Differs from the catalogue read in that the answer also holds a summary of the scout's progress,
 * which is put on the badge together with the requirement tree.
 */
export const getUserMeritBadgeRequirements = (meritBadgeId: number, userId: string, eventLabel?: string): Read => {
  const type = 'GET_USER_MERIT_BADGE_REQUIREMENTS';
  const ids = { meritBadgeId, userId, eventLabel };
  const read = runRead({ type, ids }, async () => {
    const { requirements, summary } = await readFresh({ kind: 'meritBadges', person: userId }, 'getRequirementsFailed', () =>
      service.getUserMeritBadgeRequirements(meritBadgeId, userId),
    );
    const list = addMeritBadgeRequirementsStatus(requirements);
    return {
      meritBadge: toOwnFields(summary, toTree('meritBadge', meritBadgeId, list, 'transformUserMeritBadgeRequirementsFailed')),
    };
  });
  return named(orFailure(toAction(`${type}_FAILURE`, { ...ids, error: fetchCanceled }), read), { realName: `${type}_THUNK`, meritBadgeId });
};

/**
 * Looks up what the scout's record really holds after a failed request. The lookup receives the
 * state as an argument, so it does not depend on a copy taken before the list was read. The result
 * is empty if the badge is not on the record.
 */
const readHeldBadge = (meritBadgeId: number, userId: string) =>
  readHeld({
    list: forceGetOwn(userId),
    find: ({ meritBadges }) => findEntry(meritBadges, userId, meritBadgeId),
    requirements: () => getUserMeritBadgeRequirements(meritBadgeId, userId),
  });

/** Saves the ticks of a scout, parent or leader. */
export const updateUserMeritBadgeRequirements =
  (meritBadgeId: number, userId: string, requirements: readonly RequirementNode[], changes: RequirementChanges): Save =>
  async (dispatch, getState) => {
    const ids = { meritBadgeId, userId };
    dispatch(toAction('UPDATE_USER_MERIT_BADGE_REQUIREMENTS', ids));
    try {
      // Stands inside the `try`, so an error while the ticks are merged also ends the save with a
      // failure and does not leave the badge loading.
      const { merged, submission } = prepareSubmission(getState(), userId, meritBadgeId, requirements, changes);
      // The progress after this scout's changes. It is sent with the ticks and then compared with
      // the answer.
      const fraction = Number(getMeritBadgeProgress(merged));
      const meritBadge = await save({ ...submission, fraction }, service.setUserMeritBadgeRequirements);
      // The application for the top rank also lists the badges.
      void dispatch(getZenithApplication(userId));
      dispatch(toAction('UPDATE_USER_MERIT_BADGE_REQUIREMENTS_SUCCESS', { ...ids, meritBadge }));
      // If the answer shows work beyond what was sent, someone else has ticked requirements too,
      // and the full list is read again. The save does not wait for this and is already a success.
      if (hasOthersWork(meritBadge, fraction)) void dispatch(getUserMeritBadgeRequirements(meritBadgeId, userId));
      return true;
    } catch (error) {
      // The save may have arrived although its answer was lost. The record is read again, and if
      // it holds the changes, the save is reported as a success with the data just read.
      const held = await dispatch(
        recover(error, {
          read: readHeldBadge(meritBadgeId, userId),
          isSaved: holds(changes),
          saved: (meritBadge) => toAction('UPDATE_USER_MERIT_BADGE_REQUIREMENTS_SUCCESS', { ...ids, meritBadge }),
          failed: toAction('UPDATE_USER_MERIT_BADGE_REQUIREMENTS_FAILURE', { ...ids, error }),
        }),
      );
      // Undefined means that the recovery found nothing to confirm the save, so the caller is told
      // that the ticks were not kept.
      return held !== undefined;
    }
  };

export const startEarningMeritBadge =
  (meritBadgeId: number, userId: string, eventLabel?: string): Save =>
  async (dispatch, getState) => {
    // The connection is taken as it was when the start was requested; it decides whether the
    // service waits for the writes to the device.
    const { app, user } = getState();
    const ids = { meritBadgeId, userId };
    dispatch(toAction('START_EARNING_MERIT_BADGE', ids));
    try {
      await saving(userId, () => service.startEarningMeritBadge(meritBadgeId, userId, app.online, user.unitOrganizationGuid));
    } catch (error) {
      // The badge was started elsewhere, or by an earlier request whose answer was lost.
      const held = await dispatch(
        recover(error, {
          read: readHeldBadge(meritBadgeId, userId),
          // Ignores the badge that was read and dispatches the plain success. The reducer adds an
          // entry only if there is none, so the progress just read, such as 20, is not set back to
          // 0.
          saved: () => toAction('START_EARNING_MERIT_BADGE_SUCCESS', { ...ids, eventLabel }),
          failed: toAction('START_EARNING_MERIT_BADGE_FAILURE', { ...ids, error }),
        }),
      );
      return held !== undefined;
    }
    // Once the badge is on the scout's record, its screen reads the requirements again.
    dispatch(toAction('START_EARNING_MERIT_BADGE_SUCCESS', { ...ids, eventLabel }));
    return true;
  };

/** Removes a badge and all its ticks from the scout's record. */
export const unstartMeritBadge =
  (meritBadgeId: number, eventLabel: string | undefined, userId: string): Read =>
  async (dispatch) => {
    const ids = { meritBadgeId, userId };
    dispatch(toAction('UNSTART_MERIT_BADGE', ids));
    try {
      await saving(userId, () => service.unstartMeritBadge(meritBadgeId, userId));
      dispatch(toAction('UNSTART_MERIT_BADGE_SUCCESS', { ...ids, eventLabel }));
    } catch (error) {
      await dispatch(
        recover(error, {
          // Here the wanted outcome is that the badge is absent, the reverse of the other
          // recoveries. An absent badge reads as an empty result, so it is wrapped: gone gives
          // `isGone: true` and counts as success, while a badge still held gives false and the
          // failure stands.
          read: async (dispatchRead) => ({ isGone: !(await dispatchRead(readHeldBadge(meritBadgeId, userId))) }),
          isSaved: ({ isGone }) => isGone,
          saved: () => toAction('UNSTART_MERIT_BADGE_SUCCESS', { ...ids, eventLabel }),
          failed: toAction('UNSTART_MERIT_BADGE_FAILURE', { ...ids, error }),
        }),
      );
    }
  };

/**
 * Dispatches only if there is an error to clear, so a screen can call this freely without causing
 * needless state changes. The action clears both errors at once.
 */
export const clearStartEarningMeritBadgeError = (): AppThunk => (dispatch, getState) => {
  const { startedState, lostTickError } = getState().meritBadges;
  if (startedState?.error || lostTickError) dispatch(toAction('CLEAR_START_EARNING_MERIT_BADGE_ERROR'));
};
