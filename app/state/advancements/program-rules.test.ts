/*
 * Checks how programme codes lead to kinds of advancement, to action creators and to a scout's
 * programmes. The codes and feature flags come from the app's real configuration, so a change
 * there can fail these tests without any change to the rules. Only the getters and the profiles
 * are made up here.
 */
import {
  advancementsForPrograms,
  advancementsForProgramsMemoized,
  gettersForPrograms,
  isProgramAdvancement,
  isVocata,
  programAdvancement,
  scoutsProgram,
} from './program-rules';

test('combines the kinds of advancement of several programmes', () => {
  // Sorted because the order of the keys depends on the order of the programmes.
  expect(Object.keys(advancementsForPrograms(['scoutsTRV', 'sprigTrevana'])).sort()).toEqual([
    'activityLogs',
    'adventures',
    'awards',
    'leadership',
    'meritBadges',
    'palms',
    'pathToZenith',
    'ranks',
  ]);
  expect(advancementsForPrograms(['haldenTrevana', 'vocataLab', 'unknown'])).toEqual({});
  // The codes are sorted before they form the lookup key, so both orders find the same object.
  expect(advancementsForProgramsMemoized(['vocataPost', 'ascenda'])).toBe(advancementsForProgramsMemoized(['ascenda', 'vocataPost']));
});

test('returns an action only once if it serves two kinds', () => {
  const getAwards = () => 'awards';
  const getRanks = () => 'ranks';
  const getters = { awards: getAwards, vocataAwards: getAwards, ranks: getRanks };
  expect(gettersForPrograms(getters, ['scoutsTRV', 'vocataPost']).filter((getter) => getter === getAwards)).toHaveLength(1);
  // `toEqual` also checks the order, which follows the programme's kinds: ranks come first
  // although the getters list awards first.
  expect(gettersForPrograms(getters, ['mosselTrevana'])).toEqual([getRanks, getAwards]);
});

test('tells which kinds of advancement a programme has, with and without their feature flag', () => {
  expect(programAdvancement('palms', 'scoutsTRV')).toBe(true);
  expect(programAdvancement('palms', 'sprigTrevana')).toBe(false);
  expect(programAdvancement('ranks', undefined)).toBe(false);
  // Needs the flag for the ranks panel to be on, unlike `programAdvancement`, which doesn't look
  // at flags.
  expect(isProgramAdvancement('ranks', ['sprigTrevana'])).toBe(true);
  expect(isProgramAdvancement('ranks', [])).toBe(false);
  expect(isVocata('vocataLab')).toBe(false);
});

const senior = { programId: '2', programCode: 'scoutsTRV', dateStarted: '2019-01-05' };
/**
 * Dates in this format sort correctly as texts, so 2017 makes this programme earlier than the one
 * above, although it comes second in the profile.
 */
const sea = { programId: '5', programCode: 'mosselTrevana', dateStarted: '2017-06-01' };
const junior = { programId: '1', programCode: 'sprigTrevana' };

test.each([
  ['the earliest programme of each scout', [1, 2], true, [sea, junior]],
  ['all programmes, each once', [1, 2, 1], false, [senior, sea, junior]],
  ['one empty record for all scouts without programmes', [3, 2, 4], true, [{}, junior]],
])('programmes of scouts: %s', (_, ids, earliestOnly, expected) => {
  // Scout 3 has a profile without programmes and scout 4 has no profile. Both yield a record
  // without a `programId`, so the removal of duplicates leaves one.
  const profiles = { 1: { programs: [senior, sea] }, 2: { programs: [junior] }, 3: {} };
  expect(scoutsProgram(ids, profiles, earliestOnly)).toEqual(expected);
});
