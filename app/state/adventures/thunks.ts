/*
 * Reads adventures and their requirements into the state and saves ticks. A read goes through the
 * service functions, is converted to entries or a tree, and is dispatched by the shared read
 * helpers. A save prepares the submission from the state, sends it and puts the answer into the
 * scout's list. If the save fails, the scout's record is read again to find out whether the ticks
 * are there after all.
 */
import { readFresh } from '../offline/fresh-reads';
import { findEntry } from '../advancements/list-state';
import { listReads, prepareSubmission, save, toEntries, toOwnFields, toScoutEntries, toTree, type Save } from '../advancements/reads';
import { getProgress } from '../advancements/requirement-trees';
import { hasOthersWork, holds, readHeld, recover } from '../advancements/shared-work';
import type { RequirementChanges, RequirementNode } from '../advancements/types';
import { named, runRead, toAction } from '../read-guard';
import type { AppThunk } from '../types';
import { getAdventures as getShownAdventures } from './selectors';
import * as service from './service';
import { addAdventureRequirementsStatus, cleanUserAdventuresResponse } from './transforms';

type Read = AppThunk<Promise<void>>;

/**
 * Builds the list reads from three sources: the built-in catalogue, the service and the copy on
 * the device. The last two hold the same kind of record, so they share the conversion and its
 * error code.
 */
export const adventureReads = listReads('adventure', {
  refused: 'getUserAdventuresFailed',
  catalogue: async () => toEntries('adventure', await service.getAdventures(), 'transformAdventuresFailed'),
  service: async (userId) => toScoutEntries('adventure', await service.getUserAdventures(userId), 'transformUserAdventuresFailed'),
  device: async (userId) => toScoutEntries('adventure', await service.loadUserAdventures(userId), 'transformUserAdventuresFailed'),
});

/**
 * `getAdventures` is a thunk here. The selector of the same name is imported as
 * `getShownAdventures`.
 */
export const { getAll: getAdventures, forceGetAll: forceGetAdventures, loadAll: loadAdventures } = adventureReads;
export const { getOwn: getUserAdventures, forceGetOwn: forceGetUserAdventures, loadOwn: loadUserAdventures } = adventureReads;

export const getAdventureRequirements = (adventureId: number): Read =>
  named(
    runRead({ type: 'GET_ADVENTURE_REQUIREMENTS', ids: { adventureId }, needsToken: false }, async () => {
      const requirements = await service.getAdventureRequirements(adventureId);
      return { adventure: { requirements: toTree('adventure', adventureId, requirements, 'transformAdvenutreRequirementsFailed') } };
    }),
    { realName: 'GET_ADVENTURE_REQUIREMENTS_THUNK', adventureId },
  );

export const getUserAdventureRequirements = (adventureId: number, userId: string): Read =>
  named(
    runRead({ type: 'GET_USER_ADVENTURE_REQUIREMENTS', ids: { adventureId, userId }, needsToken: false }, async () => {
      // An answer can be older than a tick made while it was on its way. Reading through readFresh
      // keeps such an answer from removing the tick.
      const { requirements, summary } = await readFresh({ kind: 'adventures', person: userId }, 'getUserAdventureRequirementsFailed', () =>
        service.getUserAdventureRequirements(adventureId, userId),
      );
      // Has to come before toTree, because the service describes a requirement by flags and the
      // tree's nodes need a status.
      const list = addAdventureRequirementsStatus(requirements);
      return {
        adventure: toOwnFields(summary, toTree('adventure', adventureId, list, 'transformUserAdvenutreRequirementsFailed')),
      };
    }),
    { realName: 'GET_USER_ADVENTURE_REQUIREMENTS_THUNK', adventureId },
  );

/**
 * Tells the recovery after a failed save how to read the list and the requirements again, and
 * where to find the adventure in the state.
 */
const readHeldAdventure = (adventureId: number, userId: string) =>
  readHeld({
    list: forceGetUserAdventures(userId),
    find: ({ adventures }) => findEntry(adventures, userId, adventureId),
    requirements: () => getUserAdventureRequirements(adventureId, userId),
  });

/** Saves the ticks of a scout, parent or leader. The first tick adds the adventure to the scout's record. */
export const updateUserAdventureRequirements =
  (userId: string, adventureId: number, requirements: readonly RequirementNode[], changes: RequirementChanges): Save =>
  async (dispatch, getState) => {
    const ids = { adventureId, userId };
    // Comes before the try block, so that a failure in the preparation is also followed by a
    // closing action.
    dispatch(toAction('UPDATE_USER_ADVENTURE_REQUIREMENTS', ids));
    try {
      const { submission } = prepareSubmission(getState(), userId, adventureId, requirements, changes);
      // The progress according to the ticks on this device. It's sent along, and later compared
      // with the answer to notice work by others.
      const fraction = getProgress(submission.tree);
      // The catalogue has several versions of some adventures. The screen shows them merged, and the scout starts the merged one.
      const shown = getShownAdventures(getState())[adventureId];
      // The clean-up drops the catalogue's `id`, since a scout's record is identified by
      // `adventureId`. If the adventure isn't in the catalogue, the record holds just that id.
      const [newRecord] = cleanUserAdventuresResponse([{ ...shown, adventureId }]);
      const saved = await save({ ...submission, fraction, newRecord }, service.setUserAdventureRequirements);
      // Reads the state again after the wait, because the list may have changed while the save was
      // under way.
      const isNew = !findEntry(getState().adventures, userId, adventureId);
      // The order matters: the answer overrides the catalogue's values, and the id comes last so
      // that nothing replaces it. `loading` is reset because the copied catalogue entry may be
      // loading at this moment. An adventure already on record gets just the saved fields.
      const adventure = { ...(isNew ? { ...shown, loading: false } : {}), ...saved, adventureId };
      dispatch(toAction('UPDATE_USER_ADVENTURE_REQUIREMENTS_SUCCESS', { ...ids, adventure }));
      // Not awaited: the caller learns that its ticks are saved without waiting for those of
      // others.
      if (hasOthersWork(saved, fraction)) void dispatch(getUserAdventureRequirements(adventureId, userId));
      return true;
    } catch (error) {
      // An error doesn't prove that the ticks are lost, as the service may have stored them before
      // the answer failed. The record is therefore checked against `changes`, and the outcome
      // decides between the success and the failure action.
      const held = await dispatch(
        recover(error, {
          read: readHeldAdventure(adventureId, userId),
          isSaved: holds(changes),
          saved: (adventure) => toAction('UPDATE_USER_ADVENTURE_REQUIREMENTS_SUCCESS', { ...ids, adventure }),
          failed: toAction('UPDATE_USER_ADVENTURE_REQUIREMENTS_FAILURE', { ...ids, error }),
        }),
      );
      return held !== undefined;
    }
  };
