import { digestReducerObject } from '../reducer-tables';
import type { TrainingState } from './types';

export const initialState: TrainingState = {};

export const trainingReducer = digestReducerObject<TrainingState>({}, initialState);
