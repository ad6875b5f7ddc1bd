import { changeInvitations, buildEventRows, readMeetingPlan, readStatistics } from './transforms';

const event = {
  id: 7,
  name: 'Hike',
  startDate: '2024-06-14T19:30:00',
  invitedUsers: [
    { userId: 11, fullName: 'Ann Lee', rsvp: true, rsvpCode: 'accepted', attended: true },
    { userId: 12, fullName: 'Bo Lee', rsvp: null, rsvpCode: 'maybe' },
  ],
};

test('each invited member has a row with the own answer; broken records are left out', () => {
  const rows = buildEventRows([event, null, { name: 'Without an id' }]);
  expect(
    rows.map(({ id, invitedUser, userRsvp, rsvpCode, isAttended }) => [id, invitedUser?.userId, userRsvp, rsvpCode, isAttended]),
  ).toEqual([
    [7, 11, true, 'accepted', true],
    [7, 12, null, 'maybe', false],
  ]);
});

test.each([null, {}, '<html>'])('%p is no calendar', (body) => expect(() => buildEventRows(body)).toThrow());

test('a confirmed answer changes one member of the stored calendar', () => {
  const rows = buildEventRows(changeInvitations([event], 7, [{ userId: 12, rsvp: false, rsvpCode: 'rejected' }]));
  expect(rows.map(({ userRsvp }) => userRsvp)).toEqual([true, false]);
});

test.each([
  [0.125, 13],
  [1, 100],
  [null, 0],
  [42, 42],
  [undefined, undefined],
])('the share %p is %p percent', (share, percent) =>
  expect(readStatistics({ percentageOfEventsAttended: share }).percentageOfEventsAttended).toBe(percent),
);

const item = (name: string, content = '') => ({ id: 1, name, content });
const plan = (...details: object[]) => ({ name: 'Den Meeting: Birds', agenda: [{ name: 'Before Meeting', details }] });

test('a plan is cut into its blocks; a list keeps the items that lie in blocks of their own', () => {
  const content =
    '<!-- wp:list --><ul><!-- wp:list-item --><li>Pencil</li><!-- /wp:list-item --></ul><!-- /wp:list -->\n' +
    '<!-- wp:core-embed/youtube {"url":"https://v.example.org/watch?v=a1"} /-->free text';
  const { makeUpContent } = readMeetingPlan(plan(item('Requirements'), item('Make-Up Work', content)));
  expect(makeUpContent?.content.map(({ blockName, innerHTML, attrs }) => [blockName, innerHTML.trim(), attrs.url])).toEqual([
    ['core/list', '<ul><li>Pencil</li></ul>', undefined],
    [null, '', undefined],
    ['core-embed/youtube', '', 'https://v.example.org/watch?v=a1'],
    [null, 'free text', undefined],
  ]);
});

test('a plan without make-up work fails as a whole', () => {
  expect(() => readMeetingPlan(plan(item('Requirements')))).toThrow('Make-Up Work');
});
