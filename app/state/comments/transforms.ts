/*
 * Translates comments between the service's field names and those of the state. toComment maps a
 * received record, and toCommentBody builds the body for a new comment, with the name for its type
 * of advancement looked up in the kinds table.
 */
import type { AdvancementType } from '../advancements/types';
import { kinds } from '../advancements/kinds';
import type { AdvancementComment, CommentPhoto } from './types';

type Id = string | number;

export interface CommentRecord {
  id: number;
  userId: Id;
  firstName?: string | null;
  middleName?: string | null;
  lastName?: string | null;
  pictureURL?: string;
  dateCreated?: string;
  comments: string;
  advancementRequirementId?: number;
  photos?: CommentPhoto[];
}

/**
 * Empty name parts are dropped before joining, so "Ann", null and "Lee" give "Ann Lee" with one
 * space. Without names the author is an empty string.
 */
export const toComment = (record: CommentRecord): AdvancementComment => ({
  author: [record.firstName, record.middleName, record.lastName].filter(Boolean).join(' '),
  authorImage: record.pictureURL,
  date: record.dateCreated,
  id: record.id,
  message: record.comments,
  userId: record.userId,
  photos: record.photos,
  requirementId: record.advancementRequirementId,
});

export interface NewComment {
  advancementType: AdvancementType;
  versionId: Id;
  requirementId: Id | null | undefined;
  advancementId: Id;
  text: string;
  subject: string;
  scoutId: Id;
  fileContentType?: string;
}

export const toCommentBody = (comment: NewComment): object => {
  const { advancementId, advancementType, fileContentType, requirementId, scoutId, subject, text, versionId } = comment;
  // Optional fields are spread in under a condition, so an inapplicable key is absent rather than
  // undefined. The explicit null checks keep a requirement id of 0.
  return {
    advancementId,
    advancementType: kinds[advancementType].comments,
    body: text,
    ...(fileContentType && { fileContentType }),
    scoutUserId: scoutId,
    subject,
    versionId,
    ...(requirementId !== null && requirementId !== undefined && { requirementId: Number(requirementId) }),
    ...(advancementType === 'award' && { userAwardId: Number(versionId) }),
  };
};
