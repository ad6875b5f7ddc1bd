/*
 * Checks the forum info of unit U for a profile with two forums, with a forum that lacks a slug,
 * with no forums, and for a profile that hasn't been read.
 */
import { createTestStore } from '../test-store';
import { getUnitForumInfo } from './forum-info';

jest.mock('app/platform/key-value-store');

const forum = (discourseCategorySlug?: string) => ({ discourseCategorySlug });

test.each([
  ['the first of its forums', [forum('troop-45'), forum('parents')], 'troop-45'],
  ['no forum without an address', [forum()], undefined],
  ['no forum when it has none', [], undefined],
  ['no forum before the profile is read', undefined, undefined],
])('a unit links to %s', (_, unitForums, slug) => {
  const data = unitForums && { unitForums, mkOrganizationId: 7 };
  const state = createTestStore({ organizations: { U: { data } } as never }).getState();
  const info = getUnitForumInfo(state, { organizationGuid: 'U' });
  expect(info).toMatchObject({ discourseCategorySlug: slug, unitId: data?.mkOrganizationId, hasForum: Boolean(slug) });
  // The slug is the last segment of the link. Without a link both sides are undefined.
  expect(info.forumLink?.split('/').at(-1)).toBe(slug);
});
