/*
 * Describes the state tree and what may be dispatched to the store. Thunks and dispatch are typed
 * in terms of each other: a thunk receives the same dispatch that started it, so it can start
 * further thunks and use their results. Everything here exists for the compiler only and leaves no
 * code at run time.
 */
import type { Action } from 'redux';
import type { ActionOf, ActionType } from './action-types';
import type { SecurityState, StoredSession } from './authentication/types';
import type { ScoutLogsState } from './scout-logs/types';
import type { NativeNavState } from './native-nav/types';
import type { AppState } from './app/types';
import type { DeviceState } from './device/types';
import type { SettingsState } from './settings/types';
import type { AwardsState } from './awards/types';
import type { MeritBadgesState } from './merit-badges/types';
import type { AdventuresState } from './adventures/types';
import type { RanksState } from './ranks/types';
import type { MoElectivesState } from './mo-electives/types';
import type { OrganizationsState } from './organizations/types';
import type { RefreshState } from './refresh/types';
import type { TrainingState } from './training/types';
import type { PathToZenithState } from './path-to-zenith/types';
import type { LeadershipState } from './leadership/types';
import type { AddParentConnectionState } from './add-parent-connection/types';
import type { NotificationsState } from './notifications/types';
import type { LookupsState } from './lookups/types';
import type { UsersLoadedState } from './users-loaded/types';
import type { EventsState } from './events/types';
import type { ListLoad } from './advancements/kinds';
import type { AdvancementsState } from './advancements/types';
import type { FavoritesState } from './favorites/types';
import type { PersonState } from './person/types';
import type { ProfilesState } from './profiles/types';
import type { UserState } from './user/types';
import type { ActivityLogSummaryState } from './activity-log-summary/types';
import type { ActivityLogsState } from './activity-logs/types';
import type { CampLocationsState } from './camp-locations/types';
import type { UnitActivitiesSearchState } from './unit-activities-search/types';
import type { KivState } from './kiv/types';

/** The whole state tree. The last three keys have no slice reducer: only the root handlers write them. */
export interface RootState {
  nativeNav: NativeNavState;
  /**
   * Its online flag tells whether there is a connection; the store's getUserSettings combines it
   * with the user's offline mode.
   */
  app: AppState;
  device: DeviceState;
  /**
   * Holds the user's own settings beside those that all users of the device share.
   */
  settings: SettingsState;
  awards: AwardsState;
  meritBadges: MeritBadgesState;
  adventures: AdventuresState;
  ranks: RanksState;
  moElectives: MoElectivesState;
  organizations: OrganizationsState;
  refresh: RefreshState;
  /**
   * Starts as an empty object and gains a part with its first request, so readers must allow for a
   * missing one.
   */
  training: TrainingState;
  pathToZenith: PathToZenithState;
  leadership: LeadershipState;
  addParentConnection: AddParentConnectionState;
  notifications: NotificationsState;
  lookups: LookupsState;
  usersLoaded: UsersLoadedState;
  events: EventsState;
  advancements: AdvancementsState;
  favorites: FavoritesState;
  person: PersonState;
  profiles: ProfilesState;
  /**
   * Carries two different tokens: opening a course page needs sessionToken, while getUserSettings
   * hands out token.
   */
  user: UserState;
  activityLogSummary: ActivityLogSummaryState;
  activityLogs: ActivityLogsState;
  campLocations: CampLocationsState;
  /**
   * Keyed by activity type; a type that hasn't been searched yet has no entry.
   */
  unitActivitiesSearch: UnitActivitiesSearchState;
  kiv: KivState;
  scoutLogs: ScoutLogsState;
  /**
   * This key and the next are optional, so code that reads them must cope with a tree that lacks
   * them.
   */
  sessions?: StoredSession[];
  security?: SecurityState;
}

/** Any plain action that the application sends. */
export type AppAction = ActionOf<ActionType>;
/** What several actions have in common, for handlers that serve them all. */
export type ActionWith<Fields> = Action<string> & Fields;

/** An asynchronous action: dispatching it runs it, and its result is the result of the dispatch. */
export type AppThunk<Result = void> = (dispatch: AppDispatch, getState: () => RootState, extra: undefined) => Result;

/** Lists read from the device. The middleware looks up their fetch date before it passes them on. */
type DatedType = `${ListLoad}_SUCCESS` | 'LOAD_SCOUT_LOGS_SUCCESS' | 'LOAD_ACTIVITY_LOG_SUMMARY_SUCCESS';

/**
 * The compiler tries these signatures from top to bottom and takes the first that fits, so their
 * order matters.
 */
export interface AppDispatch {
  /**
   * The thunk's result comes back as it is: dispatching updateUserSettings gives a promise of a
   * boolean.
   */
  <Result>(thunk: AppThunk<Result>): Result;
  /**
   * The brackets make the condition test a union as a whole. If Sent may be a dated or an undated
   * action, the result is Sent, not a mix of a promise and an action.
   */
  <Sent extends AppAction>(action: Sent): [Sent] extends [{ type: DatedType }] ? Promise<Sent> : Sent;
  /**
   * Serves a value that may be an action or a thunk, which neither signature above accepts.
   */
  <Sent extends AppAction, Result>(either: Sent | AppThunk<Result>): Sent | Result;
}
