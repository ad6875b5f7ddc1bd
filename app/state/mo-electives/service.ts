/*
 * Reads and saves electives and their requirements, and keeps copies on the device for use without
 * a network. Reads pass the answer through a transform before it is returned. A save sends the
 * changes first and then updates the stored requirements and the stored list, so that both agree
 * after a restart.
 */
import {
  fetchMoElectiveRequirements,
  fetchUserMoElectiveRequirements,
  fetchUserMoElectives,
  postElectiveUpdates,
  type ElectiveUpdate,
} from 'app/api/electives';
import { withErrorCode } from 'app/services/http-errors';
import { getElectives } from '../advancements/entries';
import { watchSaves } from '../offline/fresh-reads';
import { asList, loadList, processAnswer, readCatalogueRequirements, readList, request } from '../advancements/service-steps';
import { patchStoredList, storeRequirements } from '../advancements/stored-records';
import type { AdvancementEntry, RequirementNode, SourceRecord } from '../advancements/types';
import {
  cleanMoElectivesResponse,
  cleanUserMoElectivesResponse,
  transformMoElectiveRequirements,
  transformUserMoElectiveRequirements,
} from './transforms';

type Id = number | string;

/** The built-in catalogue; it needs no network. */
export const getMoElectives = (): Promise<SourceRecord[]> =>
  withErrorCode('getMoElectivesFailed', () => cleanMoElectivesResponse(getElectives()), 'error');

/**
 * The cleaning step drops repeated electives: ids 3, 5, 3 become 3, 5.
 */
export const getUserMoElectives = (userId: Id) =>
  readList('elective', userId, fetchUserMoElectives(userId), (body) => cleanUserMoElectivesResponse(asList(body)), [
    'getUserMoElectivesFailed',
    'saveUserMoElectivesFailed',
  ]);

export const loadUserMoElectives = (userId: Id) => loadList('elective', userId, 'loadUserMoElectivesError');

/**
 * Takes no user, since these requirements are the same for all scouts.
 */
export const getMoElectiveRequirements = (moElectiveId: Id) =>
  readCatalogueRequirements('elective', moElectiveId, fetchMoElectiveRequirements(moElectiveId), transformMoElectiveRequirements, [
    'getMoElectiveRequirementsFailed',
    'saveMoElectiveRequirementsFailed',
  ]);

export const getUserMoElectiveRequirements = async (moElectiveId: Id, userId: Id): Promise<RequirementNode[]> => {
  // Must start before the request, so that it covers the whole time the read is under way.
  const isFresh = watchSaves(userId);
  const body = await request(fetchUserMoElectiveRequirements(userId, moElectiveId), 'getUserMoElectiveRequirementsFailed');
  // Handling the answer has its own error code, so a failure here can be told from a failed
  // request.
  return processAnswer(() => {
    const requirements = transformUserMoElectiveRequirements(asList(body));
    // Skipped if the watch no longer counts the read as fresh, which keeps an older answer from
    // replacing stored changes. The caller gets the requirements in either case, and doesn't wait
    // for the storing.
    if (isFresh()) void storeRequirements('elective', userId, moElectiveId, requirements);
    return requirements;
  }, 'saveUserMoElectiveRequirementsFailed');
};

export const setUserMoElectiveRequirements = async (
  elective: Pick<AdvancementEntry, 'id' | 'name'>,
  userId: Id,
  items: readonly ElectiveUpdate[],
  requirements: readonly RequirementNode[],
  online: boolean,
): Promise<void> => {
  // Awaited before anything is stored: if it rejects, the device keeps its old requirements and
  // list.
  await request(postElectiveUpdates(userId, items, online), 'setUserMoElectivesRequirementsFailed');
  // The stored list uses the service's field names, so id and name are written as moElectiveId and
  // moElectiveName.
  const record = { moElectiveId: elective.id, moElectiveName: elective.name };
  await Promise.all([
    storeRequirements('elective', userId, elective.id, requirements),
    // The first tick adds the elective to the scout's record. Storing the record keeps it there after a restart without a network.
    patchStoredList('elective', userId, elective.id, record, record),
  ]);
};
