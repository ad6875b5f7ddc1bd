import { API_URLS, type ApiType } from 'app/config/environments';
import { httpClient, type ParsedAnswer } from 'app/services/http-client';

type Id = string | number;

const JSON_OPTIONS = { headers: { 'Content-Type': 'application/json' } };

const commentsUrl = (apiType: string, userId: Id): string =>
  `${API_URLS[apiType as ApiType].esb}/advancements/v2/users/${encodeURIComponent(userId)}/comments`;

const post = async <Body>(url: string, body: object): Promise<Body> =>
  ((await httpClient.post<Body>(url, body, JSON_OPTIONS)) as ParsedAnswer<Body>).body;

export const requestComments = <Body>(scoutId: Id, query: object, apiType: string): Promise<Body> =>
  post(commentsUrl(apiType, scoutId), query);

export const addComment = (authorId: Id, comment: object, apiType: string): Promise<unknown> =>
  post(`${commentsUrl(apiType, authorId)}/add`, comment);

/** Announces the photo; its bytes go to the address in the answer. */
export const addCommentFile = (authorId: Id, comment: object, apiType: string): Promise<{ preSignedUrl: string }> =>
  post(`${commentsUrl(apiType, authorId)}/addFile`, comment);

export const updateComment = (authorId: Id, commentId: Id, comment: object, apiType: string): Promise<unknown> =>
  httpClient.put(`${commentsUrl(apiType, authorId)}/${commentId}`, comment, JSON_OPTIONS);

export const deleteComment = (authorId: Id, commentId: Id, apiType: string): Promise<unknown> =>
  httpClient.remove(`${commentsUrl(apiType, authorId)}/${commentId}`, JSON_OPTIONS);

export const deleteCommentPhoto = (authorId: Id, commentId: Id, photoId: Id, apiType: string): Promise<unknown> =>
  httpClient.remove(`${commentsUrl(apiType, authorId)}/${commentId}/photos/${photoId}`, JSON_OPTIONS);
