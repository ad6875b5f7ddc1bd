/*
 * Turns unchecked answers of the service into the typed data of the app. Calendars take two steps:
 * transformEntries makes one clean entry per event, and splitEventMultipleScouts makes one row per
 * invited member. Missing or mistyped fields become neutral values, but a body of the wrong
 * overall shape throws, so that callers don't take an error page for an empty result. The
 * functions keep no state and copy what they change, so they suit fresh and stored answers alike.
 */
import { parseBlocks } from './content-blocks';
import { toWallClock } from './event-times';
import type {
  Answer,
  CalendarEvent,
  ContentBlock,
  ContentItem,
  EventId,
  EventRow,
  EventStatistics,
  Invitee,
  InvitedUser,
  LinkedAdvancement,
  MeetingContent,
} from './types';

type Fields = Record<string, unknown>;

/**
 * Both null and arrays have the type object in JavaScript, so they are excluded explicitly.
 */
const isFields = (value: unknown): value is Fields => typeof value === 'object' && value !== null && !Array.isArray(value);
/**
 * The number 0 counts as an id, but an empty text doesn't.
 */
const isId = (value: unknown): value is EventId => typeof value === 'number' || (typeof value === 'string' && value !== '');

/** Returns the records of a list. Throws for anything else, because the service only answers with lists. */
const recordsOf = (value: unknown): Fields[] => {
  if (!Array.isArray(value)) throw new TypeError('The answer is no list');
  return value.filter(isFields);
};
/**
 * For lists inside a record. Unlike recordsOf it accepts a missing list as empty, so one
 * incomplete event doesn't cost the whole calendar.
 */
const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);
/**
 * Numbers are accepted because a field such as a den number may come as either type. Objects and
 * booleans give an empty text.
 */
const textOf = (value: unknown): string => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');
/**
 * Keeps false, a refusal, apart from null, which stands for no clear answer.
 */
const answerOf = (value: unknown): Answer => (typeof value === 'boolean' ? value : null);

/**
 * What belongs to one member and not to the event. It is spread over the rows later.
 */
interface Invitation {
  invitedUser: InvitedUser;
  userRsvp: Answer;
  isAttended: boolean;
}

/**
 * An event before it is split, with its members still together.
 */
export interface EventEntry extends CalendarEvent {
  invitations: Invitation[];
}

/**
 * Flags must be exactly true. A text such as 'true' or the number 1 counts as false.
 */
const toInvitation = (member: Fields): Invitation => ({
  invitedUser: {
    userId: Number(member.userId),
    fullName: textOf(member.fullName),
    profileImage: textOf(member.profileImage),
    isAdult: member.isAdult === true,
    rsvpCode: textOf(member.rsvpCode),
    isAdvancementUpdated: member.isAdvancementUpdated === true,
  },
  userRsvp: answerOf(member.rsvp),
  isAttended: member.attended === true,
});

/** The service's events, each once with all its invited members. */
export const transformEntries = (body: unknown): EventEntry[] =>
  recordsOf(body)
    .filter(({ id }) => isId(id))
    .map((event) => ({
      id: event.id as EventId,
      name: textOf(event.name),
      eventType: textOf(event.eventType),
      startDate: toWallClock(event.startDate),
      endDate: toWallClock(event.endDate),
      location: textOf(event.location),
      mapUrl: textOf(event.mapUrl),
      description: textOf(event.description),
      firstName: textOf(event.firstName),
      lastName: textOf(event.lastName),
      rsvp: event.rsvp === true,
      units: listOf(event.units).filter(isId),
      dens: listOf(event.dens).filter(isId),
      showDLEventsDens: listOf(event.showDLEventsDens).map(Number),
      den: textOf(event.den),
      denNumber: textOf(event.denNumber),
      isAdvancementMeeting: event.isAdvancementMeeting === true,
      wordPressMeetingId: textOf(event.wordPressMeetingId),
      linkedAdvancements: listOf(event.linkedAdvancements).filter(isFields) as LinkedAdvancement[],
      invitations: listOf(event.invitedUsers).filter(isFields).map(toInvitation),
    }));

/** One row per event and invited member, each with that member's own answer. */
export const splitEventMultipleScouts = (entries: readonly EventEntry[]): EventRow[] =>
  entries.flatMap(({ invitations, ...event }) =>
    invitations.map(({ invitedUser, userRsvp, isAttended }) => ({
      ...event,
      invitedUser,
      userRsvp,
      isAttended,
      rsvpCode: invitedUser.rsvpCode,
      isAdvancementUpdated: invitedUser.isAdvancementUpdated,
    })),
  );

/**
 * An event without invited members gives no row at all, and one with three members gives three
 * rows that share its id.
 */
export const buildEventRows = (body: unknown): EventRow[] => splitEventMultipleScouts(transformEntries(body));

