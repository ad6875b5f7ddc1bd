/*
 * Brings units' profiles, people, rosters and sub-units into the Redux state, and saves changed
 * profiles. Requests and loads run through `report`, which turns a promise into start, success and
 * failure actions and resolves with a boolean instead of rejecting. That boolean lets `orStored`
 * and `getPeople` decide whether the copy on the device is needed. Leaders and parents also have
 * an expiry date, so a fresh list is answered from the state. Saving a profile is the exception:
 * its error is dispatched and also thrown to the caller.
 */
import { isTooFarAhead } from 'app/utils/clock';
import { readAfterSaves } from '../offline/fresh-reads';
import { canFetch, fetchCanceled } from '../read-guard';
import type { AppAction, AppThunk, RootState } from '../types';
import { FRESH_TIME } from './reducer';
import { getOrganizationEntry } from './selectors';
import * as service from './service';

type Guid = string | null | undefined;

/** Runs a read and dispatches its start and its result or error. Resolves with true if there is a result. Never rejects. */
const report =
  (
    type: string,
    address: object,
    field: string,
    read: () => Promise<unknown>,
    failure = 'FAILURE',
    more?: object,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    // `address` is spread into every action of the read, so the reducer can tell which unit an
    // answer belongs to, even when several reads overlap.
    dispatch({ type, ...address } as AppAction);
    let result: unknown;
    try {
      result = await read();
    } catch (error) {
      // The suffix depends on the read: a failed profile gives GET_ORGANIZATION_PROFILE_FAILURE,
      // while failed sub-units give GET_SUB_UNITS_ERROR.
      dispatch({ type: `${type}_${failure}`, ...address, error } as AppAction);
      return false;
    }
    // This stands outside the try block, so an error thrown while the success is being handled
    // isn't reported as a failed read.
    dispatch({ type: `${type}_SUCCESS`, ...address, [field]: result, ...more } as AppAction);
    return true;
  };

/**
 * If the read fails and the state has no older data, loads the stored copy. Resolves with whether there is anything to show.
 */
const orStored =
  (
    fetch: AppThunk<Promise<boolean>>,
    load: AppThunk<Promise<boolean>>,
    isKnown: (state: RootState) => boolean,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isFetched = await dispatch(fetch);
    // The state is read only now, after the fetch, so data that arrived in the meantime counts as
    // known. Older data in the state is kept in preference to the stored copy.
    return isFetched || isKnown(getState()) || dispatch(load);
  };

export const loadOrganizationProfile = (guid: string) =>
  report('LOAD_ORGANIZATION_PROFILE', { guid }, 'profile', () => service.loadOrganizationProfile(guid));

/**
 * Reads the profile from the service, or from the device without a connection or token. Resolves with whether it is known.
 */
export const getOrganizationProfile =
  (guid: Guid): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (canFetch(getState()) && guid) {
      // The key must be the one that the service uses for its saves. With another key, this read
      // would not be related to a save of the same profile that is still under way.
      const read = () => readAfterSaves(service.organizationSaves(guid), () => service.getOrganizationProfile(guid));
      const fetch = report('GET_ORGANIZATION_PROFILE', { guid }, 'profile', read);
      return dispatch(orStored(fetch, loadOrganizationProfile(guid), (state) => Boolean(getOrganizationEntry(state, guid).data)));
    }
    // This also covers a missing guid, for which there is nothing to load. With a guid, the stored
    // copy is loaded without first checking whether the state already has a profile.
    dispatch({ type: 'GET_ORGANIZATION_PROFILE_CANCELED', guid, error: fetchCanceled } as AppAction);
    return guid ? dispatch(loadOrganizationProfile(guid)) : false;
  };

/** Rejects with the service's error. Without a connection, nothing is sent, now or later. */
export const putOrganizationProfile =
  (organizationGuid: Guid, fields: object): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The promise resolves here as it does after a save. Only the CANCELED action tells that
    // nothing was sent.
    if (!canFetch(getState()) || !organizationGuid) {
      dispatch({ type: 'PUT_ORGANIZATION_PROFILE_CANCELED', organizationGuid, error: fetchCanceled } as AppAction);
      return;
    }
    dispatch({ type: 'PUT_ORGANIZATION_PROFILE', organizationGuid });
    try {
      await service.putOrganizationProfile(organizationGuid, fields);
    } catch (error) {
      dispatch({ type: 'PUT_ORGANIZATION_PROFILE_FAILURE', organizationGuid, error });
      // The reducer has the error by now, but the caller needs it too, for example to keep a form
      // open.
      throw error;
    }
    // The action carries neither the sent fields nor an answer, so the reducer can't take the new
    // profile from it.
    dispatch({ type: 'PUT_ORGANIZATION_PROFILE_SUCCESS', organizationGuid });
  };

/**
 * `type` completes the action names, as in GET_UNIT_LEADERS_SUCCESS. `field` names the list both
 * in those actions and in the unit's entry in the state, so it must match the types of
 * `OrganizationsState`.
 */
