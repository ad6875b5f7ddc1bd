/*
 * Maps the answer codes to the value behind them and to their text, icon and colour, and derives
 * the code back from an attendee's fields. "Maybe" has `null` as its value, so that value alone
 * can't be told from no answer.
 */
import type { EventAttendee } from 'app/config/routes';
import type { TextKey } from 'app/i18n/texts';
import type { Answer, AnswerCode } from 'app/state/events/types';

interface AnswerLook {
  answer: Answer;
  label: TextKey;
  icon: string;
  color: string;
}

/** In the order of the menu. */
export const ANSWERS: Readonly<Record<AnswerCode, AnswerLook>> = {
  maybe: { answer: null, label: 'events.answer.maybe', icon: 'help', color: '#ffb225' },
  accepted: { answer: true, label: 'events.answer.accepted', icon: 'check-circle', color: '#039b03' },
  rejected: { answer: false, label: 'events.answer.rejected', icon: 'cancel', color: '#dd0000' },
};

/** The member's current answer, or `null` if they haven't answered. */
export const answerCodeOf = ({ userRsvp, rsvpCode }: Pick<EventAttendee, 'userRsvp' | 'rsvpCode'>): AnswerCode | null => {
  if (userRsvp === true) return 'accepted';
  if (userRsvp === false) return 'rejected';
  // Reached when `userRsvp` is neither `true` nor `false`. Only a `rsvpCode` of 'maybe' counts
  // here; another code gives `null`.
  return rsvpCode === 'maybe' ? 'maybe' : null;
};
