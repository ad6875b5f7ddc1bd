/*
 * Covers requests about people: profile, roles, scouts, positions, trainings, pictures, connecting
 * a parent to a scout, and the wallet pass. Most calls build an address, send it with the common
 * JSON options and let bodyOf unpack the expected shape. Some are wrapped so that a failure
 * carries a code specific to that action. The calls differ in whether they expect a user id or a
 * person GUID, and the two must not be swapped.
 */
import { httpClient, isApiError } from 'app/services/http-client';
import { isUnauthorized, withApiErrorCode, withErrorCode } from 'app/services/http-errors';
import { authorized } from 'app/services/http-session';
import { bodyOf, core, esb, JSON_OPTIONS, segment } from './request';

/**
 * Shared by the profile read and the token check, so the token is tried on the same resource that
 * the application reads.
 */
const profileUrl = (userId: string): string => `${esb()}/persons/v2/${segment(userId)}/personprofile`;

export const requestProfile = <Body>(userId: string): Promise<Body> =>
  bodyOf(httpClient.get(profileUrl(userId), {}, JSON_OPTIONS), ['profile']);

/** False only if the service refuses the token. Without an answer, the session goes on. */
export const takesToken = (userId: string, token: string): Promise<boolean> =>
  httpClient.get(profileUrl(userId), {}, { headers: authorized(JSON_OPTIONS.headers, token) }, false).then(
    () => true,
    (error: unknown) => !isApiError(error) || !isUnauthorized(error.response),
  );

/** Without `token`, the request uses the newest token after the session check. */
export const requestRoleTypes = <Body>(personGuid: string, token?: string): Promise<Body> =>
  bodyOf(
    httpClient.get(
      `${esb()}/persons/${segment(personGuid)}/roleTypes`,
      { includeMarklogRoles: true, includeParentRoles: true },
      {
        headers: {
          Accept: 'application/json',
          ...JSON_OPTIONS.headers,
          ...(token ? { Authorization: `Bearer ${token}` } : {}),
        },
      },
    ),
    'list',
  );

/**
 * Takes the user id, whereas positions and role types below the same persons path take the person
 * GUID.
 */
export const requestMyScouts = <Body>(userId: string): Promise<Body> =>
  bodyOf(httpClient.get(`${esb()}/persons/${segment(userId)}/myScout`, {}, JSON_OPTIONS), 'list');

export const requestPositions = <Body>(personGuid: string): Promise<Body> =>
  bodyOf(httpClient.get(`${esb()}/persons/${segment(personGuid)}/positions`, {}, JSON_OPTIONS), 'list');

/**
 * Only asks for an address to upload to; the picture itself is not sent here. The content type is
 * announced in advance.
 */
export const requestPictureAddress = (userId: string, contentType: string) =>
  bodyOf<{ preSignedUrl: string }>(
    httpClient.post(`${esb()}/advancements/${segment(userId)}/pictureUpload`, { contentType }, JSON_OPTIONS),
    ['preSignedUrl'],
  );

export interface YouthSearch {
  firstName: string;
  lastName: string;
  memberId: number;
  dateOfBirth: string;
}

/**
 * The types allow exactly one scout per request and only the value 1 for the relationship. The
 * scout's entry repeats the search fields and adds the userId.
 */
export interface ConnectRequest {
  adultUserId: number;
  relationshipToScoutId: 1;
  scouts: [YouthSearch & { userId: number }];
}

/**
 * Searches by name, member id and date of birth together, all of which are required. The answer is
 * a list, so callers have to handle no match as well as several.
 */
export const findScout = <Found>(search: YouthSearch): Promise<Found[]> =>
  withErrorCode(
    'findScoutApiError',
    () => bodyOf<Found[]>(httpClient.post(`${esb()}/persons/trvYouthSearch`, search, JSON_OPTIONS), 'list'),
    'error',
  );

/**
 * Any body is accepted, so callers learn of success only from the promise resolving.
 */
export const createParentConnection = (request: ConnectRequest): Promise<unknown> =>
  withErrorCode(
    'parentConnectApiError',
    () => bodyOf(httpClient.post(`${esb()}/advancements/connectToScout`, request, JSON_OPTIONS), 'anything'),
    'error',
  );

/** The texts on the card in the device's wallet. */
export interface PassRequest {
  memberId: number;
  name: string;
  location: string;
  position?: string;
}

/** Resolves with the address of the pass. */
export const getPassbookUrl = (request: PassRequest): Promise<string> =>
  withErrorCode('getPassbookUrlFailed', async () => {
    // The same address serves twice: the POST creates the pass, and with the returned id in its
    // query it becomes the result. An id of 42 gives an address ending in
    // "/passbook?passbookId=42".
    const url = `${core()}/passbook`;
    const { passbookId } = await bodyOf<{ passbookId: string }>(httpClient.post(url, request), ['passbookId']);
    return `${url}?passbookId=${passbookId}`;
  });

/**
 * The details go to the advancements path, not to the address from which the profile is read.
 */
export const updateUserProfile = <Body>(userId: string | number, details: object): Promise<Body> =>
  withApiErrorCode('update_profile', () =>
    bodyOf<Body>(httpClient.put(`${esb()}/advancements/users/${segment(userId)}`, details, JSON_OPTIONS), 'anything'),
  );

/** A read, although the service expects a POST. This body and the next one are null for an adult without trainings. */
export const requestCompletedTraining = <Body>(personGuid: string): Promise<Body> =>
  bodyOf(httpClient.post(`${esb()}/persons/${segment(personGuid)}/trainings`, {}, JSON_OPTIONS), 'anything');

/**
 * Unlike the call above, this is a GET and goes to the v2 path.
 */
export const requestSgtTraining = <Body>(personGuid: string): Promise<Body> =>
  bodyOf(httpClient.get(`${esb()}/persons/v2/${segment(personGuid)}/trainings/sgt`), 'anything');
