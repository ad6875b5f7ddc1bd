import type { EventId, InvitedUser , Answer } from 'app/state/events/types';
import type { LabelledEvent } from './participation';

/** One invited member of an event with the answer that counts now. */
export interface Attendee extends InvitedUser {
  userRsvp: Answer;
}

export interface EventGroup extends LabelledEvent {
  attendees: Attendee[];
}

const attendeeOf = ({ invitedUser, userRsvp, rsvpCode }: LabelledEvent): Attendee[] =>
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
