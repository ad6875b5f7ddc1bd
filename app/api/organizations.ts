import { httpClient } from 'app/services/http-client';
import { bodyOf, esb, JSON_OPTIONS, segment } from './request';

const profileUrl = (guid: string, apiType: string): string => `${esb(apiType)}/organizations/v2/${segment(guid)}/profile`;
const unitUrl = (guid: string, apiType: string, list: string): string =>
  `${esb(apiType)}/organizations/v2/units/${segment(guid)}/${list}`;

const read = <Body>(url: string): Promise<Body> => bodyOf(httpClient.get(url, {}, JSON_OPTIONS));

export const requestProfile = <Body>(guid: string, apiType: string) => read<Body>(profileUrl(guid, apiType));

export const sendProfile = (guid: string, fields: object, apiType: string) =>
  httpClient.put(profileUrl(guid, apiType), fields, JSON_OPTIONS);

export const requestAdults = <Body>(guid: string, apiType: string): Promise<Body> =>
  bodyOf(httpClient.post(`${esb(apiType)}/organizations/v2/${segment(guid)}/adults`, {}, JSON_OPTIONS));

export const requestParents = <Body>(guid: string, apiType: string) => read<Body>(unitUrl(guid, apiType, 'parents'));
export const requestSubUnits = <Body>(guid: string, apiType: string) => read<Body>(unitUrl(guid, apiType, 'subUnits'));
/** Youth with their dens or patrols; only packs and troops have this list. */
export const requestYouthsWithSubUnits = <Body>(guid: string, apiType: string) => read<Body>(unitUrl(guid, apiType, 'youths'));
export const requestYouths = <Body>(guid: string, apiType: string) =>
  read<Body>(`${esb(apiType)}/advancements/${segment(guid)}/youths`);
