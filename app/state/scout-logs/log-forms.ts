/*
 * Describes the entry form of each kind of log: its fields in display order, their limits, and the
 * values with which a new entry starts. The specs and the initial values are linked only by field
 * names, so a name changed in one place must also change in the other.
 */
import { newDateStringUTC, newDayEndOfDay } from 'app/utils/dates';
import type { LogType } from './types';

interface FieldSpec {
  name: string;
  min?: number;
  decimalPlaces?: number;
}

export interface PickerSpec extends FieldSpec {
  type: 'numberPicker';
  unit: string;
  decimalPlaces: number;
  min: number;
  incrementValue?: number;
  /** Shown while the entry has no amount. */
  value?: number;
}

export interface FormFieldSpec extends FieldSpec {
  type: 'formField';
  subType: 'text' | 'date' | 'number' | 'multiline' | 'link';
  required?: boolean;
  maxDate?: Date;
}

export type LogFieldSpec = PickerSpec | FormFieldSpec;

const location: FormFieldSpec = { type: 'formField', subType: 'text', name: 'location', required: true };
const comments: FormFieldSpec = { type: 'formField', subType: 'multiline', name: 'comments' };

const days: PickerSpec = { type: 'numberPicker', name: 'days', unit: 'days', decimalPlaces: 0, min: 0 };
/**
 * `as const` keeps `type` a literal, which the spreads below need to fit `PickerSpec`. The minimum
 * excludes 0, with which new hiking and service entries start.
 */
const exact = { type: 'numberPicker', decimalPlaces: 2, incrementValue: 0.25, min: 0.01 } as const;

/**
 * The fields of the entry form. They are created when a form opens, because an application left open overnight must accept
 * the new day.
 */
export const getFormFields = (logType: LogType): readonly LogFieldSpec[] => {
  const completedDate: FormFieldSpec = { type: 'formField', subType: 'date', name: 'completedDate', maxDate: newDayEndOfDay() };
  const usual = [location, completedDate, comments];
  // There is no default case, so that a new log type without fields is a compile error.
  switch (logType) {
    case 'camping':
      return [
        days,
        { ...days, name: 'nights', unit: 'nights', min: 1 },
        location,
        completedDate,
        { type: 'formField', subType: 'number', name: 'frostPoints', decimalPlaces: 2, min: 0 },
        comments,
      ];
    case 'hiking':
      return [{ ...exact, name: 'miles', unit: 'miles', value: 0 }, ...usual];
    case 'service':
      return [{ ...exact, name: 'hours', unit: 'hours' }, ...usual];
    case 'longCruise':
      return [days, ...usual];
    case 'payment':
      return [
        location,
        { ...location, name: 'payee' },
        { type: 'formField', subType: 'number', name: 'amount', required: true },
        completedDate,
        { type: 'formField', subType: 'link', name: 'transactionId' },
        comments,
      ];
  }
};

const AMOUNTS: Readonly<Record<Exclude<LogType, 'payment'>, object>> = {
  camping: { days: 0, nights: 0, frostPoints: 0 },
  hiking: { miles: 0 },
  service: { hours: 0 },
  longCruise: { days: 0 },
};

/** The initial values of a new entry. */
export const getDefaultFormValues = (logType: LogType): Record<string, unknown> => {
  const completedDate = newDateStringUTC();
  // A payment starts with the date alone, its other fields being absent. A hiking entry starts
  // with 0 miles, today's date and empty texts, so its required location still has to be filled
  // in.
  return logType === 'payment' ? { completedDate } : { ...AMOUNTS[logType], location: '', completedDate, comments: '' };
};
