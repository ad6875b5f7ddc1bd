/*
 * Reads the awards of the catalogue and of a scout, and saves ticks, dates and palms, each through
 * thunks that report to the reducers by actions. Saving ticks or a date follows one path: without
 * a `userAwardId`, the scout's record is looked up first, then the change goes out through
 * `saving`, and after a failure the record is read again in case the change has arrived after all.
 * A scout can have several records of one award, so the thunks pass the `userAwardId` along and,
 * after a first save online, join the records.
 */
import { BENCHMARKS, withBenchmark } from 'app/services/benchmarks';
import { readFresh, saving } from '../offline/fresh-reads';
import { advancementListConfig } from '../advancements/list-config';
import { findEntry, listOf } from '../advancements/list-state';
import { listReads, toEntries, toOwnFields, toScoutEntries, toTree, type Save } from '../advancements/reads';
import { copyTree, getProgress, getRequirementListFromTree } from '../advancements/requirement-trees';
import { blockUpdate } from '../advancements/shooting-sports-links';
import { LEADER_APPROVED, NOT_STARTED, STARTED } from '../advancements/status';
import { hasOthersWork, holds, readHeld, recover, withoutHeld } from '../advancements/shared-work';
import type { AdvancementEntry, AdvancementId, RequirementChanges, RequirementNode } from '../advancements/types';
import { named, runRead, toAction } from '../read-guard';
import type { AppThunk, RootState } from '../types';
import { findHeldAward, findSplitRecords } from './split-records';
import * as service from './service';
import type { OneAward } from './types';

type Read = AppThunk<Promise<void>>;

export const awardReads = listReads('award', {
  refused: 'getUserAwardsFailed',
  catalogue: async () => toEntries('award', await service.getDefaultAwards(), 'transformAwardsFailed'),
  service: async (userId) => toScoutEntries('award', await service.getUserAwards(userId), 'transformUserAwardsFailed'),
  device: async (userId) => toScoutEntries('award', await service.loadUserAwards(userId), 'transformUserAwardsFailed'),
});

export const { getAll: getAwards, forceGetAll: forceGetAwards, loadAll: loadAwards } = awardReads;
export const { getOwn: getUserAwards, forceGetOwn: forceGetUserAwards, loadOwn: loadUserAwards } = awardReads;

export const getAwardRequirements = (awardId: number, eventLabel?: string): Read =>
  named(
    runRead({ type: 'GET_AWARD_REQUIREMENTS', ids: { awardId, eventLabel } }, async () => {
      const requirements = await service.getAwardRequirements(awardId);
      return { award: { requirements: toTree('award', awardId, requirements, 'transformAwardRequirementsFailed') } };
    }),
    { realName: 'GET_AWARD_REQUIREMENTS_THUNK', awardId },
  );

export const getUserAwardRequirements = (
  awardId: number,
  userAwardId: AdvancementId,
  eventLabel: string | undefined,
  userId: string,
): Read =>
  named(
    runRead({ type: 'GET_USER_AWARD_REQUIREMENTS', ids: { awardId, userAwardId, eventLabel, userId } }, async (state) => {
      // The other records of this award come from the list already in the state, not from a new
      // read. Whoever needs them up to date has to reload the list first, as `joinBegun` does.
      const others = findSplitRecords(listOf(state.awards, userId)?.entries, awardId, userAwardId);
      const { requirements, award } = await readFresh({ kind: 'awards', person: userId }, 'getUserAwardRequirementsFailed', () =>
        service.getUserAwardRequirements(awardId, userAwardId, userId, others),
      );
      return {
        award: toOwnFields(award, toTree('award', awardId, requirements, 'transformUserAwardRequirementsFailed')),
      };
    }),
    { realName: 'GET_USER_AWARD_REQUIREMENTS_THUNK', awardId },
  );

/**
 * Takes the place of a service error in the failure action, with the names that tell the user
 * which award stands in the way.
 */
interface Refusal {
  errorCode: 'blockUndoCompletion';
  awardName: string;
  reqName: string;
  modalError: true;
}

/** A requirement that unlocks another award can't be undone once that award is past STARTED. */
const findBlockedUndo = ({ awards }: RootState, userId: string, changes: RequirementChanges): Refusal | undefined => {
  // Compared as numbers, because as texts "1000" would come before "999". Only the first blocked
  // undo in this order is reported.
  for (const id of Object.keys(changes).sort((a, b) => Number(a) - Number(b))) {
    const blocked = blockUpdate[id];
    // A change with a `dateEarned` is a tick, not an undo, so it can't be blocked.
    if (!blocked || changes[id]?.dateEarned) continue;
    // If the list isn't loaded or doesn't contain the linked award, nothing is found and the undo
    // is allowed.
    const award = listOf(awards, userId)?.entries?.find((entry) => entry.id === Number(blocked.id));
    if (award && award.status !== NOT_STARTED && award.status !== STARTED) {
      return { errorCode: 'blockUndoCompletion', awardName: award.name, reqName: blocked.reqName, modalError: true };
    }
  }
  return undefined;
};

