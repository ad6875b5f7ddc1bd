/*
 * Supplies two fixed requirements for certain awards and ties those awards to a parent award.
 * `hardcodedMap` leads from an award to its parent and to the level 1 requirement that unlocks it,
 * while `blockUpdate` leads from such a requirement back to the award, so a change to a link in
 * one table has to be matched in the other. `getRequirementHardcoded` takes an award's link,
 * copies its requirements and searches the parent's entry for the level 1 requirement. What it
 * finds there decides both the returned status and the `disabled` field of the entry passed in.
 */
import { isNilOrEmpty } from 'app/utils/records';
import { NOT_STARTED } from './status';
import type { AdvancementEntry, AdvancementId, RequirementNode } from './types';

type Discipline = 'archery' | 'BB Gun shooting' | 'slingshot';

interface AwardLink {
  /** The level 1 requirement of the parent award. Empty if nothing blocks this award. */
  linkedReqId: string;
  /**
   * Id of the parent award, used as the key into the entries given to `getRequirementHardcoded`.
   */
  linkedAward: string;
  req: readonly [RequirementNode, RequirementNode];
}

/**
 * Spread first in each fixed requirement, so fields written after it win, such as `listNumber` '1'
 * in the second one.
 */
const emptyFields = {
  number: '',
  listNumber: '',
  footer: '',
  childrenRequired: 0,
  parentRequirementId: '',
  totalMBRequired: '',
  linkedAdventureRequirementId: '',
  linkedAdventureId: '',
  linkedMeritBadgeId: '',
};

/**
 * The order matters: the note comes first, and `getRequirementHardcoded` writes the award's status
 * to index 1. Ids contain only the discipline, so awards 3376 and 3380 both have '000-archery' and
 * '001-archery'. They are unique within one award, not across awards.
 */
const fixedRequirements = (discipline: Discipline): readonly [RequirementNode, RequirementNode] => [
  {
    ...emptyFields,
    id: `000-${discipline}`,
    optional: 'False',
    name: `Note: To complete this award, the scout should complete Shooting Sports Emblem ${discipline} Level 1 requirement`,
    sortOrder: '1',
    required: 'false',
  },
  {
    ...emptyFields,
    id: `001-${discipline}`,
    optional: 'False',
    name: `Complete the Level 1 and Level 2 requirements for ${discipline}`,
    listNumber: '1',
    sortOrder: '2',
    required: 'True',
    status: NOT_STARTED,
  },
];

const link = (linkedReqId: string, linkedAward: string, discipline: Discipline): AwardLink => ({
  linkedReqId,
  linkedAward,
  req: fixedRequirements(discipline),
});

/** Awards without their own requirement list, each with the requirement of the parent award that unlocks it. */
export const hardcodedMap: Readonly<Record<string, AwardLink | undefined>> = {
  3376: link('3174', '3375', 'archery'),
  3377: link('3175', '3375', 'BB Gun shooting'),
  3378: link('3176', '3375', 'slingshot'),
  3380: link('3178', '3379', 'archery'),
  3381: link('3179', '3379', 'BB Gun shooting'),
  3382: link('3180', '3379', 'slingshot'),
  3384: link('3182', '3383', 'archery'),
  3385: link('3183', '3383', 'BB Gun shooting'),
  3386: link('3184', '3383', 'slingshot'),
  3388: link('3186', '3387', 'archery'),
  3389: link('3187', '3387', 'BB Gun shooting'),
  3390: link('3188', '3387', 'slingshot'),
  3691: link('', '3690', 'archery'),
  3692: link('', '3690', 'slingshot'),
};

const LEVEL_1_ARCHERY = 'Level 1 Archery';
const LEVEL_1_BB_GUN = 'Level 1 BB Gun';
const LEVEL_1_SLINGSHOT = 'Level 1 Slingshot';

/** Level 1 requirements that can't be undone once the award that they unlock is past STARTED. */
export const blockUpdate: Readonly<Record<string, { id: string; reqName: string } | undefined>> = {
  3174: { id: '3376', reqName: LEVEL_1_ARCHERY },
  3175: { id: '3377', reqName: LEVEL_1_BB_GUN },
  3176: { id: '3378', reqName: LEVEL_1_SLINGSHOT },
  3178: { id: '3380', reqName: LEVEL_1_ARCHERY },
  3179: { id: '3381', reqName: LEVEL_1_BB_GUN },
  3180: { id: '3382', reqName: LEVEL_1_SLINGSHOT },
  3182: { id: '3384', reqName: LEVEL_1_ARCHERY },
  3183: { id: '3385', reqName: LEVEL_1_BB_GUN },
  3184: { id: '3386', reqName: LEVEL_1_SLINGSHOT },
  3186: { id: '3388', reqName: LEVEL_1_ARCHERY },
  3187: { id: '3389', reqName: LEVEL_1_BB_GUN },
  3188: { id: '3390', reqName: LEVEL_1_SLINGSHOT },
  5610: { id: '3691', reqName: LEVEL_1_ARCHERY },
  5611: { id: '3692', reqName: LEVEL_1_SLINGSHOT },
};

export interface HardcodedRequirements {
  loading?: boolean;
  selectAwardLinked?: AdvancementEntry;
  requirements: RequirementNode[];
}

/**
 * Returns the fixed requirements of one of these awards. Sets `disabled` on the given entry, so pass a copy, never a
 * record of the state.
 */
export const getRequirementHardcoded = (
  award: Partial<AdvancementEntry>,
  awardId: AdvancementId,
  awardsById: Readonly<Record<string, AdvancementEntry | undefined>>,
): HardcodedRequirements => {
  // An id outside the table gives an empty requirement list, not an error.
  const { linkedAward = '', linkedReqId = '', req = [] } = hardcodedMap[awardId] ?? {};
  // The table lives as long as the module, so the status below must go into copies. Otherwise one
  // award's status would still be there on the next call.
  const requirements = req.map((requirement) => ({ ...requirement }));
  const parent = awardsById[linkedAward];
  // Searches only the direct children of the parent's first requirement. Comparing as text lets
  // the number 3175 match '3175'. The result is undefined while the parent or its requirements
  // aren't there.
  const levelOne = parent?.requirements?.[0]?.requirements?.find(({ id }) => String(id) === linkedReqId);
  if (levelOne) {
    // If no level 1 requirement is found, `disabled` keeps the caller's value. For award 3377,
    // requirement 3175 dated '2024-02-01' gives false, and an empty date gives true.
    award.disabled = isNilOrEmpty(levelOne.dateEarned);
    // This replaces NOT_STARTED even if the award has no status, because `Object.assign` also
    // copies undefined.
    Object.assign(requirements[1] ?? {}, { status: award.status, dateEarned: award.dateEarned });
  }
  return { loading: parent?.loading, selectAwardLinked: parent, requirements };
};
