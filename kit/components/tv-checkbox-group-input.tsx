/*
 * Makes a form field of checkbox rows whose value is a list.
 */
import { choiceGroupInput } from './choice-group-input';
import { TvCheckboxItem } from './tv-checkbox-item';

export const TvCheckboxGroupInput = choiceGroupInput<readonly unknown[]>('TvCheckboxGroupInput', {
  Row: TvCheckboxItem,
  multiple: true,
  needsErrorFlag: false,
});
