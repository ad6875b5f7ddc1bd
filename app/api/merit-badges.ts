/*
 * Reads merit badges and their requirements, starts a badge for a scout and removes one. Reads
 * share a helper that names the expected shape, with a requirements field as the default. Starting
 * may wait in the offline queue, but removing may not.
 */
import { httpClient } from 'app/services/http-client';
import { formatDateForAPI } from 'app/utils/dates';
import { bodyOf, esb, JSON_OPTIONS } from './request';
import type { RequirementsBody, ScoutRequirementsBody } from './requirement-updates';

type Id = number | string;

const read = <Body>(path: string, promised: 'list' | string[] = ['requirements']): Promise<Body> =>
  bodyOf(httpClient.get(`${esb()}/advancements${path}`), promised);

export const fetchUserMeritBadges = (userId: Id): Promise<object[]> => read(`/v2/youth/${userId}/meritBadges`, 'list');

export const fetchMeritBadgeRequirements = (meritBadgeId: Id): Promise<RequirementsBody> =>
  read(`/meritBadges/${meritBadgeId}/requirements`);

export const fetchUserMeritBadgeRequirements = (userId: Id, meritBadgeId: Id): Promise<ScoutRequirementsBody> =>
  read(`/v2/youth/${userId}/meritBadges/${meritBadgeId}/requirements`);

/**
 * Resolves without a value whether the request was sent or queued.
 */
export const postMeritBadgeStart = async (
  userId: Id,
  meritBadgeId: Id,
  online: boolean,
  organizationGuid?: string | null,
): Promise<void> => {
  // The date is fixed when the function is called, so a request that waits in the queue keeps the
  // day on which the badge was started. An empty or null organizationGuid is left out of the body
  // altogether.
  const body = { dateStarted: formatDateForAPI(new Date()), id: String(meritBadgeId), ...(organizationGuid ? { organizationGuid } : {}) };
  await httpClient.post(`${esb()}/advancements/youth/${userId}/meritBadges`, body, JSON_OPTIONS, !online);
};

/** Returns the service's answer. Never queued, because a badge must not disappear hours later. */
export const deleteMeritBadge = (userId: Id, meritBadgeId: Id): Promise<{ message?: string } | null> =>
  bodyOf(httpClient.remove(`${esb()}/advancements/v2/youth/${userId}/meritBadges/${meritBadgeId}`, JSON_OPTIONS), 'anything');
