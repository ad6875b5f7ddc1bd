/*
 * Builds a choice row around the radio circle.
 */
import { choiceItem } from './choice-item';
import { TvRadio } from './tv-radio';

export const TvRadioItem = choiceItem('TvRadioItem', 'radio', TvRadio);
