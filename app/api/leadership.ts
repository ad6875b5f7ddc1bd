import { httpClient } from 'app/services/http-client';
import { bodyOf, esb, JSON_OPTIONS, segment } from './request';

export const requestLeadershipHistory = <Body>(youthId: string, apiType: string): Promise<Body> =>
  bodyOf(httpClient.get(`${esb(apiType)}/advancements/youth/${segment(youthId)}/leadershipPositionHistory`, {}, JSON_OPTIONS));
