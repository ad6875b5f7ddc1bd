/*
 * Reads the MO electives of the catalogue and of a user, with their requirements, and saves a
 * user's requirement changes. List reads come from `listReads`, which is given one loader each for
 * catalogue, service and device; the requirement reads go through `runRead`. A save applies the
 * changes to the elective held in state, sends both, and only then reports success. If anything in
 * that path throws, the elective is read again to find out whether the changes arrived after all.
 */
import { readFresh, saving } from '../offline/fresh-reads';
import { findEntry } from '../advancements/list-state';
import { listReads, toEntries, toScoutEntries, type Save } from '../advancements/reads';
import { holds, readHeld, recover } from '../advancements/shared-work';
import type { RequirementChanges, RequirementNode } from '../advancements/types';
import { named, runRead, toAction } from '../read-guard';
import type { AppThunk } from '../types';
import * as service from './service';
import { applyElectiveChanges, transformUserMoElectiveRequirementsForUpdate } from './transforms';

type Read = AppThunk<Promise<void>>;

export const electiveReads = listReads('elective', {
  refused: 'getUserMoElectivesFailed',
  catalogue: async () => toEntries('elective', await service.getMoElectives(), 'transformMoElectivesFailed'),
  // Service and device answers pass through the same conversion with the same error code, so both
  // must deliver the same record shape.
  service: async (userId) => toScoutEntries('elective', await service.getUserMoElectives(userId), 'transformUserMoElectivesFailed'),
  device: async (userId) => toScoutEntries('elective', await service.loadUserMoElectives(userId), 'transformUserMoElectivesFailed'),
});

export const { getAll: getMoElectives, forceGetAll: forceGetMoElectives, loadAll: loadMoElectives } = electiveReads;
export const { getOwn: getUserMoElectives, forceGetOwn: forceGetUserMoElectives, loadOwn: loadUserMoElectives } = electiveReads;

export const getMoElectiveRequirements = (moElectiveId: number): Read =>
  named(
    runRead({ type: 'GET_MO_ELECTIVE_REQUIREMENTS', ids: { moElectiveId }, needsToken: false }, async () => ({
      moElective: { requirements: (await service.getMoElectiveRequirements(moElectiveId)) as RequirementNode[] },
    })),
    { realName: 'GET_MO_ELECTIVE_REQUIREMENTS_THUNK', moElectiveId },
  );

export const getUserMoElectiveRequirements = (moElectiveId: number, userId: string): Read =>
  named(
    runRead({ type: 'GET_USER_MO_ELECTIVE_REQUIREMENTS', ids: { moElectiveId, userId }, needsToken: false }, async () => ({
      moElective: {
        requirements: await readFresh({ kind: 'moElectives', person: userId }, 'getUserMoElectiveRequirementsFailed', () =>
          service.getUserMoElectiveRequirements(moElectiveId, userId),
        ),
      },
    })),
    { realName: 'GET_USER_MO_ELECTIVE_REQUIREMENTS_THUNK', moElectiveId },
  );

const readHeldElective = (moElectiveId: number, userId: string) =>
  readHeld({
    list: forceGetUserMoElectives(userId),
    // Looks only in the user's own list. The catalogue entry under 'all' can't show whether this
    // user's changes were saved.
    find: ({ moElectives }) => findEntry(moElectives, userId, moElectiveId),
    requirements: () => getUserMoElectiveRequirements(moElectiveId, userId),
  });

/** Saves the ticks of a scout, parent or leader. The service's answer contains no result. */
export const updateUserMoElectiveRequirements =
  (moElectiveId: number, userId: string, changes: RequirementChanges): Save =>
  async (dispatch, getState) => {
    const { app, moElectives } = getState();
    const ids = { moElectiveId, userId };
    // An elective missing from the user's own list is taken from the catalogue, which still
    // supplies its name and requirements.
    const elective = findEntry(moElectives, userId, moElectiveId) ?? findEntry(moElectives, 'all', moElectiveId);
    dispatch(toAction('UPDATE_USER_MO_ELECTIVE_REQUIREMENTS', ids));
    try {
      // Both conversions run inside the `try`, so an error in them also ends in the recovery
      // below, not in a rejected save.
      const items = transformUserMoElectiveRequirementsForUpdate(changes);
      const requirements = applyElectiveChanges(elective?.requirements ?? [], changes);
      const record = { id: moElectiveId, name: elective?.name ?? '' };
      await saving(userId, () => service.setUserMoElectiveRequirements(record, userId, items, requirements, app.online));
      // Dispatched only after the save has resolved. The status is 'IN_PROGRESS' however many
      // requirements are now ticked.
      dispatch(toAction('UPDATE_USER_MO_ELECTIVE_REQUIREMENTS_SUCCESS', { ...ids, moElective: { requirements, status: 'IN_PROGRESS' } }));
      return true;
    } catch (error) {
      const held = await dispatch(
        recover(error, {
          read: readHeldElective(moElectiveId, userId),
          isSaved: holds(changes),
          saved: (moElective) => toAction('UPDATE_USER_MO_ELECTIVE_REQUIREMENTS_SUCCESS', { ...ids, moElective }),
          failed: toAction('UPDATE_USER_MO_ELECTIVE_REQUIREMENTS_FAILURE', { ...ids, error }),
        }),
      );
      // A failed save still counts as saved if the recovery resolves with a value, so callers get
      // a boolean and not the error.
      return held !== undefined;
    }
  };
