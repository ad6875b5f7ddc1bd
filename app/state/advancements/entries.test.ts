/*
 * Checks how raw records become entries and how requirements are taken from the record, the device
 * or the catalogue. The tests run against the real catalogue data, so ids such as 22 for an award
 * or 7 for a rank, and counts such as 8 requirements, depend on its content and must follow it
 * when it changes.
 */
import {
  advancementListConfig,
  combineDefaultRequirements,
  getAdventures,
  getDefaultAdvancement,
  getMeritBadges,
  getRequirementsTree,
  progressFromPercent,
  transformAdvancement,
  transformAdvancementArray,
} from './entries';
import type { AdvancementId, AdvancementType } from './types';

// Text is parsed first, and what isn't a number counts as 0. 0.335 becomes 33.5 and rounds up to
// 34, and 0.995 becomes 99.5 and rounds up to 100.
test.each([
  ['0.5', 50],
  ['0.335', 34],
  ['0.145', 14],
  [0.995, 100],
  ['abc', 0],
  [undefined, 0],
])('the fraction %p is %d percent', (fraction, percent) => {
  expect(progressFromPercent(fraction)).toBe(percent);
});

// Each row has a title, a type, a source record and the fields that matter in the result; other
// fields may differ. Where an award has no usable id, the NaN is falsy, so `awardId` falls back to
// the record's own, which is undefined here. An empty programme id is falsy as well, so the
// programme's name decides.
test.each<[string, AdvancementType, object, object]>([
  ['an award uses its own id first', 'award', { id: '17', awardId: 99 }, { id: 17, awardId: 17 }],
  ['an award without an id uses its award id', 'award', { awardId: '99' }, { id: 99, awardId: 99 }],
  ['an award without any id gets NaN', 'award', {}, { id: NaN, awardId: undefined }],
  ['an award for all programmes', 'award', { id: 5, program: 'ALL' }, { program: 'ALL_PROGRAMS', programId: undefined }],
  [
    'an award with an older programme name',
    'award',
    { id: 5, program: 'Sprig Trevana', rank: 'Lantern Crest' },
    { program: 'sprigTrevana', programId: 1, rank: 'lanternCrest' },
  ],
  [
    'an award with a programme name and an empty programme id',
    'award',
    { id: 5, program: 'Scouts TRV', programId: '' },
    { program: 'scoutsTRV' },
  ],
  ['an award with an unknown programme', 'award', { id: 5, program: 'Chess Club' }, { program: 'UNKNOWN_PROGRAM' }],
  ['a retired award', 'award', { id: 111 }, { isRetired: true }],
  [
    'a merit badge without a counsellor',
    'meritBadge',
    { id: '20', zenithRequired: 'True' },
    { id: 20, counselorId: null, counselorDetails: {}, zenithRequired: true },
  ],
  [
    'a rank',
    'rank',
    { id: 5, programId: 2, level: '5', version: '2022', versionId: 40 },
    { program: 'scoutsTRV', level: 5, version: 2022, isInYouthRecord: false },
  ],
  [
    'an elective is always in progress',
    'elective',
    { moElectiveId: 4, moName: 'Paddlecraft', moLevel: 2, status: 'Completed' },
    { id: 4, name: 'Paddlecraft', moLevel: 2, status: 'IN_PROGRESS' },
  ],
  [
    'a scout’s adventure',
    'adventure',
    { adventureId: 132, adventureName: 'Code', rankId: 10, version: 2024 },
    { id: 132, name: 'Code', rank: 'heron', version: '2024' },
  ],
  [
    'Tobin the Maker is required from 2016',
    'adventure',
    { id: 1, name: 'Tobin the Maker', rankId: 13, version: '2016', required: 'False' },
    { category: 'required' },
  ],
  [
    'Tobin the Maker is an elective before 2016',
    'adventure',
    { id: 1, name: 'Tobin the Maker', rankId: 13, version: '2015', required: 'False' },
    { category: 'elective' },
  ],
  [
    'Keep Calm Onward is an elective from 2016',
    'adventure',
    { id: 1, name: 'Keep Calm Onward', rankId: 11, version: 2018, required: 'True' },
    { category: 'elective' },
  ],
])('entry: %s', (_, type, record, expected) => {
  expect(transformAdvancement(type, record as Record<string, unknown>)).toMatchObject(expected);
});

