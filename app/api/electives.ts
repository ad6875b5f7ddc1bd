/*
 * Reads electives and their requirements and records when a scout completed them. The reads share
 * a helper that adds the address and the expected shape, while the write can wait in the offline
 * queue.
 */
import { httpClient } from 'app/services/http-client';
import { bodyOf, esb, JSON_OPTIONS } from './request';
import type { RequirementsBody } from './requirement-updates';

type Id = number | string;

/**
 * Expects a requirements field unless told otherwise.
 */
const read = <Body>(path: string, promised: 'list' | string[] = ['requirements']): Promise<Body> =>
  bodyOf(httpClient.get(`${esb()}/advancements${path}`, {}, JSON_OPTIONS), promised);

export const fetchUserMoElectives = (userId: Id): Promise<object[]> => read(`/youth/${userId}/moElectives`, 'list');

export const fetchMoElectiveRequirements = (moElectiveId: Id): Promise<RequirementsBody> =>
  read(`/moElectives/${moElectiveId}/requirements`);

/**
 * Here the scout's requirements come as a bare list, unlike the general ones above, which sit in a
 * requirements field.
 */
export const fetchUserMoElectiveRequirements = (userId: Id, moElectiveId: Id): Promise<object[]> =>
  read(`/youth/${userId}/moElectives/${moElectiveId}/requirements`, 'list');

export interface ElectiveUpdate {
  requirementId: number | string;
  /** Null takes the completion back. */
  dateCompleted: string | null;
}

/**
 * The path names no scout, so the id goes into the body as a number: "123" becomes 123. The
 * promise resolves without a value, so callers can't tell a saved update from a queued one.
 */
export const postElectiveUpdates = async (userId: Id, moElectives: readonly ElectiveUpdate[], online: boolean): Promise<void> => {
  await httpClient.post(
    `${esb()}/advancements/youth/moElectives`,
    [{ userId: parseInt(String(userId), 10), moElectives }],
    JSON_OPTIONS,
    !online,
  );
};
