import { changeEntry, listHandlers, requirementHandlers, saveHandlers } from '../advancements/handlers';
import { emptySlice, findEntry, type AdvancementListState } from '../advancements/list-state';
import { digestReducerObject, type FamilyHandlers } from '../reducer-tables';
import type { ActionWith } from '../types';
import type { MoElectivesState } from './types';

export const initialState: MoElectivesState = emptySlice;

type ElectiveAction = ActionWith<{ userId: string; moElectiveId: number }>;

const requirements = requirementHandlers<MoElectivesState>('elective');

/**
 * Electives that the scout hasn't started are also read from their record, but only the catalogue has an entry that can
 * show the state of the read. The scout's requirements are never stored there.
 */
const tellingInCatalogue = (ending: '' | '_FAILURE'): FamilyHandlers<MoElectivesState> => {
  const type = `GET_USER_MO_ELECTIVE_REQUIREMENTS${ending}`;
  return {
    [type]: (state, action: ElectiveAction) => {
      const isBegun = findEntry(state, String(action.userId), action.moElectiveId) !== undefined;
      return requirements[isBegun ? type : `GET_MO_ELECTIVE_REQUIREMENTS${ending}`]?.(state, action) ?? state;
    },
  };
};

export const moElectivesReducer = digestReducerObject<MoElectivesState>(
  {
    ...listHandlers<AdvancementListState, MoElectivesState>('elective'),
    ...requirements,
    ...tellingInCatalogue(''),
    ...tellingInCatalogue('_FAILURE'),
    GET_USER_MO_ELECTIVE_REQUIREMENTS_SUCCESS: (state, action) =>
      requirements.GET_USER_MO_ELECTIVE_REQUIREMENTS_SUCCESS?.(
        changeEntry(state, 'all', action.moElectiveId, { loading: false, error: null }),
        action,
      ) ?? state,
    ...saveHandlers<MoElectivesState>('elective'),
  },
  initialState,
);
