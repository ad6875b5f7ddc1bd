import { serviceAddresses } from 'app/config/environments';
import { httpClient } from 'app/services/http-client';
import { bodyOf, esb, JSON_OPTIONS, segment } from './request';

type Id = string | number;

const applicationUrl = (userId: Id): string => `${esb()}/advancements/v2/youth/${segment(userId)}/zenithApplication`;

export const fetchZenithApplication = (userId: Id): Promise<object | null> =>
  bodyOf(httpClient.get(applicationUrl(userId), {}, JSON_OPTIONS));

/** Never queued: the whole record must not overwrite a newer one hours later. */
export const writeZenithApplication = async (userId: Id, record: object, method: 'create' | 'update'): Promise<void> => {
  const send = method === 'create' ? httpClient.post : httpClient.put;
  await send(applicationUrl(userId), record, JSON_OPTIONS);
};

/** Returns the address for uploading a file with these tags. */
export const requestUploadAddress = async (path: string, contentType: string, tags: object): Promise<string | null> => {
  const headers = { ...JSON_OPTIONS.headers, Origin: serviceAddresses().origin };
  const answer = httpClient.post(`${esb()}/advancements/${path}`, { contentType, tags }, { headers });
  const body = await bodyOf<{ preSignedUrl?: string } | null>(answer);
  return body?.preSignedUrl ?? null;
};

/** The address at which the report service returns a scout's application as a document. */
export const zenithReportUrl = (userId: Id): string =>
  `${serviceAddresses().reports}/advancements/webscript/output/mkreports.aspx` +
  `?Method=ExecuteScriptSet&ScriptSetCode=MKZenithScoutRankApplication&ScriptCode=ProcessPrintEditablePDF&UserID=${segment(userId)}`;
