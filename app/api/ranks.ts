import { API_URLS, type ApiType } from 'app/config/environments';
import { httpClient } from 'app/services/http-client';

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

const options = { headers: { 'Content-Type': 'application/json' } };

const read = async <Body>(apiType: string, path: string): Promise<Body> =>
  (await httpClient.get<Body>(`${API_URLS[apiType as ApiType].esb}/advancements/v2${path}`, {}, options)).body;

export const fetchUserRanks = (userId: Id, apiType: string): Promise<UserRanksBody> =>
  read(apiType, `/youth/${userId}/ranks`);

export const fetchRankRequirements = (rankId: Id, apiType: string): Promise<RankRequirementsBody> =>
  read(apiType, `/ranks/${rankId}/requirements`);

export const fetchUserRankRequirements = (userId: Id, rankId: Id, apiType: string): Promise<RankRequirementsBody> =>
  read(apiType, `/youth/${userId}/ranks/${rankId}/requirements`);

export const postUserRank = async (userId: Id, rankId: Id, apiType: string, online: boolean): Promise<void> => {
  const { esb, origin } = API_URLS[apiType as ApiType];
  const headers = { 'Content-Type': 'application/json;version=1', Origin: origin };
  await httpClient.post(`${esb}/advancements/youth/${userId}/ranks`, { id: rankId }, { headers }, !online);
};
