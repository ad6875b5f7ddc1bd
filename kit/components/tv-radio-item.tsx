import { choiceItem } from './choice-item-factory';
import { TvRadio } from './tv-radio';

export const TvRadioItem = choiceItem('TvRadioItem', 'radio', TvRadio);
