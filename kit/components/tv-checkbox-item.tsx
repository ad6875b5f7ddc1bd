/*
 * Builds the checkbox row by passing the box to `choiceItem`.
 */
import { choiceItem } from './choice-item';
import { TvCheckbox } from './tv-checkbox';

export const TvCheckboxItem = choiceItem('TvCheckboxItem', 'checkbox', TvCheckbox);
