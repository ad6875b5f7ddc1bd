import { eventParticipation } from 'app/state/events/constants';
import type { EventParticipation } from 'app/state/events/constants';
import { dayOf, spanOf, wallClockNow } from 'app/state/events/event-times';
import type { ListedEvent } from 'app/state/events/types';

export interface LabelledEvent extends ListedEvent {
  eventParticipation: EventParticipation;
}

/**
 * How the member took part, or whether the event is past, current or upcoming. Times are local times without a time zone.
 */
export const getEventParticipationLabel = (row: ListedEvent, now = wallClockNow()): EventParticipation => {
  const [first, last] = spanOf(row);
  if (!row.isAttended && row.isAdvancementUpdated) return eventParticipation.doneAtHome;
  if (last !== '' && last < now) {
    if (row.isAttended) return eventParticipation.attended;
    return row.userRsvp ? eventParticipation.missedOut : eventParticipation.past;
  }
  if (dayOf(last) !== dayOf(now)) return eventParticipation.upcoming;
  return first <= now ? eventParticipation.now : eventParticipation.today;
};

export const addEventParticipationLabel =
  (now?: string) =>
  (rows: readonly ListedEvent[]): LabelledEvent[] => {
    const moment = now ?? wallClockNow();
    return rows.map((row) => ({ ...row, eventParticipation: getEventParticipationLabel(row, moment) }));
  };

/** Removes den meetings that are for other dens than the family's. */
export const filterDLEvents = <Row extends ListedEvent>(rows: readonly Row[]): Row[] =>
  rows.filter(
    ({ eventType, userEventDen, showDLEventsDens }) =>
      eventType.toLowerCase() !== 'den meeting' || showDLEventsDens.includes(parseInt(String(userEventDen?.denId), 10)),
  );
