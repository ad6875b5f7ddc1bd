import { httpClient } from 'app/services/http-client';
import { bodyOf, esb, JSON_OPTIONS, segment } from './request';

type Id = string | number;

const commentsUrl = (apiType: string, userId: Id): string =>
  `${esb(apiType)}/advancements/v2/users/${segment(userId)}/comments`;

const post = <Body>(url: string, body: object): Promise<Body> => bodyOf(httpClient.post(url, body, JSON_OPTIONS));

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
