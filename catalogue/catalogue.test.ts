/*
 * Checks the catalogue's tables for consistent types, order, ids and links, and for a fixed set of
 * ids that must exist. The tables are read while the tests are being collected and put into two
 * lists, one of catalogues and one of requirement tables, over which the shared tests run. Many
 * tests collect the offending rows and compare them with an empty list, so a failure shows the
 * rows themselves. The single tests at the end cover versions, end dates and known ids.
 */
import {
  adventuresCatalogue,
  awardsCatalogue,
  defaultAdventuresRequirements,
  defaultAwardRequirements,
  defaultElectiveRequirements,
  defaultMeritBadgeRequirements,
  defaultRankRequirements,
  electivesCatalogue,
  meritBadgesCatalogue,
  ranksCatalogue,
} from './index';

type Row = Record<string, unknown>;
type Table = Record<string, Row[]>;

/**
 * Electives keep their id in another field, so each entry names its id field. The casts allow
 * fields to be looked up by name.
 */
const catalogues: Record<string, { rows: Row[]; id: string }> = {
  ranksCatalogue: { rows: ranksCatalogue() as unknown as Row[], id: 'id' },
  adventuresCatalogue: { rows: adventuresCatalogue() as unknown as Row[], id: 'id' },
  meritBadgesCatalogue: { rows: meritBadgesCatalogue() as unknown as Row[], id: 'id' },
  awardsCatalogue: { rows: awardsCatalogue() as unknown as Row[], id: 'id' },
  electivesCatalogue: { rows: electivesCatalogue() as unknown as Row[], id: 'moElectiveId' },
};
const rowsOf = (catalogue: string): Row[] => catalogues[catalogue]?.rows ?? [];
/**
 * The third value names the catalogue whose ids are the keys of the table. The fourth is the field
 * with the requirement's own id.
 */
const requirements: [name: string, table: Table, catalogue: string, id: string][] = [
  ['defaultRankRequirements', defaultRankRequirements() as unknown as Table, 'ranksCatalogue', 'id'],
  ['defaultAdventuresRequirements', defaultAdventuresRequirements() as unknown as Table, 'adventuresCatalogue', 'id'],
  ['defaultMeritBadgeRequirements', defaultMeritBadgeRequirements() as unknown as Table, 'meritBadgesCatalogue', 'id'],
  ['defaultAwardRequirements', defaultAwardRequirements() as unknown as Table, 'awardsCatalogue', 'id'],
  ['defaultElectiveRequirements', defaultElectiveRequirements() as unknown as Table, 'electivesCatalogue', 'moElectiveRequirementId'],
];

/**
 * Keeps every occurrence after the first: [5, 7, 5] gives [5]. The comparison is strict, so 5 and
 * '5' are different values.
 */
const repeated = (values: unknown[]): unknown[] => values.filter((value, place) => values.indexOf(value) !== place);
/**
 * 0 and false count as set.
 */
const isSet = (value: unknown): boolean => value !== '' && value !== null && value !== undefined;
const isDecimalText = (value: unknown): boolean => typeof value === 'string' && /^\d+$/.test(value);

