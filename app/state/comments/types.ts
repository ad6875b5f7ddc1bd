export interface CommentPhoto {
  id: number;
  smallImage?: string;
  largeImage?: string;
  /** The service expects the picture, but hasn't received it yet. */
  pending?: boolean;
}

export interface AdvancementComment {
  author: string;
  authorImage?: string;
  date?: string;
  id: number;
  message: string;
  userId: number | string;
  photos?: CommentPhoto[];
  /** Absent for a comment on the whole advancement. */
  requirementId?: number;
}

/** Scout id, type of advancement, advancement id. */
export type CommentsByScout = Record<string, Record<string, Record<string, AdvancementComment[]>>>;

/** Identifies the version of an advancement. Awards have no versions, but each recorded award has an id. */
export type CommentVersion = { versionId: number | string } | { userAwardId: number | string };
