/*
 * Checks the conversion of service answers with small samples and without a store or mocks. It
 * covers rows for each invited member, changes to a stored calendar, percentages and meeting
 * plans, including bodies that must be rejected.
 */
import { changeInvitations, buildEventRows, readMeetingPlan, readStatistics } from './transforms';

/**
 * Member 12 has the code maybe but a null answer, and has no attended field, which must be read as
 * not attended.
 */
const event = {
  id: 7,
  name: 'Hike',
  startDate: '2024-06-14T19:30:00',
  invitedUsers: [
    { userId: 11, fullName: 'Ann Lee', rsvp: true, rsvpCode: 'accepted', attended: true },
    { userId: 12, fullName: 'Bo Lee', rsvp: null, rsvpCode: 'maybe' },
  ],
};

test('creates a row with the own answer of each invited member, and leaves out broken records', () => {
  const rows = buildEventRows([event, null, { name: 'Without an id' }]);
  expect(
    rows.map(({ id, invitedUser, userRsvp, rsvpCode, isAttended }) => [id, invitedUser?.userId, userRsvp, rsvpCode, isAttended]),
  ).toEqual([
    [7, 11, true, 'accepted', true],
    [7, 12, null, 'maybe', false],
  ]);
});

// An empty object and a page of HTML must throw, or they would pass for a calendar without events.
test.each([null, {}, '<html>'])('rejects %p as a calendar', (body) => expect(() => buildEventRows(body)).toThrow());

test('changes one member of the stored calendar after a confirmed answer', () => {
  // The result is passed through buildEventRows because changeInvitations returns the format of
  // the service and not rows.
  const rows = buildEventRows(changeInvitations([event], 7, [{ userId: 12, rsvp: false, rsvpCode: 'rejected' }]));
  expect(rows.map(({ userRsvp }) => userRsvp)).toEqual([true, false]);
});

// 0.125 is 12.5 percent and is rounded up to 13, and 42 is a percentage already. A missing value
// stays missing, while null becomes 0.
test.each([
  [0.125, 13],
  [1, 100],
  [null, 0],
  [42, 42],
  [undefined, undefined],
])('reads the share %p as %p percent', (share, percent) =>
  expect(readStatistics({ percentageOfEventsAttended: share }).percentageOfEventsAttended).toBe(percent),
);

const item = (name: string, content = '') => ({ id: 1, name, content });
/**
 * Wraps the items in the agenda entry where readMeetingPlan looks for them.
 */
const plan = (...details: object[]) => ({ name: 'Den Meeting: Birds', agenda: [{ name: 'Before Meeting', details }] });

test('splits a plan into its blocks, and keeps list items that are blocks of their own', () => {
  const content =
    '<!-- wp:list --><ul><!-- wp:list-item --><li>Pencil</li><!-- /wp:list-item --></ul><!-- /wp:list -->\n' +
    '<!-- wp:core-embed/youtube {"url":"https://v.example.org/watch?v=a1"} /-->free text';
  // The list item has to appear inside the markup of its list. The line break between the two
  // blocks forms a block without a name, and so does the free text at the end.
  const { makeUpContent } = readMeetingPlan(plan(item('Requirements'), item('Make-Up Work', content)));
  expect(makeUpContent?.content.map(({ blockName, innerHTML, attrs }) => [blockName, innerHTML.trim(), attrs.url])).toEqual([
    ['core/list', '<ul><li>Pencil</li></ul>', undefined],
    [null, '', undefined],
    ['core-embed/youtube', '', 'https://v.example.org/watch?v=a1'],
    [null, 'free text', undefined],
  ]);
});

test('rejects a plan without make-up work', () => {
  // The message names the missing item, so a plan that fails for another reason doesn't pass this
  // test.
  expect(() => readMeetingPlan(plan(item('Requirements')))).toThrow('Make-Up Work');
});
