import type { Action } from 'redux';
import { call, delay, race, select, take } from 'redux-saga/effects';
import { FIRST_PAUSE, longerPause } from 'app/config/retry-pauses';
import { APP_STATE_SET_SUCCESS } from '../app/actions';
import { LOGOUT_USER_SUCCESS, SOFT_LOGOUT, UPDATE_SESSIONS } from '../authentication/actions';
import { SET_NAV_ROOT } from '../native-nav/actions';
import type { RootState } from '../types';
import { sendEnded } from './ended-subscriptions';
import { NotificationService } from './notification-service';

/** Somebody has signed in or out, or the network or the application is back. */
const isOccasion = ({ type, value }: Action<string> & { value?: unknown }): boolean =>
  [LOGOUT_USER_SUCCESS, UPDATE_SESSIONS].includes(type) || (type === APP_STATE_SET_SUCCESS && (value === true || value === 'active'));

/**
 * Ends the subscriptions of users who have logged out. This device must show no more messages for them, even if the log-out
 * hasn't reached the service.
 */
export function* endedSubscriptionsWatcher() {
  // The first screen has priority.
  yield take(SET_NAV_ROOT);
  for (let pause = FIRST_PAUSE; ;) {
    const isWaiting: boolean = yield call(() => sendEnded().catch(() => true));
    const isAbandoned: boolean = yield select(({ sessions }: RootState) => !sessions?.length);
    NotificationService.setSilent(isWaiting && isAbandoned);
    const { retry } = yield race({ occasion: take(isOccasion), ...(isWaiting ? { retry: delay(pause) } : {}) });
    pause = retry ? longerPause(pause) : FIRST_PAUSE;
  }
}

/** Removes messages that are still visible, because they were for the user who is leaving. */
export function* shownMessagesWatcher() {
  for (;;) {
    yield take([SOFT_LOGOUT, LOGOUT_USER_SUCCESS]);
    NotificationService.clearShown();
  }
}
