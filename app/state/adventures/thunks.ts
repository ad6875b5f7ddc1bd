import { readFresh } from '../advancements/fresh-reads';
import { findEntry } from '../advancements/list-state';
import { listReads, prepareSubmission, save, toEntries, toScoutEntries, toTree, type Save } from '../advancements/reads';
import { getProgress } from '../advancements/requirement-trees';
import type { RequirementChanges, RequirementNode, SourceRecord } from '../advancements/types';
import { named, runRead, toAction } from '../read-guard';
import type { AppThunk, RootState } from '../types';
import * as service from './service';
import { addAdventureRequirementsStatus, cleanUserAdventuresResponse } from './transforms';

type Read = AppThunk<Promise<void>>;

export const adventureReads = listReads('adventure', {
  catalogue: async () => toEntries('adventure', await service.getAdventures(), 'transformAdventuresFailed'),
  service: async (userId) => toScoutEntries('adventure', await service.getUserAdventures(userId), 'transformUserAdventuresFailed'),
  device: async (userId) => toScoutEntries('adventure', await service.loadUserAdventures(userId), 'transformUserAdventuresFailed'),
});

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
      const { requirements, summary } = await readFresh({ kind: 'adventures', person: userId }, () =>
        service.getUserAdventureRequirements(adventureId, userId),
      );
      const list = addAdventureRequirementsStatus(requirements);
      return {
        adventure: {
          requirements: toTree('adventure', adventureId, list, 'transformUserAdvenutreRequirementsFailed'),
          dateCompleted: summary.dateCompleted ?? '',
          dateAwarded: summary.dateAwarded ?? '',
          progress: summary.progress,
          status: summary.status,
        },
      };
    }),
    { realName: 'GET_USER_ADVENTURE_REQUIREMENTS_THUNK', adventureId },
  );

/** The catalogue's adventure as a scout's list holds it. */
const toRecord = ({ adventures }: RootState, adventureId: number): SourceRecord | undefined =>
  cleanUserAdventuresResponse([{ ...findEntry(adventures, 'all', adventureId), adventureId }])[0];

/** Saves what a scout, parent or leader has ticked. The first tick puts the adventure on the scout's record. */
export const updateUserAdventureRequirements =
  (userId: string, adventureId: number, requirements: readonly RequirementNode[], changes: RequirementChanges): Save =>
  async (dispatch, getState) => {
    const ids = { adventureId, userId };
    dispatch(toAction('UPDATE_USER_ADVENTURE_REQUIREMENTS', ids));
    try {
      const { submission } = prepareSubmission(getState(), userId, adventureId, requirements, changes);
      const adventure = await save(
        { ...submission, fraction: getProgress(submission.tree), newRecord: toRecord(getState(), adventureId) },
        service.setUserAdventureRequirements,
      );
      dispatch(toAction('UPDATE_USER_ADVENTURE_REQUIREMENTS_SUCCESS', { ...ids, adventure: { ...adventure, adventureId } }));
      return true;
    } catch (error) {
      dispatch(toAction('UPDATE_USER_ADVENTURE_REQUIREMENTS_FAILURE', { ...ids, error }));
      return false;
    }
  };
