/*
 * Builds sample training records, keyed by a person's GUID, with courses and safeguarding dates
 * side by side. Apart from the empty ones, dates are offsets that go through at to day:
 * completions are negative, while expiries take either sign, so one record can hold current and
 * lapsed entries together. Every call of trainingSeed builds new objects, so a change to one
 * result doesn't reach the next.
 */
import { day } from './dates';

export interface Trainings {
  /**
   * A null courseExpireDt means that the course has no expiry date, as for 'Leading a Troop'.
   */
  courses: { courseName: string; courseDescription: string; courseCompletedDt: string | null; courseExpireDt: string | null }[];
  /** The safeguarding courses by field name. */
  safeguarding: Record<string, string | null>;
}

/**
 * Adds midnight without a time zone, so JavaScript's date parser reads the result as local time.
 */
const at = (offset: number): string => `${day(offset)}T00:00:00`;

/** By person. One of Robin's courses expires soon, and another has expired. */
export const trainingSeed = (): Record<string, Trainings> => ({
  'GUID-100': {
    courses: [
      {
        courseName: 'Camp Safety',
        courseDescription: 'Fire, water and weather on camp',
        courseCompletedDt: at(-700),
        courseExpireDt: at(30),
      },
      {
        courseName: 'First Aid Outdoors',
        courseDescription: 'Two days of practice',
        courseCompletedDt: at(-900),
        courseExpireDt: at(-170),
      },
      { courseName: 'Leading a Troop', courseDescription: 'Basics for new leaders', courseCompletedDt: at(-650), courseExpireDt: null },
    ],
    safeguarding: {
      sgtCompletionDate: at(-690),
      sgtExpireDate: at(40),
      y01CompletionDate: at(-200),
      y01ExpireDate: at(530),
      y02CompletionDate: at(-800),
      y02ExpireDate: at(-70),
      y03CompletionDate: null,
      y03ExpireDate: '',
    },
  },
  'GUID-102': {
    courses: [
      {
        courseName: 'Camp Safety',
        courseDescription: 'Fire, water and weather on camp',
        courseCompletedDt: at(-100),
        courseExpireDt: at(630),
      },
    ],
    safeguarding: { sgtCompletionDate: at(-100), sgtExpireDate: at(630) },
  },
  'GUID-106': { courses: [], safeguarding: { sgtCompletionDate: at(-300), sgtExpireDate: at(430) } },
  'GUID-107': { courses: [], safeguarding: { sgtCompletionDate: at(-760), sgtExpireDate: at(-30) } },
  'GUID-110': { courses: [], safeguarding: { sgtCompletionDate: at(-20), sgtExpireDate: at(710) } },
});
