import { API_URLS, type ApiType } from 'app/config/environments';
import { httpClient } from 'app/services/http-client';

export const requestLeadershipHistory = async <Body>(youthId: string, apiType: string): Promise<Body> => {
  const url = `${API_URLS[apiType as ApiType].esb}/advancements/youth/${encodeURIComponent(youthId)}/leadershipPositionHistory`;
  return (await httpClient.get<Body>(url, {}, { headers: { 'Content-Type': 'application/json' } })).body;
};
