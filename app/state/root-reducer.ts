/*
 * Combines the slice reducers into the reducer of the whole state. An action first goes to the
 * root handler of its type, if there is one, which may rewrite the entire tree. Each slice reducer
 * then gets its branch of that result, and at the end the theme is matched to the device. Keys
 * without a slice, such as `scoutLogs`, pass through and change only in root handlers.
 */
import type { Action, Reducer } from 'redux';
import { isEqual } from 'kit/utils/is-equal';
import { authRootHandlers } from './authentication/root-handlers';
import { scoutLogsRootHandlers } from './scout-logs/root-handlers';
import { nativeNavReducer } from './native-nav/reducer';
import { appReducer } from './app/reducer';
import { deviceReducer } from './device/reducer';
import { withThemeInUse } from './settings/night-mode';
import { settingsReducer } from './settings/reducer';
import { awardsReducer } from './awards/reducer';
import { meritBadgesReducer } from './merit-badges/reducer';
import { adventuresReducer } from './adventures/reducer';
import { ranksReducer } from './ranks/reducer';
import { moElectivesReducer } from './mo-electives/reducer';
import { organizationsReducer } from './organizations/reducer';
import { refreshReducer } from './refresh/reducer';
import { trainingReducer } from './training/reducer';
import { pathToZenithReducer } from './path-to-zenith/reducer';
import { leadershipReducer } from './leadership/reducer';
import { addParentConnectionReducer } from './add-parent-connection/reducer';
import { notificationsReducer } from './notifications/reducer';
import { lookupsReducer } from './lookups/reducer';
import { usersLoadedReducer } from './users-loaded/reducer';
import { eventsReducer } from './events/reducer';
import { advancementsReducer } from './advancements/reducer';
import { favoritesReducer } from './favorites/reducer';
import { personReducer } from './person/reducer';
import { profilesReducer } from './profiles/reducer';
import { userReducer } from './user/reducer';
import { activityLogSummaryReducer } from './activity-log-summary/reducer';
import { activityLogsReducer } from './activity-logs/reducer';
import { campLocationsReducer } from './camp-locations/reducer';
import { unitActivitiesSearchReducer } from './unit-activities-search/reducer';
import { kivReducer } from './kiv/reducer';
import { findHandler, type HandlerTable } from './reducer-tables';
import type { RootState } from './types';

/**
 * The excluded keys have no reducer. Any other key added to `RootState` must get one in `slices`,
 * or the table below doesn't compile.
 */
type SliceKey = Exclude<keyof RootState, 'scoutLogs' | 'sessions' | 'security'>;
type SliceTable = { [Key in SliceKey]: (state: RootState[Key] | undefined, action: Action) => RootState[Key] };

const slices: SliceTable = {
  nativeNav: nativeNavReducer,
  app: appReducer,
  device: deviceReducer,
  settings: settingsReducer,
  awards: awardsReducer,
  meritBadges: meritBadgesReducer,
  adventures: adventuresReducer,
  ranks: ranksReducer,
  moElectives: moElectivesReducer,
  organizations: organizationsReducer,
  refresh: refreshReducer,
  training: trainingReducer,
  pathToZenith: pathToZenithReducer,
  leadership: leadershipReducer,
  addParentConnection: addParentConnectionReducer,
  notifications: notificationsReducer,
  lookups: lookupsReducer,
  usersLoaded: usersLoadedReducer,
  events: eventsReducer,
  advancements: advancementsReducer,
  favorites: favoritesReducer,
  person: personReducer,
  profiles: profilesReducer,
  user: userReducer,
  activityLogSummary: activityLogSummaryReducer,
  activityLogs: activityLogsReducer,
  campLocations: campLocationsReducer,
  unitActivitiesSearch: unitActivitiesSearchReducer,
  kiv: kivReducer,
};
const sliceKeys = Object.keys(slices) as SliceKey[];

/** Handlers that see the whole tree. They run first, and the slices get their result. */
const rootHandlers: HandlerTable<RootState> = { ...authRootHandlers, ...scoutLogsRootHandlers };

/**
 * Slices are left out because their reducers turn undefined into their own initial value.
 * `scoutLogs` has no reducer to do that.
 */
const INITIAL_STATE = { scoutLogs: { payment: {} } } as unknown as RootState;

/** The theme also depends on the device, which the settings slice can't see. */
const followDevice = (tree: RootState): RootState => {
  const user = withThemeInUse(tree.settings.user, tree.device);
  // Relies on getting the same object back when the theme already fits. Otherwise only the tree,
  // `settings` and its `user` are copied.
  return user === tree.settings.user ? tree : { ...tree, settings: { ...tree.settings, user } };
};

/**
 * The type parameter ties the reducer to the branch of the same key. With a plain union of keys,
 * TypeScript would reject the call.
 */
const reduceSlice = <Key extends SliceKey>(key: Key, tree: RootState, action: Action): RootState[Key] => slices[key](tree[key], action);

/** Returns the same tree if no value has changed, so that readers can compare references. */
export const globalReducer: Reducer<RootState, Action> = (state = INITIAL_STATE, action) => {
  const handler = findHandler(rootHandlers, action);
  const tree = handler ? handler(state, action) : state;
  const slicesNow: Partial<RootState> = {};
  // Every reducer reads from `tree`, not from `slicesNow`, so no slice sees another's new value
  // and their order doesn't matter.
  for (const key of sliceKeys) {
    const value = reduceSlice(key, tree, action);
    // Undefined makes a reducer start from its initial value, so a slice that returned it would
    // lose its data at the next action without any sign.
    if (value === undefined) throw new Error(`The reducer of "${key}" gave no state for "${action.type}".`);
    Object.assign(slicesNow, { [key]: value });
  }
  // Runs after the slices because one action can change the device or the settings, and the theme
  // has to fit the new values of both.
  const next = followDevice({ ...tree, ...slicesNow });
  // After a root handler has returned a new tree, the comparison is skipped: it covers only slices
  // and would miss a change to `sessions` or `scoutLogs`. If a single slice differs, `next` is
  // returned with whatever references the reducers gave.
  return tree === state && sliceKeys.every((key) => isEqual(next[key], state[key])) ? state : next;
};
