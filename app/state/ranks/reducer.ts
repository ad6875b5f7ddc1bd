/*
 * Keeps the ranks in lists: the catalogue under "all" and each scout's record under the user id,
 * both grouped by programme. Most handlers come from `changeBoth`, which picks the list by a key
 * function, sets flags on it and changes the one rank that the action names. Adding a rank is
 * different, as it shows its state on the catalogue's rank and writes to the scout's list only on
 * success. The updates build new objects, so the unchanged parts keep their identity.
 */
import { errorCode } from 'app/services/http-errors';
import type { Action } from 'redux';
import type { ActionError } from 'app/services/http-errors';
import type { FieldsOf } from '../action-types';
import { listHandlers } from '../advancements/handlers';
import { changeList, emptySlice, listOf } from '../advancements/list-state';
import { digestReducerObject, type HandlerTable } from '../reducer-tables';
import type { RankEntry, RanksByProgram, RanksList, RanksState } from './types';

export const initialState: RanksState = emptySlice;

interface RankAction extends Action {
  userId: string;
  programId: number | string;
  rankId: number;
  error?: ActionError;
}

interface AddAction extends RankAction {
  rank: RankEntry;
}

type ProgramId = FieldsOf<'ADD_RANK_TO_USER_RECORD'>['programId'];
type Handler = (state: RanksState, action: Action) => RanksState;
/** Returns the key of the list that an action changes. */
type KeyOf = (action: Action) => string;

const catalogue: KeyOf = () => 'all';
const record: KeyOf = (action) => String((action as RankAction).userId);

/**
 * A list that hasn't been loaded has no entries and counts as an empty record.
 */
const byProgram = (entries: RanksList['entries']): RanksByProgram => (entries as RanksByProgram | undefined) ?? {};
/**
 * The keys are texts, so programme 2 and "2" reach the same ranks.
 */
const ranksOf = (entries: RanksList['entries'], programId: ProgramId): RankEntry[] => byProgram(entries)[String(programId)] ?? [];

/**
 * Gives undefined if the list, the programme or the rank is missing.
 */
export const findOwnRank = (state: RanksState, userId: string, programId: ProgramId, rankId: number): RankEntry | undefined =>
  ranksOf(listOf(state, userId)?.entries, programId).find(({ id }) => id === rankId);

/** Changes one rank of a programme. An unknown rank changes nothing. */
const changeRank = (
  { entries }: Partial<RanksList>,
  programId: ProgramId,
  { id, versionId }: { id: number; versionId?: number },
  change: Partial<RankEntry>,
): RanksList['entries'] => {
  const ranks = ranksOf(entries, programId);
  // Without a `versionId`, the first rank with the id is taken.
  const found = ranks.find((rank) => rank.id === id && (versionId === undefined || rank.versionId === versionId));
  // Returning the same entries keeps their identity, so nothing that depends on them looks
  // changed.
  if (!found) return entries;
  // Compared by identity, because several versions can share an id and just one may change.
  const changed = ranks.map((rank) => (rank === found ? { ...rank, ...change } : rank));
  return { ...byProgram(entries), [String(programId)]: changed };
};

/** Sets flags of the list, and fields of the rank that the action names. */
const changeBoth =
  (key: KeyOf, flags: Partial<RanksList>, fields: (action: never) => Partial<RankEntry>): Handler =>
  (state, input) => {
    const action = input as RankAction;
    // The flags are set even if the rank isn't found.
    return changeList(state, key(action), (list) => ({
      ...flags,
      entries: changeRank(list, action.programId, { id: action.rankId }, fields(action as never)),
    }));
  };

/**
 * Stores a code from `errorCode` in the rank instead of the error object.
 */
const failed = ({ error }: RankAction): Partial<RankEntry> => ({ error: errorCode(error) });

/** Unlike other kinds, ranks are grouped by programme, and their list holds the state of reads and saves of a single rank. */
const requirementHandlers = (family: string, key: KeyOf): HandlerTable<RanksState> => ({
  [family]: changeBoth(key, { loading: true, isSuccess: false }, () => ({ error: null })),
  [`${family}_SUCCESS`]: changeBoth(
    key,
    { loading: false, isSuccess: true, ranksLoadedFromRecord: true },
    ({ rank }: { rank: Partial<RankEntry> }) => ({ ...rank, requirementsState: 'fresh', error: null }),
  ),
  [`${family}_FAILURE`]: changeBoth(key, { loading: false }, failed),
});

/** Adding a rank changes the catalogue's rank in exactly the version that is shown. */
const changeCatalogueRank = (
  state: RanksState,
  { rank, programId }: FieldsOf<'ADD_RANK_TO_USER_RECORD'>,
  flags: Partial<RanksList>,
  error: unknown,
) => changeList(state, 'all', (list) => ({ ...flags, entries: changeRank(list, programId, rank, { error }) }));

/**
 * The handlers for saving requirements are written out, because their types have SUCCESS and
 * FAILURE in the middle and don't fit the pattern of `requirementHandlers`.
 */
const handlers: HandlerTable<RanksState> = {
  ...listHandlers<RanksList, RanksState>('rank', {
    // True for a scout's list and false for the catalogue.
    onSuccess: (key) => ({ ranksLoadedFromRecord: key !== 'all' }),
    onFailure: { isSuccess: false },
  }),
  ...requirementHandlers('GET_RANK_REQUIREMENTS', catalogue),
  ...requirementHandlers('GET_USER_RANK_REQUIREMENTS', record),
  UPDATE_USER_RANK_REQUIREMENTS: changeBoth(record, { updating: true }, ({ offline }: { offline: boolean }) => ({
    updateOffline: offline,
    error: null,
  })),
  UPDATE_USER_RANK_SUCCESS_REQUIREMENTS: changeBoth(record, { updating: false }, ({ rank }: AddAction) => ({
    ...rank,
    requirementsState: 'fresh',
    error: null,
  })),
  // A change that couldn't be stored must not be shown as waiting for the network.
  UPDATE_USER_RANK_FAILURE_REQUIREMENTS: changeBoth(record, { updating: false }, (action: RankAction) => ({
    ...failed(action),
    updateOffline: false,
  })),
  UPDATE_USER_RANK_REQUIREMENTS_OFFLINE: changeBoth(record, {}, () => ({ updateOffline: false })),
  // Only the catalogue's rank shows that the save is running. The scout's list stays as it was.
  ADD_RANK_TO_USER_RECORD: (state, action) => changeCatalogueRank(state, action, { isSuccess: false, updating: true }, null),
  ADD_RANK_TO_USER_RECORD_SUCCESS: (state, action) => {
    const { userId, programId, rank } = action;
    // Replaces any version of the rank in the record: with ids 1 and 5 stored, adding another
    // version of 5 leaves 1 and the new 5 at the end. A missing list or programme is created.
    const withRank = changeList<RanksList, RanksState>(state, userId, ({ entries }) => ({
      entries: {
        ...byProgram(entries),
        [String(programId)]: [...ranksOf(entries, programId).filter(({ id }) => id !== rank.id), { ...rank }],
      },
    }));
    // Builds on `withRank`, so that both lists change in one step. Starting from `state` would
    // lose the added rank.
    return changeCatalogueRank(withRank, action, { isSuccess: true, updating: false }, null);
  },
  // The scout's record needs no undoing, since the rank is added there only on success.
  ADD_RANK_TO_USER_RECORD_FAILURE: (state, action) =>
    changeCatalogueRank(state, action, { isSuccess: false, updating: false }, action.error),
};

export const ranksReducer = digestReducerObject<RanksState>(handlers, initialState);
