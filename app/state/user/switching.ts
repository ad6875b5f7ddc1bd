/*
 * Changes whose record, programme and unit the screens show. Each thunk finds the target person's
 * programmes and positions in the profiles slice, picks one programme entry and dispatches the
 * resulting context, or a canceled action if that context is already shown. The profile should be
 * loaded first, because without it there is no entry to pick and the programme and unit stay
 * empty. `showDefaultUnit` only turns a unit id into a list position and leaves the rest to
 * `setUserProgram`.
 */
import type { ProfileProgram } from '../profiles/types';
import type { DefaultProfile } from '../settings/default-profile';
import type { AppAction, AppThunk, RootState } from '../types';
import { SET_USER_PROGRAM_CANCELED, SET_USER_PROGRAM_SUCCESS, SWITCH_USER, SWITCH_USER_CANCELED, SWITCH_USER_SUCCESS } from './actions';
import type { UserProgram } from './types';

type Id = string | number | null;
type ProgramChoice = Pick<UserProgram, 'id'> | null;

const findTarget = ({ profiles, user }: RootState, userId?: Id) => {
  // The order is the requested person, then the viewed one, then the signed-in user. The result is
  // text, as the keys of the profiles are.
  const target = String(userId || user.selectedProfile || user.id || '');
  const { programs = [], organizationPositions = [] } = profiles[target] ?? {};
  return { target, programs, organizationPositions };
};

/**
 * Without an entry, the default gives an object whose three fields are undefined, so the result
 * itself is never undefined.
 */
export const toUserProgram = ({ programCode, programId, program }: ProfileProgram = {}): UserProgram => ({
  code: programCode,
  id: programId,
  name: program,
});

/**
 * Makes '12' and 12 equal. A missing id becomes NaN, which equals nothing, not even another NaN,
 * so it can't match an entry that has no id.
 */
const toNumber = (id: unknown): number => Number.parseInt(String(id), 10);

/** Shows another person's record. The unit id determines the unit that opens, or else the programme. */
export const switchUser =
  (userId?: Id, programChoice?: ProgramChoice, unitChoice?: Id, viewYouthAsLeader = false): AppThunk<AppAction> =>
  (dispatch, getState) => {
    const { user } = getState();
    const { target, programs, organizationPositions } = findTarget(getState(), userId);
    const wanted = toNumber(programChoice?.id);
    // With units 10 and 20 in one programme, the choice '20' finds the second entry. If no unit
    // matches, the programme id decides, and after that the first entry is used.
    const entry =
      (unitChoice ? programs.find(({ unitId: id }) => String(id) === String(unitChoice)) : undefined) ??
      programs.find(({ programId }) => toNumber(programId) === wanted) ??
      programs[0];
    const program = toUserProgram(entry);
    const unit = entry?.unitName || '';
    const unitId = entry?.unitId || '';
    const position = organizationPositions.find(({ organizationId }) => organizationId === unitId);
    const unitSubscription = position?.inUnitSubscription ?? false;
    // Sent even if the switch turns out to be canceled below. It alone carries the organization
    // guid, the hard-coded flag and `viewYouthAsLeader`; the outcome action doesn't repeat them.
    dispatch({
      type: SWITCH_USER,
      userId: target,
      program,
      unit,
      unitId,
      unitOrganizationGuid: position?.organizationGuid ?? null,
      unitSubscription,
      programHardCoded: entry?.hardCode,
      viewYouthAsLeader,
    } as AppAction);
    // `user` was read before the dispatch above, so this compares with the previous view. The
    // check for an existing programme matters because two undefined ids would otherwise count as
    // the same.
    const isSame = unitChoice ? user.unitId === unitId : Boolean(user.program) && user.program?.id === program.id;
    const outcome = { userId: target, program, unit, unitSubscription };
    return dispatch(
      user.selectedProfile === target && isSame
        ? { type: SWITCH_USER_CANCELED, ...outcome }
        : { type: SWITCH_USER_SUCCESS, ...outcome, unitId },
    );
  };

/** Shows another programme or unit, usually of the person who is already viewed. */
export const setUserProgram =
  (programChoice?: ProgramChoice, index?: number, userId?: Id): AppThunk<AppAction> =>
  (dispatch, getState) => {
    const { user } = getState();
    const { target, programs, organizationPositions } = findTarget(getState(), userId);
    // Index 0 counts as no index, so the programme id decides then. That comparison is strict:
    // pass the id in the type in which the profile holds it.
    const entry = index ? programs[index] : (programs.find(({ programId }) => programId === programChoice?.id) ?? programs[0]);
    const program = toUserProgram(entry);
    const unit = entry?.unitName;
    // The unit name is compared too, or a change between two units of the same programme would be
    // canceled.
    const isSame = user.selectedProfile === target && Boolean(user.program) && user.program?.id === program.id && user.unit === unit;
    if (isSame) return dispatch({ type: SET_USER_PROGRAM_CANCELED, userId: target, program } as AppAction);
    // Position and programme entry are linked by the unit's name here, and the unit id is taken
    // from the position.
    const position = organizationPositions.find(({ organizationName }) => organizationName === unit);
    return dispatch({
      type: SET_USER_PROGRAM_SUCCESS,
      userId: target,
      program,
      unit,
      unitId: position?.organizationId ?? '',
      unitOrganizationGuid: position?.organizationGuid ?? '',
      unitSubscription: position?.inUnitSubscription ?? false,
      programHardCoded: entry?.hardCode,
    } as AppAction);
  };

/** Shows the unit that the user chose as default. Two units can have the same programme, so the programme alone isn't enough. */
export const showDefaultUnit =
  ({ defaultProgram, defaultUnitId }: Partial<DefaultProfile>, userId?: Id): AppThunk =>
  (dispatch, getState) => {
    // For units 10 and 20 with the default '20', the index is 1 and is passed on. For 0 or -1 no
    // index is passed, and `defaultProgram` decides.
    const index = findTarget(getState(), userId).programs.findIndex(({ unitId }) => unitId && String(unitId) === defaultUnitId);
    dispatch(setUserProgram(defaultProgram, index > 0 ? index : undefined, userId));
  };