test("an entry has only the fields of its type, and no empty ones that would overwrite the catalogue's values", () => {
  // A rank copies only named fields from its record, so `price` is dropped. `short` is a named
  // field, but it is undefined here and must not appear even as an empty key.
  const rank = transformAdvancement('rank', { id: 5, programId: 2, price: 3, short: undefined }, true);
  expect(rank).not.toHaveProperty('price');
  expect(rank).not.toHaveProperty('short');
  // An award, unlike a rank, carries over the whole record, so `adultAward` stays the text it was.
  // `userAwardId` is turned into a number because the last argument marks a scout's record.
  expect(transformAdvancement('award', { id: 5, adultAward: 'True', userAwardId: '31' }, true)).toMatchObject({
    adultAward: 'True',
    userAwardId: 31,
  });
  // The record has neither a name, a rank, a programme nor an expiry date. Without the filter for
  // scouts' awards, the defaults, such as an empty name, would replace the catalogue's values in a
  // merge.
  const award = transformAdvancement('award', { awardId: 22, status: 'Started' }, true);
  for (const field of ['name', 'rank', 'program', 'offeredUntil']) expect(award).not.toHaveProperty(field);
  expect(transformAdvancement('palm' as AdvancementType, { id: 5 })).toBeNull();
});

test('throws an error for an adventure of an unknown den', () => {
  // One bad record makes the whole call throw, so no shortened list is returned.
  expect(() => transformAdvancementArray('adventure', [{ id: 1, rankId: 999 }])).toThrow();
});

test('stored requirements replace those of the record, even when the stored list is empty', () => {
  const records = [{ id: 5, programId: 2, requirements: [{ id: 'own', listNumber: '1.' }] }];
  // The stored lists are keyed by advancement id as text, so the key 5 matches the record's
  // numeric id.
  const read = (stored?: Record<string, { id: string }[]>) =>
    transformAdvancementArray('rank', records, stored)[0]?.requirements.map(({ id }) => id);
  expect(read()).toEqual(['own']);
  expect(read({ 5: [{ id: 'stored' }] })).toEqual(['stored']);
  // The empty stored list replaces 'own', and an advancement without requirements then gets the
  // catalogue's default tree, which has 8 top-level requirements for this rank.
  expect(read({ 5: [] })).toHaveLength(8);
});

test("an award's requirements keep the catalogue's order, without those that the catalogue doesn't have", () => {
  // The result is built by walking the catalogue's list, so 501 takes its place there and 9999999
  // is never reached. The scout's record replaces the catalogue's whole, without a merge of their
  // fields.
  const merged = combineDefaultRequirements('award', 22, [{ id: 501, status: 'Completed' }, { id: 9999999 }]);
  expect(merged).toHaveLength(combineDefaultRequirements('award', '22').length);
  expect(merged.find(({ id }) => id === 501)).toEqual({ id: 501, status: 'Completed' });
  // Award 55 has no requirements in the catalogue. With `false` the scout's own list is returned
  // as it is; by default the same gap is an error.
  expect(combineDefaultRequirements('award', 55, [{ id: 1 }], false)).toEqual([{ id: 1 }]);
  expect(() => combineDefaultRequirements('award', 55)).toThrow(
    'Default requirements not found for award: 55. Consider update the assets.',
  );
});

test('reads a stored tree back unchanged, without duplicate children', () => {
  const tree = getRequirementsTree('award', 22);
  // The nested tree is recognised by its child lists, flattened, matched with the catalogue and
  // built again, so this covers the full round trip after a save.
  expect(getRequirementsTree('award', 22, tree)).toEqual(tree);
});

test.each<[AdvancementType, AdvancementId, object]>([
  ['meritBadge', '20', { name: 'Camping' }],
  ['meritBadge', 20, {}],
  ['rank', 7, { name: 'Zenith Scout' }],
  ['adventure', 142, { version: 2015 }],
  ['elective', 1, {}],
])('looks up the catalogue record of %s %p by an id of the same type', (type, id, expected) => {
  const found = getDefaultAdvancement(type, id);
  // An empty expectation means that nothing may be found. `toMatchObject({})` would accept a found
  // record too, so this case needs an exact comparison.
  if (Object.keys(expected).length === 0) expect(found).toEqual({});
  else expect(found).toMatchObject(expected);
});

test('turns the whole catalogue into entries without changing it', () => {
  // A text copy is taken because comparing the objects with themselves later would not reveal a
  // change made in place.
  const before = JSON.stringify([getAdventures(), getMeritBadges()]);
  expect(transformAdvancementArray('adventure', getAdventures())).toHaveLength(getAdventures().length);
  const badges = transformAdvancementArray('meritBadge', getMeritBadges());
  expect(badges.every(({ requirements, status }) => requirements.length > 0 && status === 'NOT_STARTED')).toBe(true);
  expect(JSON.stringify([getAdventures(), getMeritBadges()])).toBe(before);
});

test('there are 46 palms', () => {
  expect(advancementListConfig.palmsList).toHaveLength(46);
  expect(advancementListConfig.palms['3737']).toBeUndefined();
  // Checks the last item, so appending an id to this list needs a change here.
  expect(advancementListConfig.vocataAwardIds.lawEnforcementAwards.at(-1)).toBe(3669);
});
