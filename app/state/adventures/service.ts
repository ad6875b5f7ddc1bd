/*
 * Connects the shared advancement steps to the adventure requests. Each function supplies what
 * differs for adventures: the request or the built-in catalogue, the clean-up of the answer and
 * the error codes. The thunks call these functions and turn the results into entries and trees.
 */
import { fetchAdventureRequirements, fetchUserAdventureRequirements, fetchUserAdventures } from 'app/api/adventures';
import { withErrorCode } from 'app/services/http-errors';
import { getAdventures as getAdventuresCatalogue } from '../advancements/entries';
import {
  asList,
  loadList,
  readCatalogueRequirements,
  readList,
  readScoutRequirements,
  sendRequirements,
  type Submission,
} from '../advancements/service-steps';
import type { SourceRecord } from '../advancements/types';
import {
  cleanAdventuresResponse,
  cleanUserAdventuresResponse,
  transformAdventureRequirements,
  transformUserAdventureRequirements,
} from './transforms';

type Id = number | string;

/** The built-in catalogue; it needs no network. */
export const getAdventures = (): Promise<SourceRecord[]> =>
  withErrorCode('getAdventuresFailed', () => cleanAdventuresResponse(getAdventuresCatalogue()));

/**
 * The second code also covers an answer that arrives but isn't a list, such as null or a page of
 * HTML.
 */
export const getUserAdventures = (userId: Id) =>
  readList('adventure', userId, fetchUserAdventures(userId), (body) => cleanUserAdventuresResponse(asList(body)), [
    'getUserAdventuresFailed',
    'saveUserAdventuresFailed',
  ]);

/**
 * Reads the copy on the device, so it also works offline.
 */
export const loadUserAdventures = (userId: Id) => loadList('adventure', userId, 'loadUserAdventuresFailed');

export const getAdventureRequirements = (adventureId: Id) =>
  readCatalogueRequirements('adventure', adventureId, fetchAdventureRequirements(adventureId), transformAdventureRequirements, [
    'getRequirementsFailed',
    'saveAdventureRequirementsFailed',
  ]);

/**
 * The adventure comes first here, but the request and the shared step take the user first. Both
 * ids have the same type, so the compiler wouldn't notice a swap.
 */
export const getUserAdventureRequirements = (adventureId: Id, userId: Id) =>
  readScoutRequirements(
    'adventure',
    userId,
    adventureId,
    fetchUserAdventureRequirements(userId, adventureId),
    transformUserAdventureRequirements,
    ['getUserAdventureRequirementsFailed', 'saveUserAdventureRequirementsFailed'],
  );

export const setUserAdventureRequirements = (submission: Submission) =>
  sendRequirements('adventure', submission, 'setUserAdventureRequirementsFailed');