describe.each(Object.entries(catalogues))('%s', (name, { rows, id }) => {
  // These two tables hold strings throughout, except for the nested versions. The other three have
  // numeric ids.
  const isText = name === 'awardsCatalogue' || name === 'meritBadgesCatalogue';

  test('stores ids and values in the types that the code compares', () => {
    // An empty table would pass the checks below, because they only look for bad rows.
    expect(rows.length).toBeGreaterThan(0);
    expect(rows.filter((row) => (isText ? !isDecimalText(row[id]) : !Number.isInteger(row[id])))).toEqual([]);
    const values = rows.flatMap((row) => Object.entries(row).filter(([field]) => field !== 'versions'));
    // In a typed table, the text 'False' would be truthy and so read as a yes.
    if (isText) expect(values.filter(([, value]) => typeof value !== 'string')).toEqual([]);
    else expect(values.filter(([, value]) => value === 'True' || value === 'False')).toEqual([]);
  });

  test('is sorted by id and contains each id once per version', () => {
    // Only adventures have a row per version. The other tables get 0 as version, so that any
    // repeated id is a fault.
    const keys = rows.map((row) => [Number(row[id]), name === 'adventuresCatalogue' ? Number(row.version) : 0] as const);
    // A row is misplaced if its id is lower than the one before, or the same without a higher
    // version. [5, 1] then [5, 2] passes, but [5, 2] twice doesn't. The first row has nothing
    // before it and passes.
    const misplaced = keys.filter((key, place) => {
      const before = keys[place - 1];
      return before && (before[0] > key[0] || (before[0] === key[0] && before[1] >= key[1]));
    });
    expect(misplaced).toEqual([]);
  });

  test('contains each version id once', () => {
    // A row without a list of versions is taken as a version itself, as for adventures. Awards
    // have no version id at all, and `isSet` drops them.
    const versions = rows.flatMap((row) => (row.versions as Row[] | undefined) ?? [row]);
    expect(repeated(versions.map((version) => version.versionId ?? version.moVersionId).filter(isSet))).toEqual([]);
  });
});

describe.each(requirements)('%s', (name, table, catalogue, id) => {
  const lists = Object.entries(table);
  const all = Object.values(table).flat();

  test('contains only advancements from the catalogue', () => {
    // Keys of an object are strings, so numeric ids are converted. Otherwise 7 would never match
    // '7'.
    const known = new Set(rowsOf(catalogue).map((row) => String(row[catalogues[catalogue]?.id ?? 'id'])));
    expect(lists.filter(([key]) => !known.has(key))).toEqual([]);
  });

  test("contains each requirement once, with values of the table's type", () => {
    const isTyped = name === 'defaultAdventuresRequirements' || name === 'defaultElectiveRequirements';
    expect(all.filter((row) => (isTyped ? !Number.isInteger(row[id]) : !isDecimalText(row[id])))).toEqual([]);
    // The lists of the whole table are joined here, so two advancements can't share a requirement
    // id either.
    const ids = all.map((row) => row[id]);
    expect(ids.length).toBe(new Set(ids).size);
    if (!isTyped) expect(all.filter((row) => Object.values(row).some((value) => typeof value !== 'string'))).toEqual([]);
  });

  test('has every parent in the same list, with enough children to complete it', () => {
    const faults = lists.flatMap(([, list]) => {
      // A Map compares keys strictly, so a parent stored as '12' isn't found under the number 12.
      const places = new Map(list.map((row) => [row[id], row]));
      const children = new Map<unknown, number>();
      for (const row of list) children.set(row.parentRequirementId, (children.get(row.parentRequirementId) ?? 0) + 1);
      // A group that needs 3 children but is named as parent by 2 is a fault, since 3 > 2. An
      // empty or null count becomes 0 and passes.
      return list.filter(
        (row) =>
          (isSet(row.parentRequirementId) && !places.has(row.parentRequirementId)) ||
          Number(row.childrenRequired ?? 0) > (children.get(row[id]) ?? 0),
      );
    });
    expect(faults).toEqual([]);
  });

  test('links only to advancements in the catalogue', () => {
    const links = {
      linkedAdventureId: new Set(adventuresCatalogue().map((adventure) => String(adventure.id))),
      linkedAwardId: new Set(awardsCatalogue().map((award) => award.id)),
      linkedMeritBadgeId: new Set(meritBadgesCatalogue().map((badge) => badge.id)),
    };
    // Not every table has these link fields. A missing one is undefined, which counts as not set.
    const broken = all.filter((row) => Object.entries(links).some(([field, known]) => isSet(row[field]) && !known.has(String(row[field]))));
    expect(broken).toEqual([]);
  });
});

