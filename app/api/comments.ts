/*
 * Reads and writes the comments on advancements together with their photos. Every address starts
 * from the comments of one user: the scout when reading, the author when writing. Posts are
 * unpacked by bodyOf, while updates and removals return httpClient's own result. Nothing here asks
 * for the offline queue.
 */
import { httpClient } from 'app/services/http-client';
import { bodyOf, esb, JSON_OPTIONS, segment } from './request';

type Id = string | number;

const commentsUrl = (userId: Id): string => `${esb()}/advancements/v2/users/${segment(userId)}/comments`;

const post = <Body>(url: string, body: object, promised: 'list' | 'anything' | string[]): Promise<Body> =>
  bodyOf(httpClient.post(url, body, JSON_OPTIONS), promised);

/**
 * A read in spite of the POST: the query is the request body, and the answer has to be a list.
 */
export const requestComments = <Body>(scoutId: Id, query: object): Promise<Body> => post(commentsUrl(scoutId), query, 'list');

export const addComment = (authorId: Id, comment: object): Promise<unknown> => post(`${commentsUrl(authorId)}/add`, comment, 'anything');

/** Announces a photo. The answer contains the address for uploading its content. */
export const addCommentFile = (authorId: Id, comment: object): Promise<{ preSignedUrl: string }> =>
  post(`${commentsUrl(authorId)}/addFile`, comment, ['preSignedUrl']);

/**
 * The comment id is put into the path as it is, while the author's id goes through segment.
 */
export const updateComment = (authorId: Id, commentId: Id, comment: object): Promise<unknown> =>
  httpClient.put(`${commentsUrl(authorId)}/${commentId}`, comment, JSON_OPTIONS);

export const deleteComment = (authorId: Id, commentId: Id): Promise<unknown> =>
  httpClient.remove(`${commentsUrl(authorId)}/${commentId}`, JSON_OPTIONS);

/**
 * Removes one photo and addresses it below its comment, so both ids are needed.
 */
export const deleteCommentPhoto = (authorId: Id, commentId: Id, photoId: Id): Promise<unknown> =>
  httpClient.remove(`${commentsUrl(authorId)}/${commentId}/photos/${photoId}`, JSON_OPTIONS);
