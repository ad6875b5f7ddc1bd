/*
 * Builds the Redux store from the root reducer, the middleware chain and the saga channel, then
 * hands the store, or functions that dispatch to it, to other modules. An action passes the
 * middleware in the listed order, then the reducer, and reaches the saga watchers through the
 * channel last. The module-level wiring runs once, on the first import. The two functions at the
 * end take a fresh snapshot of the state at each call.
 */
import { applyMiddleware, compose, legacy_createStore as createStore } from 'redux';
import type { Action, Store, StoreEnhancer } from 'redux';
import createSagaMiddleware, { stdChannel } from 'redux-saga';
import { thunk } from 'redux-thunk';
import { exitContext, hasIdentityChanged } from 'app/config/async-context';
import { bindStore } from 'app/config/store-access';
import { otherTabs } from 'app/platform/other-tabs';
import { setLateWriteChecks } from 'app/services/outbox/late-write-checks';
import { setSessionCheck } from 'app/services/session-check';
import { setReplay } from 'app/services/outbox/waiting-writes';
import { appOfflineFetch } from './offline/replay';
import { refreshPromise } from './authentication/session-renewal';
import { followLogout } from './authentication/sign-out';
import { lateWriteChecks } from './offline/late-write-checks';
import { analyticsMiddleware } from './middleware/analytics';
import { sentryMiddleware } from './middleware/error-report';
import { loadFetchDate, reviewExpiration, setFetchDate, updateExpiration } from './middleware/expiration';
import { leftBehindMiddleware } from './offline/left-behind';
import { globalReducer } from './root-reducer';
import { sagas } from './sagas';
import { addLogRefetchHandlers } from './scout-logs/refetch-handler';
import type { AppAction, AppDispatch, RootState } from './types';
import { withIdentities } from './identities';
import { addPersonRefetchHandlers } from './user/refetch-handlers';

/** Watchers only serve the present user: they don't get actions that began under an earlier identity. */
const channel = stdChannel<Action>();
/**
 * Keeps the channel's own put, because the replacement below would otherwise call itself without
 * end.
 */
const tell = channel.put;
channel.put = (action) => {
  // The reducer has already handled the action by now, so a dropped one still changes the state
  // and merely starts no watcher.
  if (!hasIdentityChanged()) exitContext(() => tell(action));
};
const sagaMiddleware = createSagaMiddleware({ channel });

/**
 * The application's only store. After the first middleware, all actions are plain. The last one passes each action on before
 * the watchers get it.
 */
export const store = createStore(
  globalReducer,
  compose(
    applyMiddleware(
      thunk,
      loadFetchDate,
      reviewExpiration,
      updateExpiration,
      setFetchDate,
      analyticsMiddleware,
      sentryMiddleware,
      leftBehindMiddleware,
      sagaMiddleware,
    ),
    withIdentities,
  ) as StoreEnhancer,
) as Store<RootState, AppAction> & { dispatch: AppDispatch };

bindStore(store);
setSessionCheck(refreshPromise);
setLateWriteChecks(lateWriteChecks);
setReplay((service) => store.dispatch(appOfflineFetch(service)));
otherTabs.onLogout((userId) => void store.dispatch(followLogout(userId)));
addPersonRefetchHandlers(store.dispatch);
addLogRefetchHandlers(store.dispatch);
// Must follow createStore, since run throws while the middleware isn't mounted on a store. The
// root saga starts synchronously, so the registrations above are in place before its first effect.
sagaMiddleware.run(sagas);

/**
 * Here isOnline is the bare connection. Without a connection and with offline mode off, this gives
 * false while getUserSettings gives true.
 */
export const getAppInfoFromState = () => {
  const { app, settings } = store.getState();
  return { environment: app.environment, isOnline: app.online, apiType: settings.user.apiType };
};

/** "Online" means that requests may be tried: only offline mode without a connection counts as offline. */
export const getUserSettings = () => {
  const { app, settings, user } = store.getState();
  return {
    sessionRefreshDate: user.sessionRefreshDate,
    userToken: user.token,
    apiType: settings.user.apiType,
    environment: app.environment,
    isOnline: app.online || !settings.user.isOfflineModeEnabled,
  };
};
