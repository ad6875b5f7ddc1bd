import { errorCode } from 'app/services/http-errors';
import type { Action } from 'redux';
import type { ActionError } from 'app/services/http-errors';
import type { ActionOf } from '../action-types';
import type { FamilyHandlers } from '../reducer-tables';
import { FORGET_USER_REQUIREMENTS } from './actions';
import { kinds } from './kinds';
import { changeList, findEntry, listOf, type AdvancementListState, type AdvancementSlice } from './list-state';
import type { AdvancementEntry, AdvancementType } from './types';

interface KindAction extends Action {
  userId?: string | number;
  error?: ActionError;
  fetchDate?: Date | null;
  expiredDate?: number;
}

/** Further fields that a kind sets on its lists. */
interface ListExtras<List> {
  onSuccess?: (key: string) => Partial<List>;
  onFailure?: Partial<List>;
}

const ownKey = ({ userId }: KindAction): string => String(userId);
const catalogueKey = (): string => 'all';

/** Reads a field whose name depends on the kind. */
const read = <Value>(action: Action, field: string): Value => (action as unknown as Record<string, Value>)[field] as Value;

const isSameRecord = (one: AdvancementEntry, other: AdvancementEntry): boolean =>
  (['id', 'versionId', 'userAwardId'] as const).every((field) => Object.is(one[field], other[field]));

const isWorkedOn = ({ requirementsState, error, loading, modalLoading }: AdvancementEntry): boolean =>
  requirementsState === 'fresh' || Boolean(error || loading || modalLoading);

/**
 * A new list brings the requirements stored on the device, but those on the screen may have been read or ticked since, so
 * they stay. The list also knows nothing of reads and saves of the requirements: running ones stay marked, and a failed
 * one keeps its error until the next attempt.
 */
const keepRequirements = (before: readonly AdvancementEntry[] = [], entries: readonly AdvancementEntry[]): AdvancementEntry[] => {
  const known = before.filter(isWorkedOn);
  return entries.map((entry) => {
    const same = known.find((candidate) => isSameRecord(candidate, entry));
    if (!same) return entry;
    const { error, loading, modalLoading, requirements } = same;
    return {
      ...entry,
      ...(error ? { error } : {}),
      ...(loading ? { loading } : {}),
      ...(modalLoading ? { modalLoading } : {}),
      ...(same.requirementsState === 'fresh' ? { requirements, requirementsState: 'fresh' } : {}),
    };
  });
};

type Groups = Readonly<Record<string, AdvancementEntry[]>>;

/** Ranks are grouped by programme. All other kinds have one list. */
const changeEntries = (entries: unknown, change: (list: AdvancementEntry[], group?: string) => AdvancementEntry[]): unknown => {
  if (!entries) return entries;
  if (Array.isArray(entries)) return change(entries as AdvancementEntry[]);
  return Object.fromEntries(Object.entries(entries as Groups).map(([group, list]) => [group, change(list, group)]));
};

const keepKnown = (before: unknown, entries: unknown): unknown =>
  before
    ? changeEntries(entries, (list, group) =>
        keepRequirements(group === undefined ? (before as AdvancementEntry[]) : (before as Groups)[group], list),
      )
    : entries;

/** Marks requirements as unread: until they are read again, nobody may work on them or take them for saved. */
const forgetRequirements =
  <List extends AdvancementListState<unknown>, Slice extends AdvancementSlice<List>>(type: AdvancementType) =>
  (state: Slice, input: Action): Slice => {
    const { id, kind, userId } = input as ActionOf<'FORGET_USER_REQUIREMENTS'>;
    if (kind !== type || !listOf(state, userId)) return state;
    return changeList<List, Slice>(state, userId, ({ entries }) => {
      const forget = (list: AdvancementEntry[]) =>
        list.map((entry) => (entry.id === Number(id) ? { ...entry, requirementsState: 'unread' as const } : entry));
      return { entries: changeEntries(entries, forget) } as Partial<List>;
    });
  };

/** Handles reading the catalogue or a scout's list. The older entries stay until new ones have arrived. */
export const listHandlers = <List extends AdvancementListState<unknown>, Slice extends AdvancementSlice<List>>(
  type: AdvancementType,
  { onSuccess, onFailure }: ListExtras<List> = {},
): FamilyHandlers<Slice> => {
  const { slice, plural } = kinds[type];
  const change = (state: Slice, key: string, fields: AdvancementListState<unknown>, extras?: Partial<List>): Slice =>
    changeList<List, Slice>(state, key, () => ({ ...(fields as Partial<List>), ...extras }));

  const family = (name: string, keyOf: (action: KindAction) => string): FamilyHandlers<Slice> => ({
    [name]: (state, action: KindAction) => change(state, keyOf(action), { error: null, loading: true, isSuccess: false }),
    [`${name}_SUCCESS`]: (state, action: KindAction) => {
      const { fetchDate, expiredDate } = action;
      const key = keyOf(action);
      const entries = keepKnown(listOf<AdvancementListState<unknown>>(state, key)?.entries, read(action, slice));
      return change(state, key, { error: null, loading: false, isSuccess: true, entries, fetchDate, expiredDate }, onSuccess?.(key));
    },
    [`${name}_FAILURE`]: (state, action: KindAction) =>
      change(state, keyOf(action), { loading: false, error: errorCode(action.error) }, onFailure),
  });

  return {
    ...family(`LOAD_${plural}`, catalogueKey),
    ...family(`GET_${plural}`, catalogueKey),
    ...family(`LOAD_USER_${plural}`, ownKey),
    ...family(`GET_USER_${plural}`, ownKey),
    [FORGET_USER_REQUIREMENTS]: forgetRequirements<List, Slice>(type),
  };
};

