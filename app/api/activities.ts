import { httpClient } from 'app/services/http-client';
import { bodyOf, esb, JSON_OPTIONS, segment } from './request';

type Id = string | number;

const toUrl = (path: string): string => `${esb()}${path}`;

const get = <Body>(path: string) => bodyOf<Body>(httpClient.get(toUrl(path)));
// Nothing here waits in the offline queue: every answer carries ids that the next save needs.
const post = <Body>(path: string, body: object) => bodyOf<Body>(httpClient.post(toUrl(path), body, JSON_OPTIONS));
const put = <Body>(path: string, body: object) => bodyOf<Body>(httpClient.put(toUrl(path), body, JSON_OPTIONS));
const remove = <Body>(path: string) => bodyOf<Body>(httpClient.remove(toUrl(path)));

const activityPath = (id: Id): string => `/advancements/v2/activities/${segment(id)}`;
/** These calls were never moved to the second version. */
const participantsPath = (id: Id): string => `/advancements/activities/${segment(id)}/registeredParticipants`;

export const requestSummary = <Body>(userId: Id) => get<Body>(`/advancements/v2/${segment(userId)}/userActivitySummary`);
export const requestActivity = <Body>(id: Id) => get<Body>(`/advancements/activities/${segment(id)}`);
export const searchActivities = <Body>(fields: object, page: Id, perPage: Id) =>
  post<Body>(`/advancements/v2/activities?perPage=${perPage}&page=${page}`, fields);
export const searchCamps = <Body>(fields: object) => post<Body>('/organizations/camps/search', fields);

export const createActivity = <Body>(activity: object) => post<Body>('/advancements/v2/activities/add', activity);
export const changeActivity = <Body>(id: Id, fields: object) => put<Body>(activityPath(id), fields);
export const deleteActivity = <Body>(id: Id) => remove<Body>(activityPath(id));

export const addParticipants = <Body>(id: Id, participants: readonly object[]) =>
  post<Body>(`${activityPath(id)}/registeredParticipants/add`, participants);
export const changeParticipants = <Body>(id: Id, participants: readonly object[]) => put<Body>(participantsPath(id), participants);
export const changeValue = <Body>(id: Id, valueId: Id, value: object) => put<Body>(`${participantsPath(id)}/${segment(valueId)}`, value);
export const deleteValue = <Body>(id: Id, valueId: Id) => remove<Body>(`${participantsPath(id)}/${segment(valueId)}`);
