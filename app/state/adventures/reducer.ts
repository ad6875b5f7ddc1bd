/*
 * Combines the shared handlers for lists, requirements and saves, each bound to 'adventure', into
 * one reducer that starts from the shared empty slice.
 */
import { listHandlers, requirementHandlers, saveHandlers } from '../advancements/handlers';
import { emptySlice } from '../advancements/list-state';
import { digestReducerObject } from '../reducer-tables';
import type { AdventuresState } from './types';

export const initialState: AdventuresState = emptySlice;

export const adventuresReducer = digestReducerObject<AdventuresState>(
  { ...listHandlers('adventure'), ...requirementHandlers('adventure'), ...saveHandlers('adventure') },
  initialState,
);