test('every list of requirements belongs to the current version', () => {
  // The kind is part of the key because a rank and an adventure may have the same id. For
  // adventures, the last row of an id wins, which is the newest as long as the table is sorted.
  // Rank version ids become text, as their requirements store them. Electives are sorted by
  // version in a copy, because the records are shared.
  const current: Record<string, unknown> = {
    ...Object.fromEntries(adventuresCatalogue().map((adventure) => [`adventure ${adventure.id}`, adventure.versionId])),
    ...Object.fromEntries(ranksCatalogue().map((rank) => [`rank ${rank.id}`, String(rank.versions[0]?.versionId)])),
    ...Object.fromEntries(
      electivesCatalogue().map(({ moElectiveId, versions }) => [
        `elective ${moElectiveId}`,
        [...versions].sort((a, b) => b.version - a.version)[0]?.moVersionId,
      ]),
    ),
  };
  // Requirements of merit badges and awards carry no version id, so they can't be checked here.
  const stale = (['adventure', 'rank', 'elective'] as const).flatMap((kind) => {
    const table = requirements.find(([, , catalogue]) => catalogue === `${kind}sCatalogue`)?.[1] ?? {};
    return Object.entries(table).flatMap(([id, list]) =>
      list.filter((row) => (row.versionId ?? row.moVersionId) !== current[`${kind} ${id}`]),
    );
  });
  expect(stale).toEqual([]);
});

test('only the current version of a rank has no end date', () => {
  // The two sides must agree: the first version has both end dates empty, and each later one has
  // at least one set. A rank without versions needs its own condition, because `some` is false for
  // an empty list.
  const wrong = ranksCatalogue().filter(
    ({ versions }) =>
      versions.length === 0 ||
      versions.some((version, place) => (version.versionExpiryDt === '' && version.expiredDate === '') !== (place === 0)),
  );
  expect(wrong).toEqual([]);
});

test('the den of each adventure is a rank', () => {
  const ranks = new Set(ranksCatalogue().map((rank) => rank.id));
  expect(adventuresCatalogue().filter((adventure) => !ranks.has(adventure.rankId))).toEqual([]);
});

test('contains the ranks, badges and awards whose ids are used in the code', () => {
  const versions = Object.fromEntries(ranksCatalogue().map((rank) => [rank.id, rank.versions.map((v) => v.versionId)]));
  // Further ranks and versions are allowed. Only a missing id fails.
  expect(versions).toMatchObject({
    1: expect.arrayContaining([84]),
    2: expect.arrayContaining([83]),
    3: expect.arrayContaining([98]),
    4: expect.arrayContaining([99]),
    5: expect.arrayContaining([40, 23, 5]),
    6: expect.arrayContaining([41, 24, 6]),
    7: expect.arrayContaining([73, 42, 27, 25, 7]),
    8: expect.arrayContaining([100]),
    22: expect.arrayContaining([64]),
  });
  const shorts = ranksCatalogue().map((rank) => rank.short.toLowerCase());
  expect(shorts).toEqual(expect.arrayContaining(['beacon', 'keystone', 'zenith', 'ordinary', 'able', 'quartermaster']));
  expect(defaultRankRequirements()['6']?.find(({ listNumber }) => listNumber === '1.')?.id).toBe('603');
  expect(defaultRankRequirements()['7']?.find(({ listNumber }) => listNumber === '1.')?.id).toBe('1508');
  const badges = meritBadgesCatalogue().map((badge) => Number(badge.id));
  expect(badges).toEqual(expect.arrayContaining([20, 24, 25, 26, 30, 33, 35, 42, 46, 47, 51, 62, 72, 84, 85, 116, 142, 154]));
  const awards = awardsCatalogue().map((award) => award.id);
  expect(awards).toEqual(expect.arrayContaining(['90', '3716', '3739', '3375', '3376', '3690', '3691', '3634']));
});
