/*
 * Sagas that turn a push message, or a tap on a notification inside the application, into an open
 * advancement screen. A push message first passes checks on its content, then waits until the
 * application is active, a user is loaded and that user's main navigator is showing; it opens the
 * screen, marks the message as read and only then switches to the scout. A tap inside the
 * application switches first and opens the screen afterwards. Both ways share the helpers for
 * reading the scout, navigating and marking. State is a snapshot, so it is read again after waits
 * before later decisions rely on it.
 */
import type { Action } from 'redux';
import { all, call, put, race, select, take, takeEvery } from 'redux-saga/effects';
import { watchIdentity } from 'app/config/async-context';
import { closeScoutScreens } from 'app/services/close-scout-screens';
import { addStep, captureException } from 'app/services/error-reporting';
import { openModal } from 'app/services/navigation-ref';
import { navigateWhenMounted } from 'app/services/navigate-when-mounted';
import type { ActionOf } from '../action-types';
import { ofScout } from '../advancements/list-state';
import { loadDefaultAdvancements } from '../advancements/thunks';
import { APP_STATE_SET_SUCCESS } from '../app/actions';
import { mainRoot, SET_NAV_ROOT, setNavRoot } from '../native-nav/actions';
import { getProfile, loadProfile } from '../profiles/thunks';
import type { AppAction, RootState } from '../types';
import { LOAD_USER_DATA_SUCCESS, SWITCH_USER_SUCCESS } from '../user/actions';
import { getScoutData } from '../user/scout-data';
import { switchUser } from '../user/switching';
import { handleNotificationClick, loadScoutWithNotification, onNotification, onNotification_Canceled } from './actions';
import { getNotificationScreenPath, isSameId, NOTIF_VALID_NAVIGATION_TYPES, toClick } from './history';
import type { ScreenPath } from './history';
import { getNotificationsHistory, updateNotification } from './history-thunks';
import { standarizeNotification } from './standard-notification';
import type { StandardNotification } from './standard-notification';
import type { NotificationData } from './types';

/**
 * With `never` as the type of what `yield` returns, each result can be assigned to a variable of
 * any declared type. The compiler doesn't check those declarations, so they must match the effect
 * by hand.
 */
type Steps = Generator<unknown, void, never>;

const readState = () => select((state: RootState) => state);
/** Dispatches a thunk without waiting for its result or failure. */
const start = (thunk: unknown) => put(thunk as AppAction);

const decline = (reason: string, notification?: StandardNotification) => put(onNotification_Canceled({ reason, notification }));
const declineType = (type: string | undefined, notification?: StandardNotification) =>
  decline(`app not ready to handle this type of notification (${type})`, notification);

/**
 * NaN stands for a missing or non-numeric id, and callers must test for it before `open`. A path
 * with id '4' gives 4.
 */
const idOf = ({ params }: ScreenPath): number => (params?.id === undefined ? NaN : Number(params.id));

/** "Back" leads from the advancement to its scout, and from there to the list of scouts. */
const open = ({ path }: ScreenPath, id: number, isAdult = false): void => {
  // `initial: false` keeps the first screen of the navigator underneath the target, which gives
  // "back" somewhere to go.
  const target = { screen: path as 'RankDetails', initial: false, params: { id } };
  if (isAdult) {
    navigateWhenMounted('MainNavigatorAdult', { screen: 'Scouts', params: { screen: 'Scout', initial: false, params: target } });
  } else navigateWhenMounted('MainNavigatorScout', { screen: 'Profile', params: target });
};

function* markRead({ notificationId }: NotificationData): Steps {
  // Compared one by one rather than by truthiness, so that a numeric id of 0 would still be
  // marked.
  if (notificationId === undefined || notificationId === null || notificationId === '') return;
  // `put` hands back what the dispatch returned, here the thunk's promise. It isn't yielded, so
  // the saga goes on while the marking is under way, and the `catch` keeps a failure from becoming
  // an unhandled rejection.
  const marking: Promise<unknown> = yield start(updateNotification(notificationId, { read: true }));
  // The reducer records the failure.
  marking.catch(() => undefined);
}

