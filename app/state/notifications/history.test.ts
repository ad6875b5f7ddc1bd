/*
 * Checks which programme and which screen a notification's data leads to, and that one push
 * message in its iOS and Android shapes comes out the same. The rank and award catalogues are
 * replaced by tiny lists, while the programme tables are the real ones, so the expected ids depend
 * on both.
 */
import { getNotificationScreenPath, getProgramForType } from './history';
import { standarizeNotification } from './standard-notification';

// The catalogue's id is the number 4 and the pushed one is the text '4', so the first case passes
// only while ids are compared as text.
jest.mock('../catalogue/ranks', () => ({ getRanks: () => [{ id: 4, programId: 2 }] }));
jest.mock('../catalogue/awards', () => ({
  getAwards: () => [
    { id: '22', program: 'Ascenda' },
    { id: '23', program: 'All' },
  ],
}));

test.each([
  ['a pushed rank with a text id', { type: 'rank', rankId: '4' }, { code: 'scoutsTRV', id: '2' }],
  ['an award', { type: 'award', awardId: 22 }, { code: 'ascenda', id: '4' }],
  ['an award without a programme', { type: 'award', awardId: '23' }, null],
  ['an unknown rank', { type: 'rank', rankId: '99' }, null],
  ['an adventure', { type: 'adventure' }, { code: 'sprigTrevana', id: '1' }],
  ['a type named like an inherited property', { type: 'constructor' }, null],
])('finds the programme of %s, if there is one', (_case, data, program) => expect(getProgramForType(data)).toEqual(program));

test.each([
  [
    { type: 'meritBadge', meritBadgeId: 17 },
    { path: 'MeritBadgeDetails', params: { id: 17 }, program: { code: 'scoutsTRV', id: '2' } },
  ],
  [{ type: 'scoutLogsCamping' }, { path: 'Logs', params: { type: 'camping' }, program: null }],
  [{ type: 'birthday' }, false],
])('%j opens %j', (data, path) => expect(getNotificationScreenPath(data)).toEqual(path));

test.each([
  ['ios', { message: { title: 'T', body: 'B' }, data: { type: 'rank', rankId: '4' } }],
  ['android', { title: 'T', body: 'B', type: 'rank', rankId: '4' }],
] as const)('converts %s messages to the common format', (platform, fields) => {
  const message = { ...fields, foreground: false, userInteraction: true, finish: () => undefined };
  // toEqual ignores keys whose value is undefined, so the ids that this message lacks needn't be
  // listed under trvMetadata.
  expect(standarizeNotification(message, platform)).toEqual({
    title: 'T',
    body: 'B',
    foreground: false,
    userInteraction: true,
    trvMetadata: { type: 'rank', rankId: '4' },
  });
});
