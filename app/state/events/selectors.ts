import { createSelector } from 'app/utils/create-selector';
import { toDate } from 'app/utils/dates';
import type { LeadershipPosition } from '../leadership/types';
import type { RootState } from '../types';
import { getMyScoutsUnits, getProfilesDens } from '../user/selectors';
import { positionsCanTakeAttendance } from './constants';
import { toWallClock } from './event-times';
import type { EventId, EventRow, EventsState, ListedEvent, LocalEvent } from './types';

const NO_ROWS: NonNullable<EventsState['data']> = [];
const NO_POSITIONS: readonly LeadershipPosition[] = [];

/** Converts an event of this device to the format of the service's events. */
const toRow = ({ id, createdBy, name, details, location, startDate, endDate, type }: LocalEvent): EventRow => ({
  id,
  name: name ?? '',
  eventType: String(type ?? ''),
  startDate: toWallClock(startDate),
  endDate: toWallClock(endDate),
  location: location ?? '',
  mapUrl: '',
  description: (details ?? '').replaceAll('&', '&amp;').replaceAll('<', '&lt;'),
  firstName: createdBy,
  lastName: '',
  rsvp: false,
  units: [],
  dens: [],
  showDLEventsDens: [],
  den: '',
  denNumber: '',
  isAdvancementMeeting: false,
  wordPressMeetingId: '',
  linkedAdvancements: [],
  userRsvp: null,
  rsvpCode: '',
  isAttended: false,
  isAdvancementUpdated: false,
});

const firstKnown = <Known>(ids: readonly EventId[], known: Readonly<Record<string, Known>>): Known | undefined =>
  ids.map((id) => known[id]).find((found) => found !== undefined);

/** The calendar in order of time. Each row gets its unit and den from the family's profiles. */
export const getEvents = createSelector(
  [({ events }: RootState) => events.data ?? NO_ROWS, getMyScoutsUnits, getProfilesDens],
  (rows, units, dens): ListedEvent[] =>
    rows
      .map((given) => {
        const row = 'createdBy' in given ? toRow(given) : given;
        const unit = firstKnown(row.units, units);
        return { ...row, unit, userEventDen: firstKnown(row.dens, dens) ?? null, program: unit?.programCode };
      })
      .sort((one, other) => (one.startDate < other.startDate ? -1 : Number(one.startDate > other.startDate))),
);

/**
 * Whether the signed-in youth holds a position that takes attendance. The positions may also belong to a youth whom an adult
 * is viewing, so adults are excluded.
 */
export const canTakeAttendance = ({ leadership, user }: RootState): boolean => {
  if (user.isParent || user.isAdult) return false;
  const now = Date.now();
  return (leadership.history ?? NO_POSITIONS).some(
    ({ positionId, endDate }) => (!endDate || toDate(endDate).getTime() > now) && positionsCanTakeAttendance.has(positionId),
  );
};
