/*
 * Checks the pure functions behind the event screens: participation labels, den filtering, day
 * lookup, grouping into cards, attendance marks, sorting of invitees and splitting of meeting
 * titles. The tests build small rows with the row helper and compare plain results, without
 * rendering or a store. The current time is passed in as text where it matters, so results don't
 * depend on when the tests run.
 */
import type { ListedEvent } from 'app/state/events/types';
import { arrangeInvitees, changedMarks } from './attendance-order';
import { groupEvents } from './event-groups';
import { getEventsForDate, getMarkedDates } from './events-by-date';
import { titlePartsOf } from './meeting-title';
import { filterDLEvents, getEventParticipationLabel } from './participation';
import type { LabelledEvent } from './participation';

/**
 * The cast allows rows with only the fields a test needs. The given fields are spread last, so
 * they replace the defaults; without any, the row has no dates.
 */
const row = (fields: Partial<ListedEvent>): ListedEvent =>
  ({ id: 1, eventType: '', showDLEventsDens: [], userRsvp: null, startDate: '', endDate: '', ...fields }) as ListedEvent;
/**
 * The times carry no zone, in the same form as the current time in the table below.
 */
const evening = { startDate: '2024-06-14T18:00:00', endDate: '2024-06-14T20:00:00' };
const camp = { startDate: '2024-06-13T18:00:00', endDate: '2024-06-15T10:00:00' };

// Each entry holds the current time, the fields of the row and the expected label. After the end,
// an event that nobody attended is "missedOut" if the answer was yes and "past" if there was none.
// An event made up for at home has its label even days before it starts, and one without dates
// counts as upcoming.
test.each<[string, Partial<ListedEvent>, string]>([
  ['2024-06-14T12:00:00', evening, 'today'],
  ['2024-06-14T19:00:00', evening, 'now'],
  ['2024-06-13T23:59:00', evening, 'upcoming'],
  ['2024-06-14T21:00:00', { ...evening, isAttended: true }, 'attended'],
  ['2024-06-14T21:00:00', evening, 'past'],
  ['2024-06-14T21:00:00', { ...evening, userRsvp: true }, 'missedOut'],
  // The answer was changed on this device, so the member's own record is out of date.
  ['2024-06-14T21:00:00', { ...evening, userRsvp: false, invitedUser: { rsvpCode: '' } as never }, 'past'],
  ['2024-06-14T21:00:00', { ...evening, userRsvp: true, invitedUser: { rsvpCode: 'rejected' } as never }, 'missedOut'],
  ['2024-06-10T21:00:00', { ...evening, isAdvancementUpdated: true }, 'doneAtHome'],
  // An event of several days is upcoming until its last day.
  ['2024-06-14T12:00:00', camp, 'upcoming'],
  ['2024-06-15T09:00:00', camp, 'now'],
  // An event that ends after midnight.
  ['2024-06-15T00:30:00', { startDate: '2024-06-14T23:00:00', endDate: '2024-06-15T01:00:00' }, 'now'],
  ['2024-06-14T12:00:00', {}, 'upcoming'],
])('at %s the event %j is "%s"', (now, fields, label) => expect(getEventParticipationLabel(row(fields), now)).toBe(label));

// The numbers are days of the month, in order. The first case crosses from March into April, which
// would expose day arithmetic that doesn't carry over.
test.each<[string, Partial<ListedEvent>, number[]]>([
  ['over several days', { startDate: '2024-03-30T18:00:00', endDate: '2024-04-01T10:00:00' }, [30, 31, 1]],
  ['past midnight', { startDate: '2024-03-30T23:00:00', endDate: '2024-03-31T01:00:00' }, [30, 31]],
  ['that ends before it starts', { startDate: '2024-03-31T09:00:00', endDate: '2024-03-30T10:00:00' }, [30]],
  ['without a date', {}, []],
])('lists and marks an event %s on each of its days', (_, fields, days) => {
  const rows = [row(fields)];
  // Months count from 0, so this runs from March 29 to April 2. The days on both sides of the
  // events would reveal a range that is one day too long.
  const week = [new Date(2024, 2, 29), new Date(2024, 2, 30), new Date(2024, 2, 31), new Date(2024, 3, 1), new Date(2024, 3, 2)];
  expect(week.filter((day) => getEventsForDate(rows, day, true).length > 0).map((day) => day.getDate())).toEqual(days);
  // Keys such as "2024-03-30" keep their order of insertion, so this also checks that the marks
  // are set from the first day to the last.
  expect(Object.keys(getMarkedDates(rows)).map((day) => Number(day.slice(8)))).toEqual(days);
});