/** The message reports a change, so the scout's data on the device is out of date. */
const refreshScout = (userId: unknown) => start(getScoutData(String(userId), false, true));

/**
 * An empty list of programmes counts as known; only a missing profile or missing `programs`
 * doesn't.
 */
const isKnown = (userId: string) => select(({ profiles }: RootState) => Boolean(profiles[userId]?.programs));

/** A scout can't be shown without their programmes. If these can't be read, an error is shown. */
function* readScout({ userId }: NotificationData): Generator<unknown, boolean, never> {
  const id = String(userId);
  if ((yield isKnown(id)) as boolean) return true;
  // Set up before the first read, so that a change of user during the reads is noticed.
  const isHere = watchIdentity();
  openModal('Loader');
  // The second read is dispatched only if the first leaves the programmes missing. Whether a read
  // failed doesn't matter: its error is swallowed, and the state decides.
  for (const read of [getProfile, loadProfile]) {
    const reading: Promise<unknown> = yield start(read(id));
    yield call(() => reading.catch(() => undefined));
    // The user has changed, so the result is dropped without showing them an error about someone
    // else's scout.
    if (!isHere()) return false;
    if ((yield isKnown(id)) as boolean) return true;
  }
  openModal('Error', { errorCode: 'scoutNotAvailable' });
  return false;
}

/** Shows the scout whom the notification is about. */
function* showScout({ userId }: NotificationData, { program }: ScreenPath): Steps {
  const id = String(userId);
  // The current programme is used only if the path names none.
  const { user }: RootState = yield readState();
  // The switch reports its end before its dispatch is over.
  yield all([take(SWITCH_USER_SUCCESS), start(switchUser(id, program ?? user.program))]);
}

/**
 * A message without a `userId` is never about another scout, so it causes no switch. With `userId`
 * '201' and `selectedProfile` '100' this is true.
 */
const isOfAnother = ({ userId }: NotificationData, { user }: RootState): boolean =>
  userId !== undefined && userId !== null && userId !== '' && !isSameId(userId, user.selectedProfile);

/**
 * Used as the pattern of a `take`, so it is tried on each action while the saga waits. The same
 * action type also reports other values, such as `online` with `true`, and these must not end the
 * wait.
 */
const isBecomingActive = (action: Action): boolean => {
  if (action.type !== APP_STATE_SET_SUCCESS) return false;
  const { value } = action as ActionOf<typeof APP_STATE_SET_SUCCESS>;
  addStep(`STEP 5.1.2: new app status is ${String(value)} `, { value });
  return value === 'active';
};

