/*
 * Turns raw training records, whether fetched or stored, into rows with formatted dates. A null or
 * undefined answer counts as no data, while one of the wrong type throws, which the callers report
 * as a failure.
 */
import { formatDate } from 'app/utils/dates';
import type { CompletedTraining, SgtTraining } from './types';

type ServiceRecord = Readonly<Record<string, string | null | undefined>>;

const toDay = (date: string | null | undefined): string | null => (date ? formatDate(date) : null);

/**
 * Takes the two raw dates out of the rest, so the row has them only under their new names.
 */
export const completedParse = ({ courseCompletedDt, courseExpireDt, ...course }: ServiceRecord): CompletedTraining => ({
  ...course,
  completionDate: toDay(courseCompletedDt),
  expirationDate: toDay(courseExpireDt),
});

export const toCompletedTrainings = (courses: readonly ServiceRecord[] | null | undefined): CompletedTraining[] => {
  if (courses && !Array.isArray(courses)) throw new TypeError('The answer is no list of courses');
  return (courses ?? []).map(completedParse);
};

const KINDS = ['sgt', 'y01', 'y02', 'y03'] as const;

/**
 * The kind is also the prefix of the record's fields: 'y01' reads y01CompletionDate and
 * y01ExpireDate.
 */
export const getSgtPosition = (kind: (typeof KINDS)[number], record: ServiceRecord | null | undefined): SgtTraining => ({
  name: `Safeguarding ${kind === 'sgt' ? 'Training' : kind.toUpperCase()}`,
  completionDate: toDay(record?.[`${kind}CompletionDate`]),
  expirationDate: toDay(record?.[`${kind}ExpireDate`]),
});

export const toSgtTrainings = (record: ServiceRecord | null | undefined): SgtTraining[] => {
  if (record && typeof record !== 'object') throw new TypeError('The answer is no record of trainings');
  // Gives one row for each kind even without a record; the dates are then null.
  return KINDS.map((kind) => getSgtPosition(kind, record));
};