test('shows a den meeting only to families of its dens', () => {
  // The den id is text on the family's side and a number in the event's list, so the filter has to
  // match "12" with 12.
  const den = (denId?: string) => row({ eventType: 'DEN MEETING', showDLEventsDens: [12], userEventDen: denId ? { denId } : null });
  // The two that remain are the meeting of den 12 and the camp, which isn't a den meeting. A
  // family without a den doesn't see the meeting.
  expect(filterDLEvents([den('12'), den('13'), den(), row({ eventType: 'Camp' })])).toHaveLength(2);
});

test('joins all invited members of an event in one card, with their own answers', () => {
  // The row and its invitedUser carry different codes, to show that the row's code wins in the
  // attendee.
  const invited = (id: number, userId: number, userRsvp: boolean | null) =>
    row({ id, userRsvp, rsvpCode: 'new', invitedUser: { userId, rsvpCode: 'old' } as never }) as LabelledEvent;
  // The two rows of event 1 aren't adjacent, so grouping has to work by id and not by neighbours.
  const groups = groupEvents([invited(1, 11, true), invited(2, 11, null), invited(1, 12, false)]);
  expect(groups.map(({ id, attendees }) => [id, attendees.map(({ userId, userRsvp, rsvpCode }) => [userId, userRsvp, rsvpCode])])).toEqual([
    [
      1,
      [
        [11, true, 'new'],
        [12, false, 'new'],
      ],
    ],
    [2, [[11, null, 'new']]],
  ]);
});

test.each([
  ['an absent first child', ['missedOut', 'attended'], 'missedOut'],
  ['an absent second child', ['attended', 'missedOut'], 'missedOut'],
  ['one child who made up for it and one who has not', ['doneAtHome', 'missedOut'], 'missedOut'],
  ['one child who made up for it and one who never answered', ['doneAtHome', 'past'], 'missedOut'],
  ['every child either present or caught up', ['attended', 'doneAtHome'], 'attended'],
  ['a family that never answered', ['past', 'past'], 'past'],
] as const)('labels a den meeting with %s', (_, children, label) => {
  // Adds an adult with "past" after the children. That row must not make the meeting missed, as in
  // "attended, doneAtHome", where the card keeps the first child's label.
  const rows = (isAdvancementMeeting: boolean) =>
    [...children, 'past' as const].map((eventParticipation, place) => ({
      ...row({ isAdvancementMeeting, invitedUser: { userId: place, isAdult: place === children.length } as never }),
      eventParticipation,
    }));
  expect(groupEvents(rows(true))[0]?.eventParticipation).toBe(label);
  // For other events the card takes the label of the first row, whatever the other members' labels
  // are.
  expect(groupEvents(rows(false))[0]?.eventParticipation).toBe(children[0]);
});

test('sends only changed marks, and distinguishes "absent" from "not marked"', () => {
  // Covers three stored states: null, true and no field at all. User 1 goes from null to false,
  // which counts as a change, while user 2 stays the same and is left out.
  const stored = [{ userId: 1, attended: null }, { userId: 2, attended: true }, { userId: 3 }];
  const marked = [
    { userId: 1, attended: false },
    { userId: 2, attended: true },
    { userId: 3, attended: true },
  ];
  expect(changedMarks(stored, marked)).toEqual([
    { userId: 1, attended: false },
    { userId: 3, attended: true },
  ]);
});

test('sorts invitees by last name, and reverses equal names too in descending order', () => {
  // The position in the list becomes the userId, so only Di, at 3, is an adult. That is why Di is
  // missing from the "scouts" results.
  const people = [
    ['Bo', 'lee'],
    ['Ann', 'Lee'],
    ['Cy', 'Adams'],
    ['Di', 'Zorn'],
  ].map(([firstName, lastName], userId) => ({ userId, firstName, lastName, isAdult: userId === 3 }));
  const names = (direction: 'asc' | 'desc', query = '') =>
    arrangeInvitees(people, { direction, query, group: 'scouts' }).map(({ firstName }) => firstName);
  expect(names('asc')).toEqual(['Cy', 'Bo', 'Ann']);
  // Bo and Ann have the same last name apart from its case, so their swapped order shows that the
  // whole list is reversed.
  expect(names('desc')).toEqual(['Ann', 'Bo', 'Cy']);
  // The query spans the first and last name and ignores case.
  expect(names('asc', 'ANN L')).toEqual(['Ann']);
});

// The counter is split off for "2 of 3" but stays in the title for "1 of 12". A name can also
// leave an empty title, as "Run-around" does.
test.each([
  ['Den Meeting: Bird Watch 2 of 3', 'Bird Watch', '2 of 3'],
  ["Den Meeting: Scout's Hike", "Scout's Hike", ''],
  ['Den Meeting: Knots 1 of 12', 'Knots 1 of 12', ''],
  ['Den Meeting: Run-around', '', ''],
  [' ', '', ''],
])('splits "%s" into the title "%s" and the counter "%s"', (name, ...parts) => expect(titlePartsOf(name)).toEqual(parts));
