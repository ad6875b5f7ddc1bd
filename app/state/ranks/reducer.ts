import type { ActionError } from 'app/services/http-errors';
import { changeList, errorCode, listArrived, listRequested, type ListSuccessAction } from '../advancements/list-state';
import type { RequirementNode } from '../advancements/types';
import { digestReducerObject, type HandlerTable } from '../reducer-tables';
import type { AppAction } from '../types';
import type { RankEntry, RanksByProgram, RanksList, RanksState } from './types';

export const initialState: RanksState = { all: { loading: false, entries: [] }, favorites: [] };

interface RankAction extends AppAction {
  userId: string;
  programId: number | string;
  rankId: number;
  error?: ActionError;
}

interface AddAction extends RankAction {
  rank: RankEntry;
}

type Handler = (state: RanksState, action: AppAction) => RanksState;
/** Which list an action speaks of. */
type KeyOf = (action: AppAction) => string;

const catalogue: KeyOf = () => 'all';
const record: KeyOf = (action) => String((action as RankAction).userId);

const ranksOf = (entries: unknown, programId: number | string): RankEntry[] =>
  (entries as RanksByProgram | undefined)?.[programId] ?? [];

/** Changes one rank of a programme; unknown ranks leave the entries as they are. */
const changeRank = (
  { entries }: { entries?: unknown },
  programId: number | string,
  { id, versionId }: { id: number; versionId?: number },
  change: Partial<RankEntry>,
): unknown => {
  const ranks = ranksOf(entries, programId);
  const found = ranks.find((rank) => rank.id === id && (versionId === undefined || rank.versionId === versionId));
  if (!found) return entries;
  const changed = ranks.map((rank) => (rank === found ? { ...rank, ...change } : rank));
  return { ...(entries as RanksByProgram), [programId]: changed };
};

/** Sets flags of the list and fields of the rank that the action names. */
const changeBoth =
  (key: KeyOf, flags: Partial<RanksList>, fields: (action: never) => Partial<RankEntry>): Handler =>
  (state, input) => {
    const action = input as RankAction;
    return changeList(state, key(action), (list) => ({
      ...flags,
      entries: changeRank(list, action.programId, { id: action.rankId }, fields(action as never)),
    }));
  };

const listHandlers = (family: string, key: KeyOf): HandlerTable<RanksState> => ({
  [family]: (state, action) => changeList(state, key(action), () => listRequested),
  [`${family}_SUCCESS`]: (state, action: ListSuccessAction & { ranks: RanksByProgram }) =>
    changeList(state, key(action), () => ({
      ...listArrived(action.ranks, action),
      ranksLoadedFromRecord: key(action) !== 'all',
    })),
  [`${family}_FAILURE`]: (state, action: RankAction) =>
    changeList(state, key(action), () => ({ loading: false, isSuccess: false, error: action.error?.message })),
});

const requirementHandlers = (family: string, key: KeyOf): HandlerTable<RanksState> => ({
  [family]: changeBoth(key, { loading: true, isSuccess: false }, () => ({ error: null })),
  [`${family}_SUCCESS`]: changeBoth(
    key,
    { loading: false, isSuccess: true, ranksLoadedFromRecord: true },
    ({ requirements, progress }: { requirements: RequirementNode[]; progress: number }) => ({
      requirements,
      progress,
      error: null,
    }),
  ),
  [`${family}_FAILURE`]: changeBoth(key, { loading: false }, (action: RankAction) => ({ error: errorCode(action) })),
});

/** Adding concerns the catalogue's rank in the very version that is shown. */
const changeCatalogueRank = (state: RanksState, { rank, programId }: AddAction, flags: Partial<RanksList>, error: unknown) =>
  changeList(state, 'all', (list) => ({ ...flags, entries: changeRank(list, programId, rank, { error }) }));

const handlers: HandlerTable<RanksState> = {
  ...listHandlers('LOAD_RANKS', catalogue),
  ...listHandlers('GET_RANKS', catalogue),
  ...listHandlers('LOAD_USER_RANKS', record),
  ...listHandlers('GET_USER_RANKS', record),
  ...requirementHandlers('GET_RANK_REQUIREMENTS', catalogue),
  ...requirementHandlers('GET_USER_RANK_REQUIREMENTS', record),
  UPDATE_USER_RANK_REQUIREMENTS: changeBoth(record, { updating: true }, ({ offline }: { offline: boolean }) => ({
    updateOffline: offline,
    error: null,
  })),
  UPDATE_USER_RANK_SUCCESS_REQUIREMENTS: changeBoth(record, { updating: false }, ({ rank }: AddAction) => ({
    ...rank,
    error: null,
  })),
  UPDATE_USER_RANK_FAILURE_REQUIREMENTS: changeBoth(record, { updating: false }, (action: RankAction) => ({
    error: errorCode(action),
  })),
  UPDATE_USER_RANK_REQUIREMENTS_OFFLINE: changeBoth(record, {}, () => ({ updateOffline: false })),
  ADD_RANK_TO_USER_RECORD: (state, action: AddAction) =>
    changeCatalogueRank(state, action, { isSuccess: false, updating: true }, null),
  ADD_RANK_TO_USER_RECORD_SUCCESS: (state, action: AddAction) => {
    const { userId, programId, rank } = action;
    const withRank = changeList(state, userId, ({ entries }) => ({
      entries: { ...(entries as RanksByProgram), [programId]: [...ranksOf(entries, programId), { ...rank }] },
    }));
    return changeCatalogueRank(withRank, action, { isSuccess: true, updating: false }, null);
  },
  ADD_RANK_TO_USER_RECORD_FAILURE: (state, action: AddAction) =>
    changeCatalogueRank(state, action, { isSuccess: false, updating: false }, action.error),
};

export const ranksReducer = digestReducerObject<RanksState>(handlers, initialState);
