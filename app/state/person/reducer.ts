import { digestReducerObject } from '../reducer-tables';
import type { PersonState } from './types';

export const initialState: PersonState = { positions: {} };

export const personReducer = digestReducerObject<PersonState>({}, initialState);