/** A change to one member's invitation, with the field names of the service. */
export interface InvitationChange {
  /**
   * Compared with the stored id after that one is converted to a number, so a member stored as
   * '12' is found by 12.
   */
  userId: number;
  /**
   * Leave out a field to keep its stored value. A field that is present replaces it, even with
   * null or an empty text, because the change is spread over the member.
   */
  rsvp?: Answer;
  rsvpCode?: string;
  attended?: boolean | null;
  isAdvancementUpdated?: boolean;
}

/** Applies changes that the service has confirmed to its earlier answer. */
export const changeInvitations = (body: unknown, eventId: EventId, changes: readonly InvitationChange[]): unknown =>
  recordsOf(body).map((event) =>
    event.id === eventId
      ? {
          ...event,
          invitedUsers: listOf(event.invitedUsers)
            .filter(isFields)
            .map((member) => ({ ...member, ...changes.find(({ userId }) => userId === Number(member.userId)) })),
        }
      : event,
  );

/**
 * Drops records without a usable userId and turns the others' ids into numbers. All other fields
 * are passed on unchecked.
 */
export const readInvitees = (body: unknown): Invitee[] =>
  recordsOf(body)
    .filter(({ userId }) => isId(userId))
    .map((invitee) => ({ ...(invitee as Omit<Invitee, 'userId'>), userId: Number(invitee.userId) }));

/** Values up to 1 are fractions. Higher ones are already percentages. */
const parsePercentage = (value: unknown): number => {
  // A missing value counts as 0. The limit belongs to the fractions, so 1 means 100 percent and
  // not 1 percent.
  const share = Number(value ?? 0);
  return share <= 1 ? Math.round(share * 100) : share;
};

/**
 * Replaces the two shares by percentages and copies all other fields. It expects the service's
 * answer: values that are already percentages must not be passed in again.
 */
export const readStatistics = (body: unknown): EventStatistics => {
  if (!isFields(body)) throw new TypeError('The answer has no statistics');
  // A share that the service left out stays out, so it isn't shown as 0 percent.
  const shares = ['percentageOfEventsAttended', 'percentageOfEventsMissedDeclined'].filter((name) => body[name] !== undefined);
  return { ...body, ...Object.fromEntries(shares.map((name) => [name, parsePercentage(body[name])])) };
};

/**
 * These names are compared exactly, including case and hyphens, with the names in the plan.
 */
const BEFORE_MEETING_NAME = 'Before Meeting';
const REQUIREMENTS_NAME = 'Requirements';
const MAKE_UP_NAME = 'Make-Up Work';

/**
 * Returns the first record with this name. It throws if there is none, and also if the items
 * aren't a list.
 */
const findContentByName = (items: unknown, name: string): Fields => {
  const found = recordsOf(items).find((item) => item.name === name);
  if (!found) throw new Error(`The meeting plan lacks "${name}"`);
  return found;
};

/** The markup of a block including its inner blocks, where lists and galleries keep their items. */
const wholeMarkup = ({ innerBlocks, innerContent }: ContentBlock): string => {
  // One iterator serves all parts, so each null takes the next inner block in order. The parts
  // '<ul>', null, '</ul>' with one inner block '<li>Pencil</li>' give '<ul><li>Pencil</li></ul>'.
  const inner = innerBlocks.values();
  return innerContent.map((part) => part ?? wholeMarkup(inner.next().value as ContentBlock)).join('');
};

/**
 * Each top-level block gets its whole markup as innerHTML, so a reader of that field also sees the
 * items of a list without visiting the inner blocks.
 */
const parseContentSkipReplace = ({ id, name, content }: Fields): ContentItem => ({
  id: id as EventId,
  name: textOf(name),
  content: parseBlocks(textOf(content)).map((block) => ({ ...block, innerHTML: wholeMarkup(block), skipCleanHtml: true })),
});

/**
 * The parts of a den meeting's plan that a family needs. Throws if one of the two items is missing, because the plan is no
 * use without it.
 */
export const readMeetingPlan = (body: unknown): MeetingContent => {
  if (!isFields(body)) throw new TypeError('The answer has no meeting plan');
  // These details are the list of items inside the agenda entry. The details of the body, used for
  // the meeting number below, are a separate record.
  const { details } = findContentByName(body.agenda, BEFORE_MEETING_NAME);
  // The number is optional: without usable details it stays undefined, and the plan is still
  // returned.
  const number = isFields(body.details) ? body.details.meeting_number : undefined;
  return {
    name: textOf(body.name),
    denMeetingNumber: isId(number) ? number : undefined,
    adventure: listOf(body.adventure).filter(isFields),
    requirements: parseContentSkipReplace(findContentByName(details, REQUIREMENTS_NAME)),
    makeUpContent: parseContentSkipReplace(findContentByName(details, MAKE_UP_NAME)),
  };
};