/** Handles a push message that has arrived or was tapped. It waits for its user, and never bypasses a lock. */
export function* handleNotification({ payload }: ActionOf<'ON_NOTIFICATION'>): Steps {
  addStep('STEP 1: notification (raw) received', { payload });
  let state: RootState = yield readState();
  const appStatus = state.app.active || false;
  const notification = standarizeNotification(payload);
  const { foreground, trvMetadata: data, userInteraction } = notification;
  addStep('STEP 2: standarize notification', { notification });
  // May be empty; that is checked only after the type and the foreground, which decides the reason
  // that gets reported.
  const navData = getNotificationScreenPath(data);
  addStep('STEP 3: NavData (where to redirect the user to)', { navData });
  // The history has a new entry, whatever happens to this message.
  if (isSameId(state.user.id, data.subscriberId)) yield start(getNotificationsHistory());

  const shouldHandle = NOTIF_VALID_NAVIGATION_TYPES.has(data.type);
  if (!shouldHandle) {
    addStep('STEP 4.1: STOP - will not handle notif', { notifType: data.type, shouldHandle });
    yield declineType(data.type, notification);
    return;
  }
  // A tap passes even in the foreground. A message that was merely received there must not pull
  // the user away from their screen.
  if (foreground && !userInteraction) {
    addStep('STEP 4.2: STOP - app is in foreground but user did not tapped on it');
    yield decline('app is in foreground but user did not tapped on it', notification);
    return;
  }
  if (!navData || Number.isNaN(idOf(navData))) {
    addStep('STEP 4.3: STOP - nav data is empty', { navData });
    yield decline('nav data is empty', notification);
    return;
  }

  if (appStatus !== 'active') {
    addStep(`STEP 5.1: PAUSE - current app status is ${String(appStatus)} - will wait until becomes active`, { appStatus });
    // There is no time limit: the message stays pending until the application becomes active.
    yield take(isBecomingActive);
    state = yield readState();
    addStep(`STEP 5.2: app is now active (${state.app.active})`);
  }

  state = yield readState();
  // Remembered from before the switch, as the fallback for a path without a programme.
  const { program } = state.user;
  // An id alone is enough to go on, even while the rest of the user is still loading.
  if (!state.user.loadComplete && !state.user.id) {
    addStep('STEP 6: PAUSE -  user is not loaded yet, will wait until fetches finish', { nativeNav: state.nativeNav });
    // Whichever of the two arrives first ends the wait.
    yield race([take(LOAD_USER_DATA_SUCCESS), take('GET_PROFILE_SUCCESS')]);
    state = yield readState();
    // The tokens, the session id and the pending refresh are split off so that they don't go into
    // the recorded step.
    const { token, masqueradeToken, masqueradeSessionToken, sessionToken, sessionId, refreshSessionPromise, ...userState } = state.user;
    addStep('STEP 6.1: CONTINUE - finished loading user', { userState });
  }

  // Another user may sign in while the message waits for the main screens, so the loop checks both until both are right.
  for (;;) {
    // Tested on every round, before the root, because whoever unlocks may be someone else. A
    // message for subscriber 100 is given up as soon as user 300 is signed in.
    if (!isSameId(state.user.id, data.subscriberId)) {
      addStep('STEP 7: STOP - user is different', { currentUserId: state.user.id, trvMetadata: data });
      yield decline('current user != notification user (multi-user scenario)', notification);
      return;
    }
    // The expected root depends on the current user, so it is worked out anew each time.
    if (state.nativeNav.root === mainRoot(state.user.isAdult)) break;
    addStep('STEP 8: PAUSE - will wait until new SET_NAV_ROOT', { nativeNav: state.nativeNav });
    // Any new root wakes the loop. Going from 'login' to 'security' leads to another round of
    // waiting, not to navigation.
    yield take(SET_NAV_ROOT);
    state = yield readState();
    addStep('STEP 8.1: CONTINUE - SET_NAV_ROOT completed', { nativeNav: state.nativeNav });
  }

  addStep('STEP 10: CRITICAL perform navigation...', { navData });
  if (isOfAnother(data, state)) {
    // Must succeed before anything opens, since the screen appears before the switch. False also
    // covers a user who left during the read.
    if (!((yield call(readScout, data)) as boolean)) {
      yield decline('the scout could not be read', notification);
      return;
    }
    yield call(closeScoutScreens);
  }
  yield call(open, navData, idOf(navData), state.user.isAdult);
  state = yield readState();
  addStep('STEP 11: navigation complete, it should display screen', { nativeNav: state.nativeNav });
  addStep('STEP 12: marking notification as READ');
  yield call(markRead, data);
  state = yield readState();
  const { selectedProfile } = state.user;
  addStep('STEP 13: notification updated');

  if (isOfAnother(data, state)) {
    addStep('STEP 14: NOT SAME SCOUT, changing context....', { sameScout: false, selectedProfile });
    addStep('STEP 14.1: PAUSE - until SWITCH_USER_SUCCESS');
    // The path's own programme wins, then the one remembered earlier; `showScout` falls back to
    // the user's current one.
    yield call(showScout, data, { ...navData, program: navData.program ?? (program as ScreenPath['program']) });
    state = yield readState();
    addStep('STEP 14.2: CONTINUE - SWITCH_USER_SUCCESS', { nativeNav: state.nativeNav });
  }

  const fetchedOnce = ofScout(state.advancements, selectedProfile)?.fetched ?? false;
  const advancementsLoaded = ofScout(state.advancements, state.user.id)?.defaultLoaded ?? false;
  // A scout without any entry yields false for both flags, so the data is fetched. It is skipped
  // only when both are true.
  const shouldFetchAdvancements = !fetchedOnce || !advancementsLoaded;
  addStep('STEP 15: should fetch adv data? ', { shouldFetchAdvancements, advancementsLoaded, fetchedOnce });
  if (shouldFetchAdvancements) {
    addStep('STEP 15.1: will fetch advancement data...', { currentUserId: state.user.id });
    yield start(loadDefaultAdvancements(state.user.id ?? ''));
  }
  // Uses the state read after the switch, so it refreshes the scout who is selected now.
  yield refreshScout(state.user.selectedProfile);
}

