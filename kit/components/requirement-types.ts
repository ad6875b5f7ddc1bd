export interface CommentPhoto {
  id: number;
  smallImage: string;
  largeImage: string;
  /** The picture is still being processed. */
  pending?: boolean;
}

export interface RequirementComment {
  id: number;
  /** Absent for a comment on the advancement as a whole. */
  requirementId?: number | string | null;
  author: string;
  authorImage?: string | null;
  date: string;
  message: string;
  userId: number;
  photos?: CommentPhoto[];
}

export interface Requirement {
  id: number;
  status?: string;
  listNumber?: string | null;
  /** HTML. */
  name?: string | null;
  requirements?: readonly unknown[] | null;
  leaderApprovedUserId?: unknown;
}

/**
 * A requirement with its depth, starting at 1. A card's group contains the top requirement, then its descendants in
 * depth-first order.
 */
export type RequirementPair<T extends Requirement = Requirement> = readonly [level: number, requirement: T];

/** A callback may return a promise. `false` or a rejection means that nothing was sent. */
export type Sending = unknown;

export interface CommentActions {
  onPostComment: (text: string, requirementId: number | null) => Sending;
  onPostPhoto: (photoAddress: string, text: string, requirementId: number | null) => Sending;
  onEditComment: (commentId: number, text: string) => Sending;
  onDeleteComment: (commentId: number) => Sending;
  onDeletePhoto: (commentId: number, photoId: number) => Sending;
}
