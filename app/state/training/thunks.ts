import { hasIdentityChanged } from 'app/config/async-context';
import { openUrl } from 'app/platform/url-opener';
import { canFetch } from '../read-guard';
import type { AppAction, AppThunk } from '../types';
import * as service from './service';

type Kind = 'COMPLETED' | 'SGT';

const SERVICES = {
  COMPLETED: { field: 'completed', get: service.getCompletedTraining, load: service.loadCompletedTraining },
  SGT: { field: 'positions', get: service.getSgtTraining, load: service.loadSgtTraining },
} as const;

/** The rejection of a stored read that found nothing, when a fetch has filled the state instead. */
export const FETCHED_INSTEAD = 'sync';

const getTraining =
  (kind: Kind) =>
  (personGuid?: string | null): AppThunk<Promise<AppAction | undefined>> =>
  async (dispatch, getState) => {
    if (!canFetch(getState()) || !personGuid) return undefined;
    const type = `GET_${kind}_TRAINING` as const;
    const { field, get } = SERVICES[kind];
    dispatch({ type });
    try {
      const rows = await get(personGuid);
      return dispatch({ type: `${type}_SUCCESS`, [field]: rows } as AppAction);
    } catch (error) {
      dispatch({ type: `${type}_FAILURE`, error });
      throw error;
    }
  };

const loadTraining =
  (kind: Kind) =>
  (personGuid?: string | null): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!personGuid) return;
    const type = `LOAD_${kind}_TRAINING` as const;
    const { field, load } = SERVICES[kind];
    dispatch({ type });
    try {
      const rows = await load(personGuid, getState().app.online);
      dispatch({ type: `${type}_SUCCESS`, [field]: rows } as AppAction);
    } catch (error) {
      dispatch({ type: `${type}_FAILURE`, error: error === FETCHED_INSTEAD ? null : error });
    }
  };

/** Reads from the service. Does nothing without a connection or a token. */
export const getCompletedTraining = getTraining('COMPLETED');
export const getSgtTraining = getTraining('SGT');
/** Reads from the device. Never rejects. */
export const loadCompletedTraining = loadTraining('COMPLETED');
export const loadSgtTraining = loadTraining('SGT');

/** Opens a course page with the user's session. */
export const openTrainingLink =
  (pageUrl: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { app, user } = getState();
    if (!app.online || !user.sessionToken) return;
    dispatch({ type: 'OPEN_TRAINING_LINK' });
    try {
      const fullTrainingUrl = await service.openTrainingLink(pageUrl, user.sessionToken);
      dispatch({ type: 'OPEN_TRAINING_LINK_SUCCESS', fullTrainingUrl });
      // The page shows the user's own record, so it must not open for the next user.
      if (!hasIdentityChanged()) await openUrl(fullTrainingUrl);
    } catch (error) {
      dispatch({ type: 'OPEN_TRAINING_LINK_FAILURE', error });
      throw error;
    }
  };
