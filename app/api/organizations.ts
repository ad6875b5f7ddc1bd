import { API_URLS, type ApiType } from 'app/config/environments';
import { httpClient, type ParsedAnswer } from 'app/services/http-client';

const OPTIONS = { headers: { 'Content-Type': 'application/json' } };
const esb = (apiType: string): string => API_URLS[apiType as ApiType].esb;
const profileUrl = (guid: string, apiType: string): string => `${esb(apiType)}/organizations/v2/${encodeURIComponent(guid)}/profile`;
const unitUrl = (guid: string, apiType: string, list: string): string =>
  `${esb(apiType)}/organizations/v2/units/${encodeURIComponent(guid)}/${list}`;

const read = async <Body>(url: string): Promise<Body> => (await httpClient.get<Body>(url, {}, OPTIONS)).body;

export const requestProfile = <Body>(guid: string, apiType: string) => read<Body>(profileUrl(guid, apiType));

export const sendProfile = (guid: string, fields: object, apiType: string) =>
  httpClient.put(profileUrl(guid, apiType), fields, OPTIONS);

export const requestAdults = async <Body>(guid: string, apiType: string): Promise<Body> => {
  const url = `${esb(apiType)}/organizations/v2/${encodeURIComponent(guid)}/adults`;
  // Never kept for later, so there is always an answer.
  return ((await httpClient.post<Body>(url, {}, OPTIONS)) as ParsedAnswer<Body>).body;
};

export const requestParents = <Body>(guid: string, apiType: string) => read<Body>(unitUrl(guid, apiType, 'parents'));
export const requestSubUnits = <Body>(guid: string, apiType: string) => read<Body>(unitUrl(guid, apiType, 'subUnits'));
/** Youth with their dens or patrols; only packs and troops have this list. */
export const requestYouthsWithSubUnits = <Body>(guid: string, apiType: string) => read<Body>(unitUrl(guid, apiType, 'youths'));
export const requestYouths = <Body>(guid: string, apiType: string) =>
  read<Body>(`${esb(apiType)}/advancements/${encodeURIComponent(guid)}/youths`);
