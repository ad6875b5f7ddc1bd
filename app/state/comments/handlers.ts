/*
 * Tracks the reading and changing of comments in the advancements slice. Reads and changes have
 * separate loading and error fields, so neither overwrites the state of the other. Only a
 * successful read changes the stored comments; after an addition or a deleted photo they stay as
 * they are until the next read.
 */
import type { AdvancementsState } from '../advancements/types';
import type { HandlerTable } from '../reducer-tables';
import type { ErrorFields } from '../read-actions';
import * as types from './actions';

/**
 * Adding a comment, adding one with a photo and deleting a photo share this flag, so the first of
 * them to end clears it.
 */
const startAdding = (state: AdvancementsState): AdvancementsState => ({ ...state, addCommentsLoading: true, addCommentsError: null });
const endAdding = (state: AdvancementsState): AdvancementsState => ({ ...state, addCommentsLoading: false });
const failAdding = (state: AdvancementsState, { error }: ErrorFields): AdvancementsState => ({
  ...state,
  addCommentsLoading: false,
  addCommentsError: error,
});

/** Handles the comments in the advancements slice. */
export const commentHandlers: HandlerTable<AdvancementsState> = {
  [types.GET_ADVANCEMENTS_COMMENTS]: (state) => ({ ...state, commentsLoading: true, commentsError: null }),
  [types.GET_ADVANCEMENTS_COMMENTS_SUCCESS]: (state, { userId, advancementType, id, comments }) => {
    // Undefined before the scout's first read. Spreading undefined adds nothing, so missing levels
    // are created on the way, and the lists of other ids and types survive.
    const ofScout = state.comments[userId];
    return {
      ...state,
      commentsLoading: false,
      comments: {
        ...state.comments,
        [userId]: { ...ofScout, [advancementType]: { ...ofScout?.[advancementType], [id]: comments } },
      },
    };
  },
  [types.GET_ADVANCEMENTS_COMMENTS_FAILURE]: (state, { error }) => ({
    ...state,
    commentsLoading: false,
    commentsError: error,
  }),
  [types.ADD_ADVANCEMENTS_COMMENT]: startAdding,
  [types.ADD_ADVANCEMENTS_COMMENT_SUCCESS]: endAdding,
  [types.ADD_ADVANCEMENTS_COMMENT_FAILURE]: failAdding,
  [types.ADD_ADVANCEMENTS_COMMENT_FILE]: startAdding,
  [types.ADD_ADVANCEMENTS_COMMENT_FILE_SUCCESS]: endAdding,
  [types.ADD_ADVANCEMENTS_COMMENT_FILE_FAILURE]: failAdding,
  [types.DELETE_ADVANCEMENTS_COMMENT_FILE]: startAdding,
  [types.DELETE_ADVANCEMENTS_COMMENT_FILE_SUCCESS]: endAdding,
  [types.DELETE_ADVANCEMENTS_COMMENT_FILE_FAILURE]: failAdding,
};
