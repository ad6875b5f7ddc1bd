import type { EventAttendee } from 'app/config/routes';
import type { EventParticipation } from 'app/state/events/constants';
import type { EventId } from 'app/state/events/types';
import type { LabelledEvent } from './participation';

export interface EventGroup extends LabelledEvent {
  attendees: EventAttendee[];
}

const attendeeOf = ({ invitedUser, isAttended, userRsvp, rsvpCode }: LabelledEvent): EventAttendee[] =>
  invitedUser ? [{ ...invitedUser, isAttended, userRsvp, rsvpCode }] : [];

const isAbsent = ({ eventParticipation }: LabelledEvent): boolean => eventParticipation === 'missedOut' || eventParticipation === 'past';

/**
 * A den meeting counts as missed until every youth has attended or made up for it. Families that never answered aren't asked
 * to make up for it.
 */
const participationOf = (rows: readonly [LabelledEvent, ...LabelledEvent[]]): EventParticipation => {
  const youth = rows.filter(({ invitedUser }) => invitedUser?.isAdult === false);
  const isMissed = youth.some(isAbsent) && rows.some(({ eventParticipation }) => eventParticipation !== 'past');
  return isMissed ? 'missedOut' : (youth[0] ?? rows[0]).eventParticipation;
};

/** Joins the rows of an event, one for each invited member, into one card. */
export const groupEvents = (rows: readonly LabelledEvent[]): EventGroup[] => {
  const groups = new Map<EventId, [LabelledEvent, ...LabelledEvent[]]>();
  for (const row of rows) {
    const group = groups.get(row.id);
    if (group) group.push(row);
    else groups.set(row.id, [row]);
  }
  return [...groups.values()].map((members) => ({
    ...members[0],
    attendees: members.flatMap(attendeeOf),
    ...(members[0].isAdvancementMeeting && { eventParticipation: participationOf(members) }),
  }));
};
