/*
 * Types the actions that read one person's positions by guid.
 */
import type { ReadActions } from '../read-actions';
import type { PersonPosition } from './types';

export type PersonActions = ReadActions<'GET_PERSON_POSITIONS', { personGuid: string | null | undefined }, { positions: PersonPosition[] }>;
