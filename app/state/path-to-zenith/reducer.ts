import { digestReducerObject } from '../reducer-tables';
import type { PathToZenithState } from './types';

export const initialState: PathToZenithState = {};

export const pathToZenithReducer = digestReducerObject<PathToZenithState>({}, initialState);
