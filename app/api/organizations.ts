/*
 * Reads an organisation's profile and the people and groups in it, and saves changes to the
 * profile. Two helpers build the addresses for a profile and for the lists of a unit, and a third
 * reads them. Each function names the field or list that its answer has to hold, since these
 * differ from one call to the next.
 */
import { httpClient } from 'app/services/http-client';
import { bodyOf, esb, JSON_OPTIONS, segment } from './request';

const profileUrl = (guid: string): string => `${esb()}/organizations/v2/${segment(guid)}/profile`;
const unitUrl = (guid: string, list: string): string => `${esb()}/organizations/v2/units/${segment(guid)}/${list}`;

const read = <Body>(url: string, promised: 'list' | string[]): Promise<Body> => bodyOf(httpClient.get(url, {}, JSON_OPTIONS), promised);

export const requestProfile = <Body>(guid: string) => read<Body>(profileUrl(guid), ['name']);

/**
 * Returns httpClient's own result, not an unpacked body like the reads.
 */
export const sendProfile = (guid: string, fields: object) => httpClient.put(profileUrl(guid), fields, JSON_OPTIONS);

/**
 * A read that the service takes as a POST with an empty body, so it can't use the read helper.
 */
export const requestAdults = <Body>(guid: string): Promise<Body> =>
  bodyOf(httpClient.post(`${esb()}/organizations/v2/${segment(guid)}/adults`, {}, JSON_OPTIONS), ['members']);

export const requestParents = <Body>(guid: string) => read<Body>(unitUrl(guid, 'parents'), 'list');
export const requestSubUnits = <Body>(guid: string) => read<Body>(unitUrl(guid, 'subUnits'), 'list');
/** Youth with their dens or patrols; only packs and troops have this list. */
export const requestYouthsWithSubUnits = <Body>(guid: string) => read<Body>(unitUrl(guid, 'youths'), ['users']);
/**
 * This list comes from the advancements path and holds its people in members, while the one above
 * holds them in users.
 */
export const requestYouths = <Body>(guid: string) => read<Body>(`${esb()}/advancements/${segment(guid)}/youths`, ['members']);
