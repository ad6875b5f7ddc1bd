import type { EventAttendee } from 'app/config/routes';
import type { EventId } from 'app/state/events/types';
import type { LabelledEvent } from './participation';

export interface EventGroup extends LabelledEvent {
  attendees: EventAttendee[];
}

const attendeeOf = ({ invitedUser, userRsvp, rsvpCode }: LabelledEvent): EventAttendee[] =>
  invitedUser ? [{ ...invitedUser, userRsvp, rsvpCode }] : [];

/** Joins the rows of an event, one per invited member, into one card. */
export const groupEvents = (rows: readonly LabelledEvent[]): EventGroup[] => {
  const groups = new Map<EventId, EventGroup>();
  for (const row of rows) {
    const group = groups.get(row.id);
    if (group) group.attendees.push(...attendeeOf(row));
    else groups.set(row.id, { ...row, attendees: attendeeOf(row) });
  }
  return [...groups.values()];
};
