import { API_URLS, type ApiType } from 'app/config/environments';
import { httpClient } from 'app/services/http-client';
import { bodyOf, esb, JSON_OPTIONS, segment } from './request';

type Id = string | number;

const applicationUrl = (apiType: string, userId: Id): string =>
  `${esb(apiType)}/advancements/v2/youth/${segment(userId)}/zenithApplication`;

export const fetchZenithApplication = (userId: Id, apiType: string): Promise<object | null> =>
  bodyOf(httpClient.get(applicationUrl(apiType, userId), {}, JSON_OPTIONS));

/** Sent at once or not at all: the whole record must never overwrite a newer one hours later. */
export const writeZenithApplication = async (
  userId: Id,
  apiType: string,
  record: object,
  method: 'create' | 'update',
): Promise<void> => {
  const send = method === 'create' ? httpClient.post : httpClient.put;
  await send(applicationUrl(apiType, userId), record, JSON_OPTIONS);
};

/** The address to which a file with these tags may be sent. */
export const requestUploadAddress = async (path: string, contentType: string, tags: object, apiType: string): Promise<string | null> => {
  const headers = { ...JSON_OPTIONS.headers, Origin: API_URLS[apiType as ApiType].origin };
  const answer = httpClient.post(`${esb(apiType)}/advancements/${path}`, { contentType, tags }, { headers });
  const body = await bodyOf<{ preSignedUrl?: string } | null>(answer);
  return body?.preSignedUrl ?? null;
};

/** Where the report service writes a scout's application as a document. */
export const zenithReportUrl = (userId: Id, apiType: string): string =>
  `${API_URLS[apiType as ApiType].reports}/advancements/webscript/output/mkreports.aspx` +
  `?Method=ExecuteScriptSet&ScriptSetCode=MKZenithScoutRankApplication&ScriptCode=ProcessPrintEditablePDF&UserID=${segment(userId)}`;
