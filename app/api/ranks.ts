/*
 * Reads a user's ranks and the requirements of a rank, and posts one rank for a user. The reads
 * share one helper that names the field the body must have, so an answer without it rejects
 * instead of reaching the caller.
 */
import { serviceAddresses } from 'app/config/environments';
import { httpClient } from 'app/services/http-client';
import { bodyOf, esb, JSON_OPTIONS } from './request';
import type { RequirementsBody, ScoutRequirementsBody } from './requirement-updates';

type Id = number | string;

export interface UserRanksBody {
  program?: { programId?: Id; program?: string; ranks: object[] }[];
}

const read = <Body>(path: string, field: keyof Body & string): Promise<Body> =>
  bodyOf(httpClient.get(`${esb()}/advancements/v2${path}`, {}, JSON_OPTIONS), [field]);

export const fetchUserRanks = (userId: Id): Promise<UserRanksBody> => read(`/youth/${userId}/ranks`, 'program');

export const fetchRankRequirements = (rankId: Id): Promise<RequirementsBody> => read(`/ranks/${rankId}/requirements`, 'requirements');

export const fetchUserRankRequirements = (userId: Id, rankId: Id): Promise<ScoutRequirementsBody> =>
  read(`/youth/${userId}/ranks/${rankId}/requirements`, 'requirements');

export const postUserRank = async (userId: Id, rankId: Id, online: boolean): Promise<void> => {
  const headers = { 'Content-Type': 'application/json;version=1', Origin: serviceAddresses().origin };
  // The last argument is the opposite of `online`. The answer is dropped, so a queued write and a
  // sent one look the same to the caller.
  await httpClient.post(`${esb()}/advancements/youth/${userId}/ranks`, { id: rankId }, { headers }, !online);
};