const PEOPLE = {
  unitLeaders: { type: 'UNIT_LEADERS', field: 'members', get: service.getUnitLeaders, load: service.loadUnitLeaders },
  unitParents: { type: 'UNIT_PARENTS', field: 'parents', get: service.getUnitParents, load: service.loadUnitParents },
} as const;

const loadPeople = (part: keyof typeof PEOPLE) => (guid: string) => {
  const { type, field, load } = PEOPLE[part];
  return report(`LOAD_${type}`, { guid }, field, () => load(guid));
};

/** Lists less than six hours old come from the state, also without a connection. */
const getPeople =
  (part: keyof typeof PEOPLE) =>
  (guid: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { app, organizations } = getState();
    const { type, field, get } = PEOPLE[part];
    const kept: Record<string, unknown> & { expirationDate?: number } = organizations[part].byOrganization[guid] ?? {};
    // A unit without an entry gets 0, which lies in the past, so its list is never taken as fresh.
    const { expirationDate = 0 } = kept;
    // An expiry date further ahead than a list can stay fresh doesn't count, as may happen after
    // the device's clock was set back. Otherwise the list could stay in use far too long.
    const isFresh = expirationDate >= Date.now() && !isTooFarAhead(expirationDate, FRESH_TIME);
    const name = `GET_${type}` as const;
    // Nothing is requested in three cases. A fresh list is answered from the state, a device
    // without a connection loads the stored copy, and a device that is online but may not fetch
    // gets CANCELED without a load.
    if (isFresh || !canFetch(getState())) {
      dispatch({ type: name, guid } as AppAction);
      // The list is sent through the reducer again with `updateExpirationDate` false, because it
      // is no newer than before. A new date at each read would keep an old list fresh for as long
      // as someone looks at it.
      if (isFresh) dispatch({ type: `${name}_SUCCESS`, guid, [field]: kept[field], updateExpirationDate: false } as unknown as AppAction);
      else if (!app.online) await dispatch(loadPeople(part)(guid));
      else dispatch({ type: `${name}_CANCELED`, guid, error: fetchCanceled } as AppAction);
      return;
    }
    const read = () => get(guid);
    // This list comes from the service, so its expiry date may be renewed. The actions of
    // `loadPeople` carry no such flag.
    const isFetched = await dispatch(report(name, { guid }, field, read, 'FAILURE', { updateExpirationDate: true }));
    // A stored list is better than none, and replaces the error.
    if (!isFetched) await dispatch(loadPeople(part)(guid));
  };

export const loadUnitLeaders = loadPeople('unitLeaders');
export const loadUnitParents = loadPeople('unitParents');
export const getUnitLeaders = getPeople('unitLeaders');
export const getUnitParents = getPeople('unitParents');

/**
 * The unit is addressed as `organizationGuid` here and for sub-units, but as `guid` for profiles
 * and people. The reducer depends on these names.
 */
export const loadUnitYouthRoster = (organizationGuid: string, programId?: number) =>
  report('LOAD_UNIT_YOUTH_ROSTER', { organizationGuid }, 'roster', () => service.loadUnitYouthRoster(organizationGuid, programId), 'ERROR');

export const getUnitYouthRoster =
  (organizationGuid: string, programId?: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { app } = getState();
    const load = loadUnitYouthRoster(organizationGuid, programId);
    // Only the connection is checked here, not `canFetch`, so a request that is refused for
    // another reason ends as an ERROR action.
    if (!app.online) {
      await dispatch(load);
      return;
    }
    const read = () => service.getUnitYouthRoster(organizationGuid, programId);
    const fetch = report('GET_UNIT_YOUTH_ROSTER', { organizationGuid }, 'roster', read, 'ERROR');
    // A roster that is already in the state stays after a failed request. The stored one is loaded
    // only when there is none.
    await dispatch(orStored(fetch, load, (state) => Boolean(getOrganizationEntry(state, organizationGuid).youthRoster)));
  };

const loadSubUnits = (organizationGuid: string) =>
  report('LOAD_SUB_UNITS', { organizationGuid }, 'subUnits', () => service.loadSubUnits(organizationGuid), 'ERROR');

/** Reads the dens or patrols. Returns null for programmes without them. */
export const getSubUnits =
  (organizationGuid: string, programId?: number | null): AppThunk<Promise<unknown> | null> =>
  (dispatch, getState) => {
    const { app } = getState();
    if (!service.hasSubUnits(programId)) {
      dispatch({ type: 'GET_SUB_UNITS_CANCELED', organizationGuid });
      // The thunk isn't async, so the caller gets null itself and not a promise of it.
      return null;
    }
    if (!app.online) return dispatch(loadSubUnits(organizationGuid));
    const read = () => service.getSubUnits(organizationGuid);
    const fetch = report('GET_SUB_UNITS', { organizationGuid }, 'subUnits', read, 'ERROR');
    return dispatch(
      orStored(fetch, loadSubUnits(organizationGuid), (state) => Boolean(getOrganizationEntry(state, organizationGuid).subUnits)),
    );
  };
