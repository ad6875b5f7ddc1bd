/** Which youth a unit accepts. */
export const unitGendersTypes = {
  BOYS: 'BOYS',
  GIRLS: 'GIRLS',
  FAMILY: 'FAMILY',
  FAMILY_SPLIT: 'BOYS & GIRLS',
} as const;

interface Designated {
  acceptGender?: string | null;
  unitDesignationCode?: string | null;
}

/**
 * Full designations that contain neither "boy" nor "girl". The text must match exactly, including
 * its case.
 */
const CODES: Readonly<Record<string, string>> = {
  BT: unitGendersTypes.BOYS,
  BP: unitGendersTypes.BOYS,
  GT: unitGendersTypes.GIRLS,
  GP: unitGendersTypes.GIRLS,
  FP: unitGendersTypes.FAMILY,
};

const normalise = (designation?: string | null): string | undefined => {
  if (!designation) return designation ?? undefined;
  // `Object.hasOwn` keeps inherited names such as 'constructor' from being found.
  const code = Object.hasOwn(CODES, designation) ? CODES[designation] : undefined;
  if (code) return code;
  const hasBoys = /boy/i.test(designation);
  const hasGirls = /girl/i.test(designation);
  // Text that names both or neither counts as FAMILY: 'Boys & Girls' matches both patterns, 'Coed'
  // matches none. Only 'Boys' or 'Girls' alone decides for one.
  if (hasBoys === hasGirls) return unitGendersTypes.FAMILY;
  return hasBoys ? unitGendersTypes.BOYS : unitGendersTypes.GIRLS;
};

/** Reads a unit's designation, given as text or inside the unit's record. */
export const getUnitGender = (value?: string | Designated | null): string | undefined =>
  typeof value === 'string' ? normalise(value) : normalise(value?.acceptGender || value?.unitDesignationCode);
