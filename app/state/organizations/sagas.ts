/*
 * Requests the profiles of the units of all loaded scouts when the fetch action arrives. The saga
 * selects the units, puts one profile thunk for each guid, and then reports success, or failure if
 * one of these steps throws.
 */
import { all, put, select, takeEvery } from 'redux-saga/effects';
import { ErrorTypes } from 'app/services/http-errors';
import { toAction } from '../read-guard';
import type { AppAction } from '../types';
import { getMyScoutsForums } from './forum-info';
import { getOrganizationProfile } from './thunks';

const FETCH_ORGANIZATION_PROFILES = 'organizations/FETCH_ORGANIZATION_PROFILES';

export const fetch_organization_profiles = () => toAction(FETCH_ORGANIZATION_PROFILES);
export const fetch_organization_profiles_success = () => toAction(`${FETCH_ORGANIZATION_PROFILES}_SUCCESS`);
export const fetch_organization_profiles_failure = (error: unknown) =>
  toAction(`${FETCH_ORGANIZATION_PROFILES}_FAILURE`, {
    payload: { error, errorType: ErrorTypes.API_ERROR, message: (error as Error | undefined)?.message },
  });

/** Starts one request per unit. Each profile arrives separately. */
function* fetchProfiles() {
  try {
    const units: ReturnType<typeof getMyScoutsForums> = yield select(getMyScoutsForums);
    // The empty array makes flatMap leave out units without a guid.
    const guids = Object.values(units).flatMap(({ organizationGuid }) => organizationGuid || []);
    // `put` doesn't wait for the promise of a thunk. Success therefore means that the requests
    // were started, and a request that fails later doesn't reach the catch below.
    yield all(guids.map((guid) => put(getOrganizationProfile(guid) as unknown as AppAction)));
    yield put(fetch_organization_profiles_success());
  } catch (error) {
    yield put(fetch_organization_profiles_failure(error));
  }
}

/**
 * With takeEvery, another action during a run starts a second run beside it.
 */
export function* saga_fetch_organization_profiles() {
  yield takeEvery(FETCH_ORGANIZATION_PROFILES, fetchProfiles);
}