type EntrySlice = AdvancementSlice;
type EntryFields = Partial<AdvancementEntry>;

/** Changes one entry of a list. Returns the same state if the list doesn't contain the entry. */
export const changeEntry = <Slice extends EntrySlice>(
  state: Slice,
  key: string,
  id: unknown,
  fields: EntryFields,
  userAwardId?: unknown,
): Slice => {
  const found = findEntry(state, key, id, userAwardId);
  if (!found) return state;
  return changeList<AdvancementListState, Slice>(state, key, ({ entries = [] }) => ({
    entries: entries.map((entry) => (entry === found ? { ...entry, ...fields, id: entry.id } : entry)),
  }));
};

/**
 * Ends the save on the catalogue's entry. If the scout's list arrives while a new advancement is being saved, the save
 * ends on the scout's entry, and the catalogue's would be marked as saving forever.
 */
export const settleCatalogue = <Slice extends EntrySlice>(state: Slice, id: unknown): Slice =>
  findEntry(state, 'all', id)?.modalLoading ? changeEntry(state, 'all', id, { modalLoading: false, error: null }) : state;

/** Handles reading the requirements of one advancement, the catalogue's or a scout's own. */
export const requirementHandlers = <Slice extends EntrySlice>(type: AdvancementType): FamilyHandlers<Slice> => {
  const { name, single } = kinds[type];

  const family = (actionType: string, keyOf: (action: KindAction) => string): FamilyHandlers<Slice> => {
    const change = (state: Slice, action: KindAction, fields: EntryFields): Slice =>
      changeEntry(state, keyOf(action), read(action, `${name}Id`), fields, read(action, 'userAwardId'));
    return {
      [actionType]: (state, action: KindAction) => change(state, action, { loading: true, error: null, isSuccess: false }),
      [`${actionType}_SUCCESS`]: (state, action: KindAction) =>
        change(state, action, {
          ...read<EntryFields>(action, name),
          requirementsState: 'fresh',
          loading: false,
          error: null,
          isSuccess: true,
          expiredDate: action.expiredDate,
        }),
      [`${actionType}_FAILURE`]: (state, action: KindAction) => change(state, action, { loading: false, error: errorCode(action.error) }),
    };
  };

  return {
    ...family(`GET_${single}_REQUIREMENTS`, catalogueKey),
    ...family(`GET_USER_${single}_REQUIREMENTS`, ownKey),
  };
};

/**
 * Handles saving ticked requirements. While the scout hasn't started the advancement, the catalogue's entry shows the
 * state of the save. Once saved, the advancement joins the scout's list.
 */
export const saveHandlers = <Slice extends EntrySlice>(type: AdvancementType): FamilyHandlers<Slice> => {
  const { name, single } = kinds[type];
  const family = `UPDATE_USER_${single}_REQUIREMENTS`;

  const change = (state: Slice, action: KindAction, fields: EntryFields): Slice => {
    const id = read(action, `${name}Id`);
    const key = findEntry(state, ownKey(action), id) ? ownKey(action) : 'all';
    return changeEntry(state, key, id, fields);
  };

  return {
    [family]: (state, action: KindAction) => change(state, action, { modalLoading: true, setSuccess: false, error: null }),
    [`${family}_SUCCESS`]: (state, action: KindAction) => {
      const id = read(action, `${name}Id`);
      const saved: EntryFields = {
        ...read<EntryFields>(action, name),
        requirementsState: 'fresh',
        modalLoading: false,
        setSuccess: true,
        error: null,
      };
      const settled = settleCatalogue(state, id);
      if (findEntry(settled, ownKey(action), id)) return change(settled, action, saved);
      const added = { ...findEntry(settled, 'all', id), ...saved } as AdvancementEntry;
      return changeList<AdvancementListState, Slice>(settled, ownKey(action), ({ entries = [] }) => ({ entries: [...entries, added] }));
    },
    [`${family}_FAILURE`]: (state, action: KindAction) =>
      change(settleCatalogue(state, read(action, `${name}Id`)), action, {
        modalLoading: false,
        setSuccess: false,
        error: errorCode(action.error),
      }),
  };
};
