/*
 * Types the training actions: GET and LOAD of one list share a result field, and opening a link
 * yields an address.
 */
import type { NoFields, ReadActions } from '../read-actions';
import type { CompletedTraining, SgtTraining } from './types';

export interface TrainingActions
  extends
    ReadActions<'GET_COMPLETED_TRAINING' | 'LOAD_COMPLETED_TRAINING', NoFields, { completed: CompletedTraining[] }>,
    ReadActions<'GET_SGT_TRAINING' | 'LOAD_SGT_TRAINING', NoFields, { positions: SgtTraining[] }>,
    ReadActions<'OPEN_TRAINING_LINK', NoFields, { fullTrainingUrl: string }> {}
