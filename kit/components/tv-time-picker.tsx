/*
 * Makes a time field from the general date and time picker by presetting its mode, icon,
 * formatter, parser and mask.
 */
import { formatTime, parseTime, timeMask } from '../utils/dates';
import { generateWithProps } from '../utils/generate-with-props';
import { TvDateTimePicker } from './tv-date-time-picker';

export const TvTimePicker = generateWithProps(
  TvDateTimePicker,
  {
    mode: 'time' as const,
    icon: 'schedule',
    formatter: formatTime,
    parser: parseTime,
    mask: timeMask.handler,
    placeholder: timeMask.placeholder,
  },
  'TvTimePicker',
);
