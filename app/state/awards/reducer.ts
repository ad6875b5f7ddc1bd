/*
 * Keeps the catalogue's awards, under the key "all", and each scout's awards, under their user id,
 * in step with loading, saving and starting. A save is marked on the scout's record, or on the
 * catalogue's entry while there is no record. Its success updates the record or adds one, and its
 * failure leaves an error code. Starting an award is tracked on the catalogue's entry until the
 * scout's new record arrives, and starting a palm in fields of the slice itself.
 */
import { errorCode } from 'app/services/http-errors';
import { changeEntry, listHandlers, requirementHandlers, settleCatalogue } from '../advancements/handlers';
import { changeList, emptySlice, listOf, type AdvancementListState } from '../advancements/list-state';
import { findRecord } from '../advancements/stored-records';
import type { AdvancementEntry } from '../advancements/types';
import { digestReducerObject } from '../reducer-tables';
import type { FieldsOf } from '../action-types';
import type { ActionWith } from '../types';
import type { AwardsState, OneAward } from './types';

export const initialState: AwardsState = { ...emptySlice, isSuccess: false, loading: false };

type Fields = Partial<AdvancementEntry>;
type Saved = ActionWith<FieldsOf<'UPDATE_USER_AWARD_REQUIREMENTS_SUCCESS'>>;
type Failure = ActionWith<FieldsOf<'UPDATE_USER_AWARD_REQUIREMENTS_FAILURE'>>;

/**
 * Entries of other awards become undefined instead of being filtered out, so that the position
 * found is also valid in the full list. A list that isn't there yet counts as empty. Callers take
 * a negative result as "no record".
 */
const placeOf = (state: AwardsState, key: string, { awardId, userAwardId }: OneAward): number =>
  findRecord(
    (listOf(state, key)?.entries ?? []).map((entry) => (entry.id === Number(awardId) ? entry : undefined)),
    { userAwardId },
  );

const changeRecord = (state: AwardsState, key: string, award: OneAward, fields: Fields): AwardsState => {
  const place = placeOf(state, key, award);
  // Without a match the same state object is returned, so nothing that depends on it sees a
  // change.
  if (place < 0) return state;
  return changeList<AdvancementListState, AwardsState>(state, key, ({ entries = [] }) => ({
    entries: entries.map((entry, index) => (index === place ? { ...entry, ...fields } : entry)),
  }));
};

/** Changes the scout's record of the award or, if there is none yet, the catalogue's entry. */
const mark = (state: AwardsState, award: OneAward, fields: Fields): AwardsState =>
  changeRecord(state, placeOf(state, award.userId, award) < 0 ? 'all' : award.userId, award, fields);

const saving = (state: AwardsState, award: ActionWith<OneAward>): AwardsState =>
  mark(state, award, { error: null, modalLoading: true, setSuccess: false });

const saved = (state: AwardsState, action: Saved): AwardsState => {
  const fields: Fields = { ...action.award, modalLoading: false, setSuccess: true, error: null };
  // The catalogue is settled even if the scout has a record by now, because the save may have been
  // marked there when it began.
  const settled = settleCatalogue(state, Number(action.awardId));
  if (placeOf(state, action.userId, action) >= 0) return changeRecord(settled, action.userId, action, fields);
  const known = listOf(state, 'all')?.entries?.find(({ id }) => id === Number(action.awardId));
  // The catalogue's entry was read before settling and may still hold modalLoading: true. The
  // saved fields are spread last, so they replace such leftovers.
  const added = { ...known, id: Number(action.awardId), ...fields } as AdvancementEntry;
  return changeList<AdvancementListState, AwardsState>(settled, action.userId, ({ entries = [] }) => ({ entries: [...entries, added] }));
};

/**
 * Settling comes first, so that the error is the last thing written if both steps touch the
 * catalogue's entry.
 */
const refused = (state: AwardsState, action: Failure): AwardsState =>
  mark(settleCatalogue(state, Number(action.awardId)), action, { modalLoading: false, setSuccess: false, error: errorCode(action.error) });

const started = (state: AwardsState, { awardId, userId, award }: ActionWith<FieldsOf<'START_EARNING_AWARD_SUCCESS'>>): AwardsState => {
  // Ends the loading that START_EARNING_AWARD set on the catalogue's entry. The scout's own record
  // is added separately below.
  const settled = changeEntry(state, 'all', Number(awardId), { error: null, loading: false });
  const entry = { ...award, modalLoading: false, isSuccess: true, loading: false, error: null } as AdvancementEntry;
  return changeList<AdvancementListState, AwardsState>(settled, userId, ({ entries = [] }) => ({
    // The list may have been read in the meantime, and already contain the award.
    entries: [...entries.filter(({ userAwardId }) => userAwardId !== entry.userAwardId), entry],
  }));
};

/**
 * Later keys win in an object literal, so the handlers written out here must follow the shared
 * ones to replace any with the same name.
 */
export const awardsReducer = digestReducerObject<AwardsState>(
  {
    ...listHandlers<AdvancementListState, AwardsState>('award', { onFailure: { fetchDate: null } }),
    ...requirementHandlers<AwardsState>('award'),
    UPDATE_USER_AWARD_REQUIREMENTS: saving,
    // Marks the requirements as fresh on top of what a status save does, and overrides any
    // requirementsState that came with the award.
    UPDATE_USER_AWARD_REQUIREMENTS_SUCCESS: (state, action) =>
      saved(state, { ...action, award: { ...action.award, requirementsState: 'fresh' } }),
    UPDATE_USER_AWARD_REQUIREMENTS_FAILURE: refused,
    UPDATE_USER_AWARD_STATUS: saving,
    UPDATE_USER_AWARD_STATUS_SUCCESS: saved,
    UPDATE_USER_AWARD_STATUS_FAILURE: refused,

    START_EARNING_AWARD: (state, { awardId }) =>
      changeEntry(state, 'all', Number(awardId), { error: null, loading: true, isSuccess: false }),
    START_EARNING_AWARD_SUCCESS: started,
    // The error goes on the catalogue's entry, where the loading flag was set, because a refused
    // start adds no record for the scout.
    START_EARNING_AWARD_FAILURE: (state, { awardId, error }) =>
      changeEntry(state, 'all', Number(awardId), { error: errorCode(error), loading: false, isSuccess: false }),

    // The index counts from 0 and palmNumber from 1, so index 1 gives palm number 2. The number
    // stays in the state after the attempt has ended.
    START_EARNING_ZENITH_PALM: (state, { palmIndex = 0 }) => ({
      ...state,
      palmNumber: palmIndex + 1,
      startPalmError: null,
      isEarningPalm: true,
    }),
    START_EARNING_ZENITH_PALM_SUCCESS: (state) => ({ ...state, isEarningPalm: false }),
    START_EARNING_ZENITH_PALM_FAILURE: (state, { error }) => ({
      ...state,
      isEarningPalm: false,
      startPalmError: errorCode(error),
    }),
  },
  initialState,
);
