/*
 * Searches for a scout and connects the signed-in adult to one, recording progress through this
 * folder's actions. Both thunks stop early when offline. The search answers through the callbacks
 * in its payload as well as the state, while the connection answers through its promise.
 */
import { createParentConnection, findScout } from 'app/api/persons';
import { ErrorTypes } from 'app/services/http-errors';
import { formatDateForAPI } from 'app/utils/dates';
import { saving } from '../offline/fresh-reads';
import type { AppThunk } from '../types';
import { SCOUT_SAVES } from '../user/my-scouts-service';
import { getMyScouts } from '../user/my-scouts-thunks';
import { connectFailure, connectRequest, connectSuccess, search_scout, search_scout_failure, search_scout_success } from './actions';
import type { SearchPayload } from './actions';
import type { FoundScout, ScoutToConnect, SearchFailure } from './types';

const PARENT = 1;

export const searchScout =
  (payload: SearchPayload): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { onError, onSuccess, scoutDetails } = payload;
    // The state is updated before the callback runs, so the screen already finds the failure
    // there.
    const fail = (failure: SearchFailure) => {
      dispatch(search_scout_failure(failure));
      onError(failure);
    };
    if (!getState().app.online) {
      const message = 'fetchCanceled';
      fail({ errorType: ErrorTypes.GENERIC_ERROR, message, error: { message } });
      return;
    }
    let scouts: FoundScout[];
    try {
      const search = { ...scoutDetails, dateOfBirth: formatDateForAPI(scoutDetails.dateOfBirth) };
      // No answer counts as an empty list, so finding nobody is a success with no scouts.
      scouts = (await findScout<FoundScout>(search)) ?? [];
    } catch (apiError) {
      // `search_scout` only builds the action here; nothing is dispatched, so the search doesn't
      // start again.
      const error = { originalAction: search_scout(payload), apiError };
      fail({ errorType: ErrorTypes.API_ERROR, message: 'unableToGetScouts', error });
      return;
    }
    // Outside the `try`, so an error thrown by `onSuccess` is not reported as a failed search.
    dispatch(search_scout_success({ scouts, searchValues: scoutDetails }));
    onSuccess(scouts);
  };

/** Requests a connection to a scout. Never rejects: the result is in the state. */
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
      // Not awaited, and a failure is ignored: the connection has been made even if the list of
      // scouts can't be read again.
      void dispatch(getMyScouts()).catch(() => undefined);
      return answer;
    } catch (error) {
      return dispatch(connectFailure(error));
    }
  };
