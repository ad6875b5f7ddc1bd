import { postRequirementUpdates, type RequirementsBody, type ScoutRequirementsBody } from 'app/api/requirement-updates';
import { isApiError, UnusableAnswerError, withErrorCode, type FailedResponse } from 'app/services/http-errors';
import type { OfflineRequest } from 'app/services/outbox/queue';
import { watchSaves } from '../offline/fresh-reads';
import { kinds } from './kinds';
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

/** Waits for a service and names its refusal, or an answer without what the call promises. */
export const request = async <Body>(answer: Promise<Body>, refused: string, unusable = refused): Promise<Body> => {
  try {
    return await answer;
  } catch (apiError) {
    throw { message: apiError instanceof UnusableAnswerError ? unusable : refused, apiError };
  }
};

/** The scout has it already. HTTP/2 and some platforms give no status text. */
const isConflict = ({ status, statusText }: FailedResponse): boolean => status === 409 || statusText === 'Conflict';

/** Waits until an advancement is on the scout's record; `held` is the code for one that was there before. */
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

/** Names an answer that could not be used. */
export const processAnswer = <Result>(work: () => Result, message: string): Result => {
  try {
    return work();
  } catch (saveError) {
    throw { message, saveError };
  }
};

/** An answer without its list is a failure: as an empty list it would show a scout's work as not begun. */
export const asList = (value: unknown): object[] => {
  if (!Array.isArray(value)) throw new TypeError('The answer holds no list');
  return value as object[];
};

/** The code of a refused request and that of an answer that could not be used. */
type Codes = readonly [refused: string, unusable: string];

/** A scout's list from its service; it is kept for the time without a network. */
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
    // What was ticked meanwhile lies there already, perhaps waiting for the network.
    if (isFresh()) void storeList(type, userId, list);
    return { list, requirements };
  }, unusable);
};

/** A scout's list as the device holds it. */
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
  /** Where the advancement itself stands. */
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
  /** The done share after the change, for when no service says so; not a number when nothing is required. */
  fraction: number;
  online: boolean;
  organizationGuid?: string | null;
  /** For kinds that join the scout's record with the first tick: what the device then stores. */
  newRecord?: SourceRecord;
}

/** Sends what was ticked, or leaves it in the queue; gives where the advancement stands now. */
export const sendRequirements = async (
  type: 'rank' | 'adventure' | 'meritBadge',
  { advancementId, userId, items, tree, fraction, online, organizationGuid, newRecord }: Submission,
  refused: string,
): Promise<AdvancementSummary> => {
  const update = { kind: kinds[type].slice, advancementId, userId, requirements: items, organizationGuid, online };
  const answer = await request(postRequirementUpdates(update), refused);
  const item = readSavedItem(answer ?? { status: fraction === 1 ? 'completed' : 'started', percentCompleted: fraction });
  const written = Promise.all([
    patchStoredList(type, userId, advancementId, item, newRecord),
    storeRequirements(type, userId, advancementId, tree),
  ]);
  // The screen now says that the change is safe on the device, and the user may close the application.
  if (!online) await written;
  return item;
};
