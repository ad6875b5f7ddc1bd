/*
 * Carries out the merit badge requests and keeps the device's stored records in step with them.
 * Reads go through shared steps that take the running request together with the error codes to
 * report. Starting and resetting a badge first wait for the request and only then change the
 * stored records, so a refused request leaves those as they were. Failures are thrown as objects
 * with a message code, which the thunks pass on to the state.
 */
import {
  deleteMeritBadge,
  fetchMeritBadgeRequirements,
  fetchUserMeritBadgeRequirements,
  fetchUserMeritBadges,
  postMeritBadgeStart,
} from 'app/api/merit-badges';
import { withApiErrorCode, withErrorCode } from 'app/services/http-errors';
import { getDefaultAdvancement, getMeritBadges } from '../advancements/entries';
import {
  asList,
  begin,
  loadList,
  readCatalogueRequirements,
  readList,
  readScoutRequirements,
  request,
  sendRequirements,
  type Submission,
} from '../advancements/service-steps';
import { addToStoredList, removeFromStorage, storeRequirements } from '../advancements/stored-records';
import type { RequirementRecord, SourceRecord } from '../advancements/types';
import { getDefaultMeritBadgeRequirements } from '../catalogue/merit-badges';
import { findCurrentVersionId } from './transforms';

type Id = number | string;

/** This service's requirement lists are stored unchanged. */
const unchanged = (requirements: readonly RequirementRecord[]): RequirementRecord[] => [...requirements];

/** The built-in catalogue; it needs no network. */
export const getDefaultMeritBadges = (): Promise<SourceRecord[]> =>
  withErrorCode('getMeritBadgesFailed', () => [...getMeritBadges()] as unknown as SourceRecord[], 'error');

export const getUserMeritBadges = (userId: Id) =>
  readList('meritBadge', userId, fetchUserMeritBadges(userId), (body) => asList(body) as SourceRecord[], [
    'getUserMeritBadgesFailed',
    'saveUserMeritBadgesFailed',
  ]);

export const loadUserMeritBadges = (userId: Id) => loadList('meritBadge', userId, 'loadUserMeritBadgesFailed');

export const getMeritBadgeRequirements = async (meritBadgeId: Id): Promise<RequirementRecord[]> => {
  const answer = withApiErrorCode('getMeritBadgeRequirementsFailed', () => fetchMeritBadgeRequirements(meritBadgeId));
  try {
    return await readCatalogueRequirements('meritBadge', meritBadgeId, answer, unchanged, [
      'getMeritBadgeRequirementsFailed',
      'saveMeritBadgeRequirementsFailed',
    ]);
  } catch (error) {
    // A timeout is thrown as the inner error, so callers see `timeOut` itself and not the general
    // code that wraps it. Other failures keep their wrapper.
    const { apiError } = error as { apiError?: { message?: string } };
    throw apiError?.message === 'timeOut' ? apiError : error;
  }
};

/**
 * The fetch is already running when the shared read step receives it, because arguments are
 * evaluated first.
 */
export const getUserMeritBadgeRequirements = (meritBadgeId: Id, userId: Id) =>
  request(
    readScoutRequirements('meritBadge', userId, meritBadgeId, fetchUserMeritBadgeRequirements(userId, meritBadgeId), unchanged, [
      'getUserMeritBadgeRequirementsFailed',
      'saveMeritBadgeRequirementsFailed',
    ]),
    'getRequirementsFailed',
  );

export const setUserMeritBadgeRequirements = (submission: Submission) =>
  sendRequirements('meritBadge', submission, 'setRequirementsFailed');

/** Adds a badge to the scout's record, with nothing completed yet. */
export const startEarningMeritBadge = async (
  meritBadgeId: Id,
  userId: Id,
  online: boolean,
  organizationGuid?: string | null,
): Promise<void> => {
  // Must come before the writes: when the request is refused, the error leaves the function here
  // and no badge is stored. A conflict has its own code, which tells a badge already held from
  // other failures.
  await begin(postMeritBadgeStart(userId, meritBadgeId, online, organizationGuid), 'apiRequestFailed', 'userAlreadyHaveMeritBadge');
  const known = getDefaultAdvancement('meritBadge', String(meritBadgeId));
  const badge = { ...known, versionId: findCurrentVersionId(known.versions), progress: 0, status: 'started' };
  // The requirements come from the built-in catalogue, so a badge started offline has its full
  // list without a fetch.
  const requirements = getDefaultMeritBadgeRequirements(String(meritBadgeId)) as unknown as RequirementRecord[];
  // Both writes begin at once, online or not. Online, the function returns without waiting for
  // them, so a reader of the stored records may still find the old ones for a moment.
  const kept = Promise.all([
    addToStoredList('meritBadge', userId, meritBadgeId, badge),
    storeRequirements('meritBadge', userId, meritBadgeId, requirements),
  ]);
  // Without a network, only the device knows that the badge was started.
  if (!online) await kept;
};

export const unstartMeritBadge = async (meritBadgeId: Id, userId: Id): Promise<void> => {
  const answer = await request(deleteMeritBadge(userId, meritBadgeId), 'unstartMeritBadgeFailed');
  // A request that went through can still report a failure in its message. `Success` passes
  // because case is ignored, `Failed` throws, and an answer without a message counts as success.
  const message = answer?.message ?? 'success';
  if (!message.toLowerCase().includes('success')) throw { message: 'unstartMeritBadgeFailed', apiError: answer };
  // Comes last, so that a failed reset leaves the stored badge and its ticks in place.
  await removeFromStorage('meritBadge', userId, meritBadgeId);
};
