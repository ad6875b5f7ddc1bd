/*
 * Checks which bodies each kind of promise lets through, and that an encoded name stays one part
 * of an address.
 */
import { bodyOf, segment } from './request';

const RECORD = ['profile'];

test.each([
  [null, undefined, false],
  ['<html>', undefined, false],
  [{}, undefined, true],
  [null, 'anything', true],
  [[], 'list', true],
  [{}, 'list', false],
  [[null], 'list', false],
  [{}, RECORD, false],
  [{ profile: null }, RECORD, false],
  [[{ profile: {} }], RECORD, false],
  [{ profile: {} }, RECORD, true],
] as const)('given %j, a call that promises %j accepts the answer: %s', async (body, promised, isUsable) => {
  // A rejection counts as not usable, and an accepted body must be the very one that came in.
  const outcome = bodyOf(Promise.resolve({ body }), promised).then(
    (value) => value === body,
    () => false,
  );
  expect(await outcome).toBe(isUsable);
});

test.each(['..', '.', 'a/../b', 'ann.lee', '...'])('keeps the name %s in one part of the address', (name) => {
  // Parsing resolves dot parts: a bare `..` would remove `users` and leave only `/authenticate`.
  const { pathname } = new URL(`https://portal.test/users/${segment(name)}/authenticate`);
  expect(pathname.split('/')).toEqual(['', 'users', expect.any(String), 'authenticate']);
});
