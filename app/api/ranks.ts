import { API_URLS, type ApiType } from 'app/config/environments';
import { httpClient } from 'app/services/http-client';
import { bodyOf, esb, JSON_OPTIONS } from './request';

type Id = number | string;

export interface UserRanksBody {
  program?: { programId?: Id; program?: string; ranks: object[] }[];
}

export interface RankRequirementsBody {
  requirements?: object[];
  percentCompleted?: number;
  dateCompleted?: string;
  dateAwarded?: string;
  status?: string;
}

const read = <Body>(apiType: string, path: string): Promise<Body> =>
  bodyOf(httpClient.get(`${esb(apiType)}/advancements/v2${path}`, {}, JSON_OPTIONS));

export const fetchUserRanks = (userId: Id, apiType: string): Promise<UserRanksBody> =>
  read(apiType, `/youth/${userId}/ranks`);

export const fetchRankRequirements = (rankId: Id, apiType: string): Promise<RankRequirementsBody> =>
  read(apiType, `/ranks/${rankId}/requirements`);

export const fetchUserRankRequirements = (userId: Id, rankId: Id, apiType: string): Promise<RankRequirementsBody> =>
  read(apiType, `/youth/${userId}/ranks/${rankId}/requirements`);

export const postUserRank = async (userId: Id, rankId: Id, apiType: string, online: boolean): Promise<void> => {
  const headers = { 'Content-Type': 'application/json;version=1', Origin: API_URLS[apiType as ApiType].origin };
  await httpClient.post(`${esb(apiType)}/advancements/youth/${userId}/ranks`, { id: rankId }, { headers }, !online);
};
