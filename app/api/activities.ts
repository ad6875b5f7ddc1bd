/*
 * Builds the requests for activities, their participants and the values recorded for them, and
 * hands each answer to bodyOf, so callers get a body instead of a whole response. Four small
 * helpers, one for each HTTP verb, add the service address and pass on what the body is expected
 * to hold. The exported functions only choose a path and a helper. Paths are split between a v2
 * form and an older form, so the path helper decides which version a call reaches.
 */
import { httpClient } from 'app/services/http-client';
import { bodyOf, esb, JSON_OPTIONS, segment } from './request';

type Id = string | number;

/**
 * esb() is asked on each request and not once at load, so the address follows the environment in
 * use at that moment.
 */
const toUrl = (path: string): string => `${esb()}${path}`;

const get = <Body>(path: string) => bodyOf<Body>(httpClient.get(toUrl(path)));
// These writes never wait in the offline queue: the next save needs the ids in each answer.
const post = <Body>(path: string, body: object, promised?: 'anything') =>
  bodyOf<Body>(httpClient.post(toUrl(path), body, JSON_OPTIONS), promised);
/**
 * Updates and removals pass 'anything' because their callers get no typed body to rely on.
 */
const put = (path: string, body: object) => bodyOf<unknown>(httpClient.put(toUrl(path), body, JSON_OPTIONS), 'anything');
const remove = (path: string) => bodyOf<unknown>(httpClient.remove(toUrl(path)), 'anything');

const activityPath = (id: Id): string => `/advancements/v2/activities/${segment(id)}`;
/** The service never moved these calls to its second version. */
const participantsPath = (id: Id): string => `/advancements/activities/${segment(id)}/registeredParticipants`;

export const requestSummary = <Body>(userId: Id) => get<Body>(`/advancements/v2/${segment(userId)}/userActivitySummary`);
export const requestActivity = <Body>(id: Id) => get<Body>(`/advancements/activities/${segment(id)}`);
/**
 * The filter travels in the body and the paging in the query: perPage 20 and page 2 end in
 * "?perPage=20&page=2".
 */
export const searchActivities = <Body>(fields: object, page: Id, perPage: Id) =>
  post<Body>(`/advancements/v2/activities?perPage=${perPage}&page=${page}`, fields);
export const searchCamps = <Body>(fields: object) => post<Body>('/organizations/camps/search', fields);

export const createActivity = <Body>(activity: object) => post<Body>('/advancements/v2/activities/add', activity);
export const changeActivity = (id: Id, fields: object) => put(activityPath(id), fields);
export const deleteActivity = (id: Id) => remove(activityPath(id));

/**
 * Adding goes to the v2 path, while changing participants or their values uses the older one.
 */
export const addParticipants = (id: Id, participants: readonly object[]) =>
  post<unknown>(`${activityPath(id)}/registeredParticipants/add`, participants, 'anything');
export const changeParticipants = (id: Id, participants: readonly object[]) => put(participantsPath(id), participants);
export const changeValue = (id: Id, valueId: Id, value: object) => put(`${participantsPath(id)}/${segment(valueId)}`, value);
export const deleteValue = (id: Id, valueId: Id) => remove(`${participantsPath(id)}/${segment(valueId)}`);
