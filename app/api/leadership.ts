/*
 * Reads a youth's history of leadership positions and expects a list as the answer.
 */
import { httpClient } from 'app/services/http-client';
import { bodyOf, esb, JSON_OPTIONS, segment } from './request';

export const requestLeadershipHistory = <Body>(youthId: string): Promise<Body> =>
  bodyOf(httpClient.get(`${esb()}/advancements/youth/${segment(youthId)}/leadershipPositionHistory`, {}, JSON_OPTIONS), 'list');
