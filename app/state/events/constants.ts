import { ENABLED_PROGRAMS } from 'app/config/programs';
import { capitalizeFirstLetter } from 'kit/utils/text';
import type { FilterOption } from '../advancements/list-helpers';

/** The calendar covers this many months before the current one, and this many after it. */
export const MONTHS_BEFORE = 3;
export const MONTHS_AFTER = 21;

/** August, counted from 1. */
export const TREVANA_YEAR_START_MONTH = 8;

export const MONTHS_LIST = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'] as const;

/** How a member took part in an event, or still can. */
export const eventParticipation = {
  doneAtHome: 'doneAtHome',
  missedOut: 'missedOut',
  attended: 'attended',
  upcoming: 'upcoming',
  today: 'today',
  now: 'now',
  past: 'past',
} as const;
export type EventParticipation = keyof typeof eventParticipation;

/** Senior patrol leader, assistant, troop guide, scribe and webmaster. */
export const positionsCanTakeAttendance: ReadonlySet<unknown> = new Set([3, 4, 8, 15, 20]);

export type EventFilter = FilterOption & { name: string };

const participationFilter = (name: EventParticipation): EventFilter => ({ name, type: 'eventParticipation', value: name });

export const filters: readonly EventFilter[] = [
  participationFilter('missedOut'),
  participationFilter('attended'),
  participationFilter('upcoming'),
  ...ENABLED_PROGRAMS.map((code) => ({ name: `program${capitalizeFirstLetter(code)}`, type: 'program', value: code, restrict: true })),
];
