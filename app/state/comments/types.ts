export interface CommentPhoto {
  id: number;
  smallImage?: string;
  largeImage?: string;
  /** The picture has been announced but has not arrived yet. */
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

/** What tells the version of an advancement; awards have none, but each award on record has an id. */
export type CommentVersion = { versionId: number | string } | { userAwardId: number | string };
