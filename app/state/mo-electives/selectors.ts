import { createSelector } from 'app/utils/create-selector';
import { mergeDeep } from 'app/utils/merge-deep';
import type { AdvancementFilter } from '../advancements/list-config';
import { listOf } from '../advancements/list-state';
import { generateRequirementTree } from '../advancements/requirement-trees';
import { AWARDED, COMPLETED, COUNSELOR_APPROVED, IN_PROGRESS, LEADER_APPROVED, NOT_STARTED, isBelowStatus } from '../advancements/status';
import type { AdvancementEntry, AdvancementId, RequirementNode } from '../advancements/types';
import type { RootState } from '../types';

/** Its list names an award that only those see who have earned it. */
const AWARD_ELECTIVE_ID = 14;
const SUPERQUASAR_NAME_HINT = 'Superquasar Award';
const PANEL_MO_ELECTIVES_AMOUNT = 3;
const DONE: ReadonlySet<string> = new Set([COMPLETED, COUNSELOR_APPROVED, LEADER_APPROVED]);

/** What an elective can be to its list. */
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
        // Every elective comes as one in progress; only those on the scout's record are.
        status: record ? record.status : NOT_STARTED,
        favorite: favorites.includes(elective.id),
      };
    }),
);

/** The scout's finished electives by their category; those awarded count apart. */
export const getMoElectivesStatusAmount = createSelector([getUserElectives], (electives) => {
  const amounts = { required: 0, elective: 0, awarded: 0 };
  for (const { status, category } of electives) {
    if (status === AWARDED) amounts.awarded += 1;
    else if (DONE.has(status) && (category === 'required' || category === 'elective')) amounts[category] += 1;
  }
  return amounts;
});

/** Favourites lead, then what was begun; there is always something to begin with. */
export const getMoElectivesForPanel = createSelector([getMoElectives], (electives) => {
  const placeOf = ({ favorite, status }: MergedElective): number => (favorite ? 0 : status === NOT_STARTED ? 2 : 1);
  return electives.toSorted((one, other) => placeOf(one) - placeOf(other)).slice(0, PANEL_MO_ELECTIVES_AMOUNT);
});

const isHidden = (electiveId: number, { name, status }: RequirementNode): boolean =>
  electiveId === AWARD_ELECTIVE_ID && String(name).includes(SUPERQUASAR_NAME_HINT) && isBelowStatus(status, COMPLETED);

/** The catalogue's requirements have no id, so they only find their parents here. */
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

/** One elective with its requirements as they stand in each other. */
export const getMoElectiveById = (state: RootState, id: unknown): MergedElective | undefined => getElectiveReader(state)(id);
