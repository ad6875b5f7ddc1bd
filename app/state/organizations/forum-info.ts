/*
 * Derives the link to a unit's forum from the unit's profile in the state. getUnitForumInfo does
 * this for one organisation, and getMyScoutsForums adds the result to each unit of the loaded
 * profiles.
 */
import { currentApiType, FORUM_URL } from 'app/config/environments';
import type { ProfileProgram } from '../profiles/types';
import type { RootState } from '../types';
import { getMyScoutsUnits } from '../user/selectors';
import { getOrganizationProfile } from './selectors';

export interface ForumInfo {
  forumLink?: string;
  discourseCategorySlug?: string;
  organizationGuid?: string;
  unitId?: number | string;
  hasForum: boolean;
}

export const generateDiscourseLink = (slug: string): string => `${FORUM_URL[currentApiType()]}/${slug}`;

/**
 * Never returns null: without a profile the link, slug and unit id are undefined and `hasForum` is
 * false.
 */
export const getUnitForumInfo = (state: RootState, { organizationGuid }: { organizationGuid?: string }): ForumInfo => {
  const profile = getOrganizationProfile(state, { organizationGuid });
  // Only the first forum counts, even if a later one has a slug and the first has none.
  const discourseCategorySlug = profile?.unitForums?.[0]?.discourseCategorySlug;
  const forumLink = discourseCategorySlug && generateDiscourseLink(discourseCategorySlug);
  // An empty slug would come through `&&` as an empty string, so `||` makes the link undefined.
  return {
    forumLink: forumLink || undefined,
    discourseCategorySlug,
    organizationGuid,
    unitId: profile?.mkOrganizationId,
    hasForum: Boolean(forumLink),
  };
};

type UnitWithForum = ProfileProgram & { organizationGuid?: string; forumInfo: ForumInfo };

/** The units of all loaded profiles, by unit id. Returns a new object on every call. */
export const getMyScoutsForums = (state: RootState): Record<string, UnitWithForum> =>
  Object.fromEntries(
    Object.entries(getMyScoutsUnits(state)).map(([unitId, unit]) => [
      unitId,
      { ...unit, forumInfo: getUnitForumInfo(state, { organizationGuid: unit.organizationGuid }) },
    ]),
  );
