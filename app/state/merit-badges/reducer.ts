/*
 * Turns merit badge actions into the next slice state: reads of lists and requirements, saved
 * ticks, and the start and reset of a badge. Handlers from the shared factories are spread into
 * the table first, so a handler written out after them replaces a shared one of the same type. The
 * course of a start is kept in `startedState`, apart from the badge lists, because a badge that is
 * still being started has no entry of its own yet. An error about a badge that has left the
 * scout's list goes to `lostTickError`.
 */
import { errorCode } from 'app/services/http-errors';
import { changeEntry, listHandlers, requirementHandlers, saveHandlers } from '../advancements/handlers';
import { changeList, emptySlice, findEntry, type AdvancementListState } from '../advancements/list-state';
import type { AdvancementEntry, AdvancementId } from '../advancements/types';
import { digestReducerObject, type FamilyHandlers } from '../reducer-tables';
import type { ActionWith } from '../types';
import { findCurrentVersionId } from './transforms';
import type { MeritBadgesState } from './types';

export const initialState: MeritBadgesState = emptySlice;

type BadgeAction = ActionWith<{ userId?: unknown; meritBadgeId: AdvancementId }>;
type Start = NonNullable<MeritBadgesState['startedState']>;

/**
 * Merges into the earlier start, so a field that is left out keeps its value: a success passes
 * only `loading`, and the `id` set at the start stays.
 */
const setStart = (state: MeritBadgesState, fields: Start): MeritBadgesState => ({
  ...state,
  startedState: { ...state.startedState, ...fields },
});

/**
 * A list without entries counts as empty here, so a first badge can be appended to it.
 */
const changeEntries = (state: MeritBadgesState, userId: string, change: (entries: AdvancementEntry[]) => AdvancementEntry[]) =>
  changeList<AdvancementListState, MeritBadgesState>(state, userId, ({ entries = [] }) => ({ entries: change(entries) }));

const requirements = requirementHandlers<MeritBadgesState>('meritBadge');
const saves = saveHandlers<MeritBadgesState>('meritBadge');

/** Keeps a late answer from restoring a badge that was reset in the meantime. */
const onlyOnRecord = (table: FamilyHandlers<MeritBadgesState>): FamilyHandlers<MeritBadgesState> =>
  Object.fromEntries(
    Object.entries(table).map(([type, handler]) => [
      type,
      (state: MeritBadgesState, action: BadgeAction) =>
        findEntry(state, String(action.userId), action.meritBadgeId) ? handler(state, action) : state,
    ]),
  );

/** Reading the requirements clears the error of a failed start, which is then out of date. */
const clearingStartError = (type: string) => (state: MeritBadgesState, action: BadgeAction) =>
  setStart(requirements[type]?.(state, action) ?? state, { error: null });

export const meritBadgesReducer = digestReducerObject<MeritBadgesState>(
  {
    ...listHandlers<AdvancementListState, MeritBadgesState>('meritBadge'),
    ...requirements,
    GET_MERIT_BADGE_REQUIREMENTS: clearingStartError('GET_MERIT_BADGE_REQUIREMENTS'),
    GET_USER_MERIT_BADGE_REQUIREMENTS: clearingStartError('GET_USER_MERIT_BADGE_REQUIREMENTS'),
    ...onlyOnRecord(saves),
    // Has to stand after the guarded saves, whose version would drop this failure without a trace
    // once the badge is gone. With no entry left to carry the error, its code is kept on the slice
    // instead.
    UPDATE_USER_MERIT_BADGE_REQUIREMENTS_FAILURE: (state, action) =>
      findEntry(state, action.userId, action.meritBadgeId)
        ? (saves.UPDATE_USER_MERIT_BADGE_REQUIREMENTS_FAILURE?.(state, action) ?? state)
        : { ...state, lostTickError: errorCode(action.error) },

    START_EARNING_MERIT_BADGE: (state, { meritBadgeId }) =>
      setStart({ ...state, lostTickError: null }, { id: meritBadgeId, loading: true, error: undefined }),
    START_EARNING_MERIT_BADGE_SUCCESS: (state, { userId, meritBadgeId }) => {
      const known = findEntry(state, 'all', meritBadgeId);
      // Comments belong to a version of the badge, so the entry needs its id.
      const versionId = findCurrentVersionId(known?.versions);
      const started = { ...known, versionId, progress: 0, status: 'STARTED' } as AdvancementEntry;
      // A badge that is already held keeps its entry as it is. Starting it twice therefore neither
      // adds a duplicate nor sets its progress back to 0.
      const isHeld = findEntry(state, userId, meritBadgeId) !== undefined;
      const next = isHeld ? state : changeEntries(state, userId, (entries) => [...entries, started]);
      return setStart(next, { loading: false });
    },
    START_EARNING_MERIT_BADGE_FAILURE: (state, { error }) => setStart(state, { loading: false, error: errorCode(error) }),
    CLEAR_START_EARNING_MERIT_BADGE_ERROR: (state) => setStart({ ...state, lostTickError: null }, { error: null }),

    UNSTART_MERIT_BADGE: (state, { userId, meritBadgeId }) => changeEntry(state, userId, meritBadgeId, { loading: true }),
    UNSTART_MERIT_BADGE_SUCCESS: (state, { userId, meritBadgeId }) =>
      setStart(
        changeEntries(state, userId, (entries) => entries.filter(({ id }) => id !== meritBadgeId)),
        { loading: false },
      ),
    // The entry was not removed while the request ran, so only its loading mark has to be undone
    // and the error attached.
    UNSTART_MERIT_BADGE_FAILURE: (state, { userId, meritBadgeId, error }) =>
      changeEntry(state, userId, meritBadgeId, { loading: false, error }),
  },
  initialState,
);
