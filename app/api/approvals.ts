import { API_URLS, type ApiType } from 'app/config/environments';
import { httpClient } from 'app/services/http-client';

const JSON_OPTIONS = { headers: { 'Content-Type': 'application/json' } };

const advancementsUrl = (apiType: string): string => `${API_URLS[apiType as ApiType].esb}/advancements`;

export const requestApproval = (key: string, body: readonly object[], apiType: string): Promise<unknown> =>
  httpClient.post(`${advancementsUrl(apiType)}/youth/${key}`, body, JSON_OPTIONS);

export const requestUnapproval = (body: readonly object[], apiType: string): Promise<unknown> =>
  httpClient.post(`${advancementsUrl(apiType)}/unapprove`, body, JSON_OPTIONS);
