import { postRequirementUpdates, type RequirementsBody, type ScoutRequirementsBody } from 'app/api/requirement-updates';
import { isApiError, UnusableAnswerError, withErrorCode, type FailedResponse } from 'app/services/http-errors';
import type { OfflineRequest } from 'app/services/outbox/queue';
import { watchSaves } from '../offline/fresh-reads';
import { kinds } from './kinds';
import { getRequirementListFromTree } from './requirement-trees';
import {
  loadStoredList,
  patchStoredList,
  readSavedItem,
  readStoredRequirements,
  readSummary,
  storeList,
  storeRequirements,
  type AdvancementSummary,
  type ScoutRecords,
} from './stored-records';
import type { AdvancementType, RequirementNode, RequirementRecord, RequirementUpdateItem, SourceRecord } from './types';

type Id = number | string;

/**
 * Waits for the answer. Throws `refused` as the error code if the request fails, or `unusable` if the answer lacks
 * required data.
 */
export const request = async <Body>(answer: Promise<Body>, refused: string, unusable = refused): Promise<Body> => {
  try {
    return await answer;
  } catch (apiError) {
    throw { message: apiError instanceof UnusableAnswerError ? unusable : refused, apiError };
  }
};

/** The scout already has the advancement. HTTP/2 and some platforms provide no status text. */
const isConflict = ({ status, statusText }: FailedResponse): boolean => status === 409 || statusText === 'Conflict';

/** Waits until an advancement has been added to the scout's record. If it was there before, the error code is `held`. */
export const begin = async (answer: Promise<unknown>, refused: string, held: string): Promise<void> => {
  try {
    await answer;
  } catch (apiError) {
    throw { message: isApiError(apiError) && isConflict(apiError.response) ? held : refused, apiError };
  }
};

const BEGINNING = /\/advancements\/youth\/\d+\/(ranks|meritBadges|awards)$/;

export const isBegunAlready = ({ input, init }: OfflineRequest, refusal: FailedResponse): boolean =>
  init.method === 'POST' && BEGINNING.test(input) && isConflict(refusal);

/** Throws `message` as the error code if the answer can't be used. */
export const processAnswer = <Result>(work: () => Result, message: string): Result => {
  try {
    return work();
  } catch (saveError) {
    throw { message, saveError };
  }
};

/** An answer without its list is a failure. Treated as an empty list, it would show the scout's work as not started. */
export const asList = (value: unknown): object[] => {
  if (!Array.isArray(value)) throw new TypeError('The answer holds no list');
  return value as object[];
};

/** The error codes for a refused request and for an answer that can't be used. */
type Codes = readonly [refused: string, unusable: string];

/** Reads a scout's list from the service and stores it for offline use. */
export const readList = async <Body>(
  type: AdvancementType,
  userId: Id,
  answer: Promise<Body>,
  clean: (body: Body) => SourceRecord[],
  [refused, unusable]: Codes,
): Promise<ScoutRecords> => {
  const isFresh = watchSaves(userId);
  const body = await request(answer, refused, unusable);
  const requirements = await readStoredRequirements(type, userId).catch(() => undefined);
  return processAnswer(() => {
    const list = clean(body);
    // Don't overwrite ticks that were stored in the meantime and may still wait for the network.
    if (isFresh()) void storeList(type, userId, list);
    return { list, requirements };
  }, unusable);
};

/** Reads a scout's list from the device. */
export const loadList = async (type: AdvancementType, userId: Id, message: string): Promise<ScoutRecords> => {
  const requirements = readStoredRequirements(type, userId).catch(() => undefined);
  const list = await withErrorCode(message, () => loadStoredList(type, userId), 'loadError');
  return { list, requirements: await requirements };
};

type CleanRequirements = (requirements: readonly RequirementRecord[]) => RequirementRecord[];

const requirementsOf = ({ requirements }: RequirementsBody): RequirementRecord[] => asList(requirements) as RequirementRecord[];

export const readCatalogueRequirements = async (
  type: AdvancementType,
  advancementId: Id,
  answer: Promise<RequirementsBody>,
  clean: CleanRequirements,
  [refused, unusable]: Codes,
): Promise<RequirementRecord[]> => {
  const body = await request(answer, refused, unusable);
  return processAnswer(() => {
    const requirements = clean(requirementsOf(body));
    void storeRequirements(type, 'all', advancementId, requirements);
    return requirements;
  }, unusable);
};

export interface ScoutRequirements {
  requirements: RequirementRecord[];
  /** The status and progress of the advancement itself. */
  summary: AdvancementSummary;
}

export const readScoutRequirements = async (
  type: AdvancementType,
  userId: Id,
  advancementId: Id,
  answer: Promise<ScoutRequirementsBody>,
  clean: CleanRequirements,
  [refused, unusable]: Codes,
): Promise<ScoutRequirements> => {
  const isFresh = watchSaves(userId);
  const body = await request(answer, refused, unusable);
  return processAnswer(() => {
    const requirements = clean(requirementsOf(body));
    const { percentCompleted, dateCompleted, dateAwarded, status } = body;
    const summary = readSummary({ percentCompleted, dateCompleted, dateAwarded, status });
    if (isFresh()) {
      void storeRequirements(type, userId, advancementId, requirements);
      void patchStoredList(type, userId, advancementId, summary);
    }
    return { requirements, summary };
  }, unusable);
};

export interface Submission {
  advancementId: Id;
  userId: Id;
  items: readonly RequirementUpdateItem[];
  /** The requirements after the change. */
  tree: RequirementNode[];
  /** The completed share after the change, used when no service has answered. NaN if nothing is required. */
  fraction: number;
  online: boolean;
  organizationGuid?: string | null;
  /** The record that the device stores if the first tick adds the advancement to the scout's record. */
  newRecord?: SourceRecord;
}

/** Sends the ticks, or queues them while offline. Returns the advancement's new status and progress. */
export const sendRequirements = async (
  type: 'rank' | 'adventure' | 'meritBadge',
  { advancementId, userId, items, tree, fraction, online, organizationGuid, newRecord }: Submission,
  refused: string,
): Promise<AdvancementSummary> => {
  const update = { kind: kinds[type].slice, advancementId, userId, requirements: items, organizationGuid, online };
  const answer = await request(postRequirementUpdates(update), refused);
  const item = readSavedItem(
    answer ?? { status: fraction === 1 ? 'completed' : 'started', percentCompleted: fraction },
    getRequirementListFromTree(tree),
  );
  const written = Promise.all([
    patchStoredList(type, userId, advancementId, item, newRecord),
    storeRequirements(type, userId, advancementId, tree),
  ]);
  // Offline, the screen now says that the change is saved on the device, and the user may close the application.
  if (!online) await written;
  return item;
};
