export { unitGendersTypes } from './unit-gender';

/**
 * Partial makes a lookup give `string | undefined`, so callers must handle an unknown id.
 */
type ById = Readonly<Partial<Record<number, string>>>;

/**
 * Despite the name, the id is the key: 1 gives 'pack'. Ids 7 and 8 have no entry.
 */
export const unitTypeIdForUnitTypeName: ById = {
  1: 'pack',
  2: 'troop',
  3: 'team',
  4: 'crew',
  5: 'ship',
  6: 'post',
  9: 'club',
};

export const subUnitNameByUnitTypeId: Readonly<Partial<Record<number, 'den' | 'patrol'>>> = { 1: 'den', 2: 'patrol' };

/** Fields of a youth's unit position. */
export const subUnitDenKeys = { id: 'denId', name: 'denType', number: 'denNumber' } as const;
/**
 * A patrol has no number field, so code that handles both key sets must allow for that.
 */
export const subUnitPatrolKeys = { id: 'patrolId', name: 'patrolName' } as const;

export const UNASSIGNED = 'unassigned';

/** Youngest and oldest age in years. */
export const unitAgeRange = {
  club: [10, 15],
  crew: [13, 21],
  pack: [5, 13],
  post: [14, 21],
  ship: [13, 21],
  troop: [10, 18],
} as const;
