import { choiceItem } from './choice-item-factory';
import { TvCheckbox } from './tv-checkbox';

export const TvCheckboxItem = choiceItem('TvCheckboxItem', 'checkbox', TvCheckbox);