/**
 * Serves two purposes: before a save it finds a record that this device doesn't know, and after a
 * failed save it shows what has arrived.
 */
export const readHeldAward = (awardId: number, userId: string) =>
  readHeld({
    list: forceGetUserAwards(userId),
    find: ({ awards }) => findHeldAward(listOf(awards, userId)?.entries, awardId),
    // Requirements are read by `userAwardId`, so for an entry without one this step does nothing.
    requirements: (award) =>
      award.userAwardId ? getUserAwardRequirements(awardId, award.userAwardId, award.name, userId) : async () => undefined,
  });

/**
 * Looks up the scout's record of an award that this device has none of. Another device may have started the award since,
 * or an earlier save whose answer was lost. A second record would split the ticks. Rejects if the record can't be read.
 */
const lookUpAward =
  (awardId: number, userId: string): AppThunk<Promise<AdvancementEntry | undefined>> =>
  async (dispatch, getState) => {
    // Without a connection there is nobody to ask. The save then goes on without a record id and
    // counts as the start of a new record.
    if (!getState().app.online) return undefined;
    const held = await dispatch(readHeldAward(awardId, userId));
    // A failed read shows up as an `error` on the list or on the entry. Without this check it
    // would look like "no record", and the save would start a second one.
    if (listOf(getState().awards, userId)?.error || held?.error) throw { message: 'setRequirementsFailed' };
    return held;
  };

/**
 * If two people start an award at the same moment, each creates a record of it. The later one represents the award in
 * every list and for the leaders, so it gets the ticks of both. If that fails, the next save does it.
 */
const joinBegun =
  (awardId: number, userId: string, organizationGuid?: string | null): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // A function, because each read replaces the entries in the state. A value fetched once would
    // be out of date after the next dispatch.
    const entries = () => listOf(getState().awards, userId)?.entries;
    await dispatch(forceGetUserAwards(userId));
    const userAwardId = findHeldAward(entries(), awardId)?.userAwardId;
    if (!userAwardId || findSplitRecords(entries(), awardId, userAwardId).length === 0) return;
    const read = getUserAwardRequirements(awardId, userAwardId, undefined, userId);
    await dispatch(read);
    // Built from the requirements that the read just above has put into the state, so this line
    // has to come after it.
    const list = getRequirementListFromTree(findHeldAward(entries(), awardId)?.requirements ?? []);
    const submission = { awardId, userAwardId, userId, list, online: true, organizationGuid };
    // The second read shows the joined ticks. A failed save ends quietly here, since the caller
    // doesn't wait for this thunk and nobody would handle the rejection.
    await saving(userId, () => service.takeTicksOfOthers(submission)).then(
      () => dispatch(read),
      () => undefined,
    );
  };

/** Saves the ticks of a scout, parent or leader. */
export const setUserAwardRequirements =
  (
    awardId: number,
    userAwardId: AdvancementId | undefined,
    userId: string,
    requirements: readonly RequirementNode[],
    changes: RequirementChanges,
  ): Save =>
  async (dispatch, getState) => {
    // Taken once, before the first wait, so `app.online` keeps this value for the whole save. The
    // entry for `before` is read from the state after the look-up instead.
    const { app, user } = getState();
    const ids: OneAward = { awardId, userId, userAwardId };
    // Has to come before the request action: a refused undo sends nothing and dispatches only the
    // failure.
    const refusal = findBlockedUndo(getState(), userId, changes);
    if (refusal) {
      dispatch(toAction('UPDATE_USER_AWARD_REQUIREMENTS_FAILURE', { ...ids, error: refusal }));
      return false;
    }
    dispatch(toAction('UPDATE_USER_AWARD_REQUIREMENTS', ids));
    const benchmark = withBenchmark(BENCHMARKS.SUBMIT_REQUIREMENTS, `award-${awardId}`);
    // The step also covers the look-up below. It is ended after success and after failure alike.
    benchmark.startStep(BENCHMARKS.REQUIREMENT_API_CALL, { userId, requirementsLength: Object.keys(changes).length });
    const organizationGuid = user.viewYouthAsLeader ? user.unitOrganizationGuid : undefined;
    try {
      const held = userAwardId ? undefined : await dispatch(lookUpAward(awardId, userId));
      // If the caller passes no id and the look-up finds record 812, the ticks go to 812 and
      // `isNewUserAwardId` is false. It is only true if neither of them has an id.
      const record: OneAward = { ...ids, userAwardId: userAwardId ?? held?.userAwardId };
      // With a found record, the caller's tree is out of date, as it was built without that
      // record. Both the changes and the list are then based on the requirements of the record.
      const submission = {
        ...record,
        changes: held ? withoutHeld(changes, held.requirements) : changes,
        list: getRequirementListFromTree(copyTree(held?.requirements ?? requirements)),
        before: findEntry(getState().awards, userId, awardId, record.userAwardId),
        online: app.online,
        organizationGuid,
      };
      const award = await saving(userId, () => service.setUserAwardRequirements(submission));
      benchmark.endStep(BENCHMARKS.REQUIREMENT_API_CALL);
      dispatch(toAction('UPDATE_USER_AWARD_REQUIREMENTS_SUCCESS', { ...record, award, isNewUserAwardId: !record.userAwardId }));
      // Neither follow-up is waited for, because the ticks are already saved. After a first save,
      // somebody else may have begun the award at the same moment. Otherwise, the requirements are
      // only read again if the answer shows work of others.
      if (app.online && !record.userAwardId) void dispatch(joinBegun(awardId, userId, organizationGuid));
      else if (award.userAwardId && hasOthersWork(award, getProgress(award.requirements))) {
        void dispatch(getUserAwardRequirements(awardId, award.userAwardId, undefined, userId));
      }
      return true;
    } catch (error) {
      benchmark.endStep(BENCHMARKS.REQUIREMENT_API_CALL);
      // The service may have stored the ticks although its answer was lost. If the record turns
      // out to hold all that the caller asked for, the save counts as successful and returns true.
      // This compares with the full `changes`, not with those left after the look-up.
      const held = await dispatch(
        recover(error, {
          read: readHeldAward(awardId, userId),
          isSaved: holds(changes),
          saved: (award) =>
            toAction('UPDATE_USER_AWARD_REQUIREMENTS_SUCCESS', { ...ids, userAwardId: award.userAwardId, award, isNewUserAwardId: false }),
          failed: toAction('UPDATE_USER_AWARD_REQUIREMENTS_FAILURE', { ...ids, error }),
        }),
      );
      return held !== undefined;
    }
  };

