import { createParentConnection } from 'app/api/persons';
import { formatDateForAPI } from 'app/utils/dates';
import { saving } from '../offline/fresh-reads';
import type { AppThunk } from '../types';
import { SCOUT_SAVES } from '../user/my-scouts-service';
import { getMyScouts } from '../user/my-scouts-thunks';
import { connectFailure, connectRequest, connectSuccess } from './actions';
import type { ScoutToConnect } from './types';

const PARENT = 1;

/** Asks to be connected to a scout. Never rejects: the outcome is in the slice. */
export const connectScout =
  (scout: ScoutToConnect): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const { app, user } = getState();
    if (!app.online) return dispatch(connectFailure({ message: 'offlineRequest' }));
    dispatch(connectRequest());
    const { dateOfBirth, firstName, lastName, memberId, userId } = scout;
    try {
      const connect = () =>
        createParentConnection({
          adultUserId: Number.parseInt(String(user.id), 10),
          relationshipToScoutId: PARENT,
          scouts: [
            {
              userId: Number.parseInt(String(userId), 10),
              memberId: Number(memberId),
              firstName,
              lastName,
              dateOfBirth: formatDateForAPI(dateOfBirth),
            },
          ],
        });
      const answer = await saving(SCOUT_SAVES, connect);
      dispatch(connectSuccess(scout));
      void dispatch(getMyScouts()).catch(() => undefined);
      return answer;
    } catch (error) {
      return dispatch(connectFailure(error));
    }
  };
