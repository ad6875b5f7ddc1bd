import { digestReducerObject } from '../reducer-tables';
import type { AdvancementsState } from './types';

export const initialState: AdvancementsState = {
  approvalSuccess: false,
  approvalError: null,
  unapprovalSuccess: false,
  unapprovalError: null,
};

export const advancementsReducer = digestReducerObject<AdvancementsState>({}, initialState);
