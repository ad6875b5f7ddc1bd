import { httpClient } from 'app/services/http-client';
import { esb, JSON_OPTIONS } from './request';

const advancementsUrl = (apiType: string): string => `${esb(apiType)}/advancements`;

export const requestApproval = (key: string, body: readonly object[], apiType: string): Promise<unknown> =>
  httpClient.post(`${advancementsUrl(apiType)}/youth/${key}`, body, JSON_OPTIONS);

export const requestUnapproval = (body: readonly object[], apiType: string): Promise<unknown> =>
  httpClient.post(`${advancementsUrl(apiType)}/unapprove`, body, JSON_OPTIONS);
