/*
 * Builds a single-choice group input with a radio row per choice.
 */
import { choiceGroupInput } from './choice-group-input';
import { TvRadioItem } from './tv-radio-item';

export const TvRadioGroupInput = choiceGroupInput<unknown>('TvRadioGroupInput', {
  Row: TvRadioItem,
  multiple: false,
  needsErrorFlag: true,
});