/** Handles a tap inside the application: switches to the scout first, then opens the screen. */
function* openFor(data: NotificationData, notification?: StandardNotification): Steps {
  const state: RootState = yield readState();
  const path = getNotificationScreenPath(data);
  // Unlike for a push message, all three causes are reported with the same reason, the type.
  if (!path || !NOTIF_VALID_NAVIGATION_TYPES.has(data.type) || Number.isNaN(idOf(path))) {
    yield declineType(data.type, notification);
    return;
  }
  const root = mainRoot(state.user.isAdult);
  if (isOfAnother(data, state)) {
    // Nothing is declined here: `readScout` has already shown the error, or the user has changed.
    if (!((yield call(readScout, data)) as boolean)) return;
    // The main navigator has to be the root before the scout's screen can open in it.
    if (state.nativeNav.root !== root) yield put(setNavRoot(root));
    yield call(closeScoutScreens);
    yield call(showScout, data, path);
  }
  yield call(open, path, idOf(path), state.user.isAdult);
  yield call(markRead, data);
  // `state` dates from before a possible switch. That does no harm: without a `userId` there was
  // no switch, so its `selectedProfile` still holds.
  yield refreshScout(data.userId ?? state.user.selectedProfile);
}

export function* handleScoutWithNotification({ payload }: ActionOf<'ON_LOAD_SCOUT_WITH_NOTIFICATION'>): Steps {
  const notification = standarizeNotification(payload, 'android');
  yield call(openFor, notification.trvMetadata, notification);
}

export function* loadNotification({ payload }: ActionOf<'ON_HANDLE_NOTIFICATION_CLICK'>): Steps {
  const { notifications }: RootState = yield readState();
  // The click carries only an id, so the data comes from the stored history. Entries are converted
  // with `toClick` before comparing, so the id that is matched is also the one marked as read. If
  // the history isn't loaded or has no such entry, nothing opens.
  const entry = notifications.history?.entries?.find((known) => isSameId(toClick(known).notificationId, payload.notificationId));
  if (entry) yield call(openFor, toClick(entry));
}

/** One malformed message must not stop the handling of later taps. */
const guarded = <Action>(handle: (action: Action) => Steps) =>
  function* (action: Action): Steps {
    try {
      // Handlers started by `takeEvery` are attached to the root saga. An error that got past this
      // `try` would end that saga and all its watchers with it.
      yield call(handle, action);
    } catch (error) {
      captureException(`[NOTIFICATION] ${error instanceof Error ? error.message : String(error)}`);
    }
  };

/**
 * `takeEvery` doesn't block, so the watchers run side by side and each message gets its own run.
 * One that waits for an unlock doesn't hold up those after it.
 */
export function* onNotificationSaga() {
  yield takeEvery(onNotification.type, guarded(handleNotification));
  yield takeEvery(loadScoutWithNotification.type, guarded(handleScoutWithNotification));
  yield takeEvery(handleNotificationClick.type, guarded(loadNotification));
}
