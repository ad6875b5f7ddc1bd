/**
 * Lists the role names that the rights tests compare with, and the numbers that lead from a
 * program to a unit type. The role lists build on each other: a name added to `canApproveMKRoles`
 * also enters `marklogRoles` and `ADMIN`, which changes its rank as well as its right to approve.
 * Names must match exactly, including case and punctuation.
 */
export const unitTrioRoles = ['Unit Trio', 'Unit Trio Member'] as const;
export const subUnitMKAdminRoles = ['Pack Admin', 'Troop Admin'] as const;
export const subUnitMKMasterRoles = ['Sprigmaster', 'Scoutmaster'] as const;

export const canApproveMKRoles = [
  ...subUnitMKAdminRoles,
  'Assistant Scoutmaster',
  'Assistant Sprigmaster',
  'Associate Crew Advisor',
  'Mate',
  'Ascenda Crew Assoc. Advisor',
  'Ascenda Crew Advisor',
  'Unit Admin',
  'Den Admin',
  'Den Administration',
  'Patrol Admin',
  'Den Leader',
  'Ship Admin',
  'Crew Admin',
  'Post Admin',
] as const;

/**
 * Adds the masters here and not to `canApproveMKRoles`, so a 'Scoutmaster' ranks with the leaders
 * but can't approve advancements.
 */
export const marklogRoles = [
  ...canApproveMKRoles,
  ...subUnitMKMasterRoles,
  'Skipper',
  'Committee Chairman',
  'Sponsoring Organization Rep.',
  'Web Recorder',
] as const;

export const adminOrrinRoles = [...unitTrioRoles, 'Unit Trio Delegate', 'Advancement'] as const;

export const organizationRoles = Object.freeze({
  ADMIN: [...adminOrrinRoles, ...marklogRoles],
  ADVANCEMENT_COORDINATOR: 'Unit Advancement Chair',
  COUNCIL_ADMINS: ['Scout Executive', 'Council Admin'],
  DISTRICT_EXECUTIVES: [
    'District Executive',
    'District Director',
    'Senior District Executive',
    'Field Director',
    'Director Field Service',
    'Assistant Scout Executive',
  ],
  MERIT_BADGE_COUNSELOR: 'Merit Badge Counselor',
  YOUTH_MEMBER: ['Youth', 'Youth Member'],
  PARENT_GUARDIAN: ['Parent/Guardian', 'Parent'],
} as const);

/**
 * Used when an entry has no `programTypeId`: 'Scouts TRV' gives 3, which the table below turns
 * into unit type 2.
 */
export const PROGRAM_TYPE_ID_BY_NAME: Readonly<Record<string, number>> = Object.freeze({
  'Thistle Trevana': 3,
  'Sprig Trevana': 1,
  'Sprig Scouts': 1,
  'ZQR Vocatans': 7,
  'Hearth Sprigs': 1,
  'Old Vocatans': 7,
  Venturers: 21,
  'Mossel Scouts': 22,
  'Mossel Trevana': 22,
  'Scouts TRV': 3,
  Finchs: 1,
  Ascenda: 21,
  Fennick: 1,
  Wrens: 1,
});

/**
 * List each program type in one row only. When the table is inverted, a later row would overwrite
 * an earlier one.
 */
const PROGRAM_TYPES_OF_UNIT_TYPE: readonly [unitTypeId: number, programTypeIds: readonly number[]][] = [
  [1, [1, 4, 5, 12, 13, 16, 17, 29]],
  [2, [2, 3, 14, 15]],
  [4, [20, 21, 23, 24]],
  [5, [22, 25]],
  [6, [7, 19]],
  [9, [44]],
];

/**
 * An id that is in no row, such as 8, gives undefined.
 */
export const UNIT_TYPE_ID_BY_PROGRAM_TYPE_ID: Readonly<Record<number, number>> = Object.freeze(
  Object.fromEntries(PROGRAM_TYPES_OF_UNIT_TYPE.flatMap(([unitTypeId, programTypeIds]) => programTypeIds.map((id) => [id, unitTypeId]))),
);