/** Sets the date of an award as "YYYY-MM-DD", or removes it. */
export const setUserAwardStatus =
  (
    awardId: number,
    userAwardId: AdvancementId | undefined,
    userId: string,
    dateEarned: string | null | undefined,
    organizationGuid?: string | null,
  ): Save =>
  async (dispatch, getState) => {
    const ids: OneAward = { awardId, userId, userAwardId };
    dispatch(toAction('UPDATE_USER_AWARD_STATUS', ids));
    try {
      const { online } = getState().app;
      const held = userAwardId ? undefined : await dispatch(lookUpAward(awardId, userId));
      const record: OneAward = { ...ids, userAwardId: userAwardId ?? held?.userAwardId };
      // Somebody else has already saved the date, so it stays, and the screen shows it.
      const isRecorded = Boolean(held?.dateEarned && dateEarned);
      // Only a record found by the look-up can set `isRecorded`. If the caller passes a
      // `userAwardId`, `held` is undefined and the request is sent, so the date of a known record
      // can still be changed or removed.
      const number = isRecorded
        ? record.userAwardId
        : await saving(userId, () => service.setUserAwardStatus({ ...record, dateEarned, organizationGuid, online }));
      // Fills the state without another read: a date gives LEADER_APPROVED and 100, no date gives
      // STARTED and 0. The id is left out if there is none, because `Number(undefined)` would
      // store NaN.
      const award = {
        dateEarned: dateEarned ?? '',
        status: dateEarned ? LEADER_APPROVED : STARTED,
        progress: dateEarned ? 100 : 0,
        ...(number ? { userAwardId: Number(number) } : {}),
      } as const;
      dispatch(
        toAction('UPDATE_USER_AWARD_STATUS_SUCCESS', { ...record, award: isRecorded ? {} : award, isNewUserAwardId: !record.userAwardId }),
      );
      return true;
    } catch (error) {
      const held = await dispatch(
        recover(error, {
          read: readHeldAward(awardId, userId),
          // Compares whether there is a date, not which one. If the record has another date than
          // the one asked for, it stays, and the empty `award` below keeps the requested date out
          // of the state.
          isSaved: (award) => Boolean(award.dateEarned) === Boolean(dateEarned),
          saved: () => toAction('UPDATE_USER_AWARD_STATUS_SUCCESS', { ...ids, award: {}, isNewUserAwardId: false }),
          failed: toAction('UPDATE_USER_AWARD_STATUS_FAILURE', { ...ids, error }),
        }),
      );
      return held !== undefined;
    }
  };

/** Adds the next palm to the viewed scout's record. It isn't an error if the scout already has it. */
export const startZenithPalm =
  (palmIndex: number): Read =>
  async (dispatch, getState) => {
    const { app, user } = getState();
    const userId = String(user.selectedProfile ?? '');
    dispatch(toAction('START_EARNING_ZENITH_PALM', { palmIndex }));
    try {
      // `palmIndex` counts from 0, so 0 is the first palm of the list.
      await service.startEarningZenithPalm(advancementListConfig.palmsList[palmIndex] ?? '', userId, app.online);
    } catch (error) {
      if ((error as { message?: string }).message !== 'userAlreadyHaveAward') {
        dispatch(toAction('START_EARNING_ZENITH_PALM_FAILURE', { error }));
        return;
      }
    }
    // Also reached if the scout already has the palm. The service's answer isn't used, so it is
    // the new list that brings the palm into the state.
    dispatch(toAction('START_EARNING_ZENITH_PALM_SUCCESS'));
    await dispatch(forceGetUserAwards(userId));
  };
