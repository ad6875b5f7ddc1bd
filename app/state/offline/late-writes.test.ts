/*
 * Checks how a queued request is turned into the words that name it for the user. Each case goes
 * through `readLateWrite` and then `nameLateWrite`, with names and numbers from the app's own
 * catalogue, so a change to those entries changes the expected texts.
 */
import { nameLateWrite, readLateWrite } from './late-writes';

jest.mock('app/platform/key-value-store');

const request = (path: string, body: unknown) => ({
  id: 1,
  input: `https://services.test/esb/advancements${path}`,
  init: { method: 'POST', body: JSON.stringify(body) },
});

// The advancement's id comes from the path, the body or, for an elective, a search for the
// requirement: 21 leads to elective 4. In the award with an answer only 6016 failed, so just its
// number 3 is left.
test.each([
  ['a rank that was added', '/youth/42/ranks', { id: 7 }, undefined, 'rank 7 Zenith Scout'],
  [
    'ticks of a rank',
    '/v2/youth/ranks/7/requirements',
    [{ userId: 42, requirements: [{ id: 1517 }, { id: 1518 }] }],
    undefined,
    'rank 7 Zenith Scout 6 7',
  ],
  [
    'ticks of an adventure',
    '/v2/youth/adventures/77/requirements',
    [{ userId: 42, requirements: [{ id: 9020 }] }],
    undefined,
    'adventure 77 Looking Back, Looking Ahead 1',
  ],
  ['a badge that was begun', '/youth/42/meritBadges', { id: '11', dateStarted: '2024-03-05' }, undefined, 'meritBadge 11 Art'],
  [
    'the refused part of an award',
    '/v2/youth/awards/8/requirements',
    [{ userId: 42, requirements: [{ id: 6014 }, { id: 6016 }] }],
    [
      {
        requirements: [
          { id: 6014, status: 'Success' },
          { id: 6016, status: 'Failed' },
        ],
      },
    ],
    'award 8 Family Camp Award 3',
  ],
  [
    'the day of an award',
    '/youth/awards',
    [{ userId: 42, awards: [{ id: 8, dateEarned: '2024-03-05' }] }],
    undefined,
    'award 8 Family Camp Award',
  ],
  [
    'ticks of an elective',
    '/youth/moElectives',
    [{ userId: 42, moElectives: [{ requirementId: 21 }] }],
    undefined,
    'elective 4 Paddlecraft 3b',
  ],
])('finds the name of %s', (_, path, body, answer, expected) => {
  const write = readLateWrite(request(path, body), answer);
  expect(write?.userId).toBe('42');
  const { name, numbers } = write ? nameLateWrite(write) : { name: '', numbers: [] };
  // Numbers come last, so a write about a whole advancement ends with its name.
  expect([write?.type, write?.id, name, ...numbers].join(' ')).toBe(expected);
});
