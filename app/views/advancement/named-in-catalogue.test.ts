/*
 * Checks that ids written by hand in the app's configuration agree with the bundled catalogue. The
 * constants below first reduce the catalogue and the nested configuration to flat id lists. The
 * first test then looks for configured ids that the catalogue lacks, and the second goes the other
 * way and looks for catalogue entries without a picture. A failure prints the offending ids,
 * because the leftovers are compared with an empty list.
 */
import { adventureImages } from 'app/components/pictures/adventures';
import { awardImages } from 'app/components/pictures/awards';
import { careerImages } from 'app/components/pictures/career-images';
import { meritBadgeImages } from 'app/components/pictures/merit-badges';
import { moElectiveImages } from 'app/components/pictures/mo-elective-images';
import { advancementListConfig } from 'app/state/advancements/list-config';
import { blockUpdate, hardcodedMap } from 'app/state/advancements/shooting-sports-links';
import { adventureIdsToExpireIn2024 } from 'app/state/advancements/status';
import { FOR_CHURCH_UNITS, SUPERSEDED } from 'app/state/awards/rules';
import { linkedMeritBadgesConfig } from 'app/state/ranks/config';
import { helpfulMeritBadgeFiles } from 'app/views/merit-badges/helpful-files';
import { adventuresCatalogue, awardsCatalogue, defaultAwardRequirements, electivesCatalogue, meritBadgesCatalogue } from 'catalogue/index';

/**
 * Ids become numbers here because includes compares strictly: a known '12' would not match 12.
 */
const badges = meritBadgesCatalogue().map(({ id }) => Number(id));
const adventures = adventuresCatalogue().map(({ id }) => id);
const awards = awardsCatalogue().map(({ id }) => Number(id));
const electives = electivesCatalogue().map(({ moElectiveId }) => moElectiveId);
const awardRequirements = Object.values(defaultAwardRequirements())
  .flatMap((list) => list ?? [])
  .map(({ id }) => Number(id));

/**
 * Walks from ranks to their versions to the required order of each version. Versions without such
 * an order add nothing, and the last flat opens values that are lists themselves.
 */
const requiredBadges = Object.values(linkedMeritBadgesConfig)
  .flatMap((versions) => Object.values(versions ?? {}))
  .flatMap((version) => Object.values(version?.zenithRequiredOrder ?? {}))
  .flat();
const { palmsList, RETIRED_AWARDS, OLD_VERSIONS_ID_MAP, vocataAwardIds } = advancementListConfig;

// Entries that are missing here can't be found or started, or are shown without a name.
test.each<[what: string, ids: readonly (number | string)[], known: readonly number[]]>([
  ['merit badges with helpful files', helpfulMeritBadgeFiles.map(({ id }) => id), badges],
  ['merit badges that ranks require', requiredBadges, badges],
  ['adventures that have expired', adventureIdsToExpireIn2024, adventures],
  ['palms', palmsList, awards],
  ['retired awards', RETIRED_AWARDS, awards],
  ['superseded awards', [...OLD_VERSIONS_ID_MAP, ...SUPERSEDED], awards],
  ['awards of church units', [...FOR_CHURCH_UNITS], awards],
  ['career awards', Object.values(vocataAwardIds).flat(), awards],
  ['shooting awards', Object.entries(hardcodedMap).flatMap(([id, link]) => [id, link?.linkedAward ?? '']), awards],
  ['requirements that open shooting awards', Object.keys(blockUpdate), awardRequirements],
  ['pictures of careers', Object.keys(careerImages), awards],
  ['pictures of electives', Object.keys(moElectiveImages), electives],
])('the catalogue contains all %s', (_, ids, known) => {
  // An empty list would pass the next check without testing anything, for instance after a
  // configuration key was renamed.
  expect(ids.length).toBeGreaterThan(0);
  // Object.keys and Object.entries give ids as strings, hence the conversion before the lookup.
  expect(ids.filter((id) => !known.includes(Number(id)))).toEqual([]);
});

// Only gaps are found here. A picture whose id is not in the catalogue goes unnoticed by this
// test.
test.each([
  ['merit badge', badges, meritBadgeImages],
  ['adventure', adventures, adventureImages],
  ['award', awards, awardImages],
])('every %s of the catalogue has a picture', (_, ids, pictures) => {
  expect(ids.filter((id) => !pictures[id])).toEqual([]);
});
