/*
 * Presets the date and time picker for dates. Mask, placeholder and maximum length come from the
 * same `dateMask`, so they can't drift apart.
 */
import { dateMask, formatDate, parseDate } from '../utils/dates';
import { generateWithProps } from '../utils/generate-with-props';
import { TvDateTimePicker } from './tv-date-time-picker';

export const TvDatePicker = generateWithProps(
  TvDateTimePicker,
  {
    mode: 'date' as const,
    icon: 'date-range',
    formatter: formatDate,
    parser: parseDate,
    mask: dateMask.handler,
    placeholder: dateMask.placeholder,
    maxLength: dateMask.placeholder.length,
  },
  'TvDatePicker',
);
