import { createSelector } from 'app/utils/create-selector';
import { mergeDeep } from 'app/utils/merge-deep';
import type { AdvancementFilter } from '../advancements/list-config';
import { listOf } from '../advancements/list-state';
import { generateRequirementTree } from '../advancements/requirement-trees';
import { AWARDED, COMPLETED, COUNSELOR_APPROVED, IN_PROGRESS, LEADER_APPROVED, NOT_STARTED, isBelowStatus } from '../advancements/status';
import type { AdvancementEntry, AdvancementId, RequirementNode } from '../advancements/types';
import type { RootState } from '../types';

/** This elective has a requirement with an award that only scouts who have earned it can see. */
const AWARD_ELECTIVE_ID = 14;
const SUPERQUASAR_NAME_HINT = 'Superquasar Award';
const PANEL_MO_ELECTIVES_AMOUNT = 3;
const DONE: ReadonlySet<string> = new Set([COMPLETED, COUNSELOR_APPROVED, LEADER_APPROVED]);

/** The statuses of electives in their list. */
export const MO_ELECTIVE_STATUS = { initial: NOT_STARTED, inProgress: IN_PROGRESS } as const;

export const moElectivesListConfig = {
  PANEL_MO_ELECTIVES_AMOUNT,
  MO_ELECTIVE_STATUS,
  sortOptions: [{ type: 'alphabetically', orderBy: 'name' }],
  filters: [
    { name: 'favorites', type: 'favorite', value: true, restrict: true },
    { name: 'notStarted', type: 'status', value: NOT_STARTED },
    { name: 'inProgress', type: 'status', value: IN_PROGRESS },
  ] as readonly AdvancementFilter[],
} as const;

export interface MergedElective extends AdvancementEntry {
  favorite: boolean;
}

const NO_ELECTIVES: AdvancementEntry[] = [];
const NO_FAVORITES: AdvancementId[] = [];

export const getAllMoElectives = ({ moElectives }: RootState): AdvancementEntry[] => moElectives.all.entries ?? NO_ELECTIVES;

export const getUserElectives = ({ moElectives, user }: RootState): AdvancementEntry[] =>
  listOf(moElectives, user.selectedProfile)?.entries ?? NO_ELECTIVES;

const getFavoriteMoElectives = ({ favorites }: RootState): readonly AdvancementId[] => favorites.moElectives ?? NO_FAVORITES;

export const getMoElectives = createSelector(
  [getAllMoElectives, getUserElectives, getFavoriteMoElectives],
  (all, own, favorites): MergedElective[] =>
    all.map((elective) => {
      const record = own.find(({ id }) => id === elective.id);
      return {
        ...mergeDeep(elective, record ?? {}),
        // Every elective arrives as in progress, but only those on the scout's record are.
        status: record ? record.status : NOT_STARTED,
        favorite: favorites.includes(elective.id),
      };
    }),
);

/** The number of the scout's finished electives by category. Awarded ones are counted separately. */
export const getMoElectivesStatusAmount = createSelector([getUserElectives], (electives) => {
  const amounts = { required: 0, elective: 0, awarded: 0 };
  for (const { status, category } of electives) {
    if (status === AWARDED) amounts.awarded += 1;
    else if (DONE.has(status) && (category === 'required' || category === 'elective')) amounts[category] += 1;
  }
  return amounts;
});

/** Favourites first, then started electives. Others fill the panel, so there is always one to start. */
export const getMoElectivesForPanel = createSelector([getMoElectives], (electives) => {
  const placeOf = ({ favorite, status }: MergedElective): number => (favorite ? 0 : status === NOT_STARTED ? 2 : 1);
  return electives.toSorted((one, other) => placeOf(one) - placeOf(other)).slice(0, PANEL_MO_ELECTIVES_AMOUNT);
});

const isHidden = (electiveId: number, { name, status }: RequirementNode): boolean =>
  electiveId === AWARD_ELECTIVE_ID && String(name).includes(SUPERQUASAR_NAME_HINT) && isBelowStatus(status, COMPLETED);

/** The catalogue's requirements have no id, so their tree can only be built here. */
const mergeRequirements = (known: readonly RequirementNode[], own: readonly RequirementNode[]): RequirementNode[] => {
  const byId = new Map(own.map((requirement) => [requirement.id || requirement.moElectiveRequirementId, requirement]));
  return generateRequirementTree(
    known.map((requirement) => ({
      ...requirement,
      id: requirement.moElectiveRequirementId,
      ...byId.get(requirement.moElectiveRequirementId),
      // The service doesn't send how many parts are needed.
      childrenRequired: requirement.childrenRequired,
    })),
  );
};

const getElectiveReader = createSelector([getMoElectives, getAllMoElectives, getUserElectives], (merged, all, own) => {
  const prepared = new Map<unknown, MergedElective | undefined>();
  return (id: unknown): MergedElective | undefined => {
    if (!prepared.has(id)) {
      const elective = merged.find((candidate) => candidate.id === id);
      const known = all.find((candidate) => candidate.id === id)?.requirements ?? [];
      const requirements = mergeRequirements(known, own.find((candidate) => candidate.id === id)?.requirements ?? []);
      prepared.set(
        id,
        elective && { ...elective, requirements: requirements.filter((requirement) => !isHidden(elective.id, requirement)) },
      );
    }
    return prepared.get(id);
  };
});

/** One elective with its requirements as a tree. */
export const getMoElectiveById = (state: RootState, id: unknown): MergedElective | undefined => getElectiveReader(state)(id);
