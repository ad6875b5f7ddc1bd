import * as api from 'app/api/comments';
import type { ApiError } from 'app/services/http-client';
import { redrawPhoto, uploadFileToS3, type LocalFile } from 'app/services/upload-file';
import { readAfterSaves, saving } from '../offline/fresh-reads';
import { canFetch, runRead } from '../read-guard';
import { kinds } from '../advancements/kinds';
import type { AdvancementType } from '../advancements/types';
import type { AppAction, AppThunk } from '../types';
import * as types from './actions';
import type { CommentActions } from './actions';
import { toComment, toCommentBody, type CommentRecord } from './transforms';
import type { CommentVersion } from './types';

type Id = string | number;

/** Shared by the saves and reads of comments: see `readAfterSaves`. */
const SAVES = 'comments';

/**
 * The upload address of each comment that the service has received without its photo. The next attempt only sends the photo
 * there, so that the comment isn't added twice. Changing or deleting any comment forgets all addresses, because it may be one
 * of these comments. Nothing is stored: the form with the photo is lost when the page closes, too.
 */
const openUploads = new Map<string, string>();

/** True if the address has expired. After a fault of the network or the service, it may still work. */
const isAddressRefused = (error: unknown): boolean => {
  const status = (error as { apiError?: { status?: number } }).apiError?.status ?? 0;
  return status >= 400 && status < 500;
};

/** Returns the service's own error, whose text the screens show. A failure of the photo has its own error. */
const toError = (error: unknown): unknown => {
  const { message = '', response } = error as Partial<ApiError> & { message?: string };
  return response?.body ?? (['getPreSignedUrlFailed', 'photoUnreadable'].includes(message) ? error : { message: 'unknown error' });
};

interface Family<Request extends keyof CommentActions> {
  request: Request;
  success: keyof CommentActions;
  failure: keyof CommentActions;
  /** Without it, the request is sent even without a connection. */
  canceled?: keyof CommentActions;
}

/** Sends a change and dispatches its actions. Rejects on failure only if `rejects` is set. */
const change =
  <Request extends keyof CommentActions>(
    family: Family<Request>,
    fields: CommentActions[Request],
    send: () => Promise<void>,
    rejects: boolean,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (family.canceled && !canFetch(getState())) {
      dispatch({ type: family.canceled, ...fields, error: { message: 'addCanceled' } } as AppAction);
      return;
    }
    dispatch({ type: family.request, ...fields } as AppAction);
    try {
      await saving(SAVES, send);
      dispatch({ type: family.success, ...fields } as AppAction);
    } catch (failure) {
      const error = toError(failure);
      dispatch({ type: family.failure, ...fields, error } as AppAction);
      if (rejects) throw error;
    }
  };

export const getAdvancementsComments = (
  scoutId: Id,
  advancementType: AdvancementType,
  advancementId: Id,
  version: CommentVersion,
): AppThunk<Promise<void>> =>
  runRead({ type: types.GET_ADVANCEMENTS_COMMENTS, ids: { userId: scoutId } }, async () => {
    const query = { advancementType: kinds[advancementType].comments, advancementId, ...version };
    try {
      const records = await readAfterSaves(SAVES, () => api.requestComments<CommentRecord[]>(scoutId, query));
      return { advancementType, id: advancementId, comments: records.map(toComment) };
    } catch (error) {
      throw toError(error);
    }
  });

type CommentArguments = [
  authorId: Id,
  advancementType: AdvancementType,
  versionId: Id,
  requirementId: Id | null | undefined,
  advancementId: Id,
  text: string,
  subject: string,
  scoutId: Id,
];

export const addAdvancementsComment = (
  ...[authorId, advancementType, versionId, requirementId, advancementId, text, subject, scoutId]: CommentArguments
): AppThunk<Promise<void>> =>
  change(
    {
      request: types.ADD_ADVANCEMENTS_COMMENT,
      success: types.ADD_ADVANCEMENTS_COMMENT_SUCCESS,
      failure: types.ADD_ADVANCEMENTS_COMMENT_FAILURE,
      canceled: types.ADD_ADVANCEMENTS_COMMENT_CANCELED,
    },
    { userId: authorId },
    async () => {
      const comment = { advancementType, versionId, requirementId, advancementId, text, subject, scoutId };
      await api.addComment(authorId, toCommentBody(comment));
    },
    true,
  );

/** The photo only counts as added once its upload is complete. */
export const addAdvancementsCommentFile = (
  ...[authorId, advancementType, versionId, requirementId, advancementId, text, subject, scoutId, file]: [
    ...CommentArguments,
    file: string | LocalFile,
  ]
): AppThunk<Promise<void>> =>
  change(
    {
      request: types.ADD_ADVANCEMENTS_COMMENT_FILE,
      success: types.ADD_ADVANCEMENTS_COMMENT_FILE_SUCCESS,
      failure: types.ADD_ADVANCEMENTS_COMMENT_FILE_FAILURE,
    },
    { advancementType, advancementId },
    async () => {
      const photo = await redrawPhoto(file);
      const comment = { advancementType, versionId, requirementId, advancementId, text, subject, scoutId, fileContentType: photo.mimeType };
      const body = toCommentBody(comment);
      const upload = JSON.stringify([authorId, body, file]);
      try {
        const address = openUploads.get(upload) ?? (await api.addCommentFile(authorId, body)).preSignedUrl;
        openUploads.set(upload, address);
        await uploadFileToS3(photo, null, address);
        openUploads.delete(upload);
      } catch (error) {
        if (isAddressRefused(error)) openUploads.delete(upload);
        throw error;
      } finally {
        // Browsers would keep the new file until the page closes.
        URL.revokeObjectURL(photo.uri);
      }
    },
    true,
  );

export const updateAdvancementsComment = (
  commentId: Id,
  authorId: Id,
  versionId: Id,
  text: string,
  subject: string,
): AppThunk<Promise<void>> =>
  change(
    {
      request: types.UPDATE_ADVANCEMENTS_COMMENT,
      success: types.UPDATE_ADVANCEMENTS_COMMENT_SUCCESS,
      failure: types.UPDATE_ADVANCEMENTS_COMMENT_FAILURE,
      canceled: types.UPDATE_ADVANCEMENTS_COMMENT_CANCELED,
    },
    { commentId },
    async () => {
      openUploads.clear();
      await api.updateComment(authorId, commentId, { comments: text, subject, versionId });
    },
    true,
  );

export const deleteAdvancementsComment = (commentId: Id, authorId: Id): AppThunk<Promise<void>> =>
  change(
    {
      request: types.DELETE_ADVANCEMENTS_COMMENT,
      success: types.DELETE_ADVANCEMENTS_COMMENT_SUCCESS,
      failure: types.DELETE_ADVANCEMENTS_COMMENT_FAILURE,
      canceled: types.DELETE_ADVANCEMENTS_COMMENT_CANCELED,
    },
    { userId: authorId },
    async () => {
      openUploads.clear();
      await api.deleteComment(authorId, commentId);
    },
    false,
  );

export const deleteAdvancementsFile = (commentId: Id, fileId: Id, authorId: Id): AppThunk<Promise<void>> =>
  change(
    {
      request: types.DELETE_ADVANCEMENTS_COMMENT_FILE,
      success: types.DELETE_ADVANCEMENTS_COMMENT_FILE_SUCCESS,
      failure: types.DELETE_ADVANCEMENTS_COMMENT_FILE_FAILURE,
    },
    { commentId, fileId },
    async () => {
      openUploads.clear();
      await api.deleteCommentPhoto(authorId, commentId, fileId);
    },
    false,
  );
