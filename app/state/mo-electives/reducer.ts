import { listHandlers, requirementHandlers, saveHandlers } from '../advancements/handlers';
import { emptySlice, type AdvancementListState } from '../advancements/list-state';
import { digestReducerObject } from '../reducer-tables';
import type { MoElectivesState } from './types';

export const initialState: MoElectivesState = emptySlice;

export const moElectivesReducer = digestReducerObject<MoElectivesState>(
  {
    ...listHandlers<AdvancementListState, MoElectivesState>('elective'),
    ...requirementHandlers<MoElectivesState>('elective'),
    ...saveHandlers<MoElectivesState>('elective'),
  },
  initialState,
);
