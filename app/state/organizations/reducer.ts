/*
 * Keeps the profiles, rosters, sub-units, leaders and parents of organisations. Profile, roster
 * and sub-unit actions merge their fields into the entry of one organisation, while leaders and
 * parents go to two separate parts built by peopleHandlers. The `GET_` actions drive the loading
 * flags of an entry, and the `LOAD_` actions bring in data without touching those flags.
 * digestReducerObject turns the finished table into the reducer.
 */
import { errorCode } from 'app/services/http-errors';
import { digestReducerObject, type HandlerTable } from '../reducer-tables';
import type { ErrorFields } from '../read-actions';
import type { Guid, OrganizationEntry, OrganizationsState, PeopleLists } from './types';

type Handler<Fields> = (state: OrganizationsState, action: Fields) => OrganizationsState;
/** Actions name the organisation in one of these fields. */
type Named = { guid?: string | null; organizationGuid?: string | null };

/** How long a list of people counts as fresh, in ms. */
export const FRESH_TIME = 6 * 60 * 60 * 1000;

/**
 * Entries of organisations are added beside these three keys, under their guid. Each list of
 * people has a single `loading` and `error` for all organisations together.
 */
export const initialState: OrganizationsState = {
  council: {},
  unitLeaders: { byOrganization: {}, loading: false, error: null },
  unitParents: { byOrganization: {}, loading: false, error: null },
};

/** Merges the fields into the entry of the organisation that the action names. */
const inEntry =
  <Fields extends Named>(fieldsOf: (action: Fields) => OrganizationEntry): Handler<Fields> =>
  (state, action) => {
    // `guid` wins if both are given. An action must carry one of them, because it becomes the key
    // of the entry.
    const guid = (action.guid ?? action.organizationGuid) as Guid;
    // The old entry is spread first, so a new roster leaves the profile and the sub-units in
    // place.
    return { ...state, [guid]: { ...state[guid], ...fieldsOf(action) } };
  };

/** Leaders and parents are stored in the same way, under different names. */
const peopleHandlers = (
  part: 'unitLeaders' | 'unitParents',
  type: string,
  field: 'members' | 'parents',
): HandlerTable<OrganizationsState> => {
  const change = (state: OrganizationsState, fields: Partial<PeopleLists<object>>): OrganizationsState => ({
    ...state,
    [part]: { ...state[part], ...fields },
  });
  // The lists stay in the state during a read, so a screen can go on showing them.
  const start: Handler<object> = (state) => change(state, { loading: true, error: null });
  const fail: Handler<ErrorFields> = (state, { error }) => change(state, { loading: false, error: errorCode(error) });
  const receive: Handler<Record<string, unknown>> = (state, action) => {
    const guid = action.guid as string;
    const { byOrganization } = state[part];
    // The old expiry date is kept unless the action asks for a new one, so a list can be put back
    // into the state without counting as fresh again. A list received at 12:00 with
    // `updateExpirationDate` expires at 18:00.
    const kept = {
      ...byOrganization[guid],
      [field]: action[field],
      ...(action.updateExpirationDate === true && { expirationDate: Date.now() + FRESH_TIME }),
    };
    // Leaves `error` alone, since the start of the read has already cleared it.
    return change(state, { loading: false, byOrganization: { ...byOrganization, [guid]: kept } });
  };
  // With 'UNIT_LEADERS' the keys become GET_UNIT_LEADERS, GET_UNIT_LEADERS_SUCCESS and so on.
  // Reads with either prefix share the same handlers.
  return {
    [`GET_${type}`]: start,
    [`GET_${type}_SUCCESS`]: receive,
    [`GET_${type}_FAILURE`]: fail,
    // Stores the error as it comes, while a failure is first turned into its code.
    [`GET_${type}_CANCELED`]: (state: OrganizationsState, { error }: ErrorFields) => change(state, { loading: false, error }),
    [`LOAD_${type}`]: start,
    [`LOAD_${type}_SUCCESS`]: receive,
    [`LOAD_${type}_FAILURE`]: fail,
  };
};

/**
 * A failed read or change sets only flags and errors, so the data shown before it survives. The
 * leaders and parents come from two calls with different names, so their keys can't overwrite each
 * other.
 */
export const organizationsReducer = digestReducerObject<OrganizationsState>(
  {
    LOAD_ORGANIZATION_PROFILE_SUCCESS: inEntry(({ profile }) => ({ data: profile })),
    GET_ORGANIZATION_PROFILE: inEntry(() => ({ loading: true, error: null })),
    GET_ORGANIZATION_PROFILE_SUCCESS: inEntry(({ profile }) => ({
      data: profile,
      loading: false,
      error: null,
    })),
    GET_ORGANIZATION_PROFILE_FAILURE: inEntry(({ error }) => ({ loading: false, error: errorCode(error) })),
    PUT_ORGANIZATION_PROFILE: inEntry(() => ({ updating: true })),
    PUT_ORGANIZATION_PROFILE_SUCCESS: inEntry(() => ({ updating: false })),
    PUT_ORGANIZATION_PROFILE_FAILURE: inEntry(() => ({ updating: false })),
    GET_UNIT_YOUTH_ROSTER: inEntry(() => ({ loadingYouthRoster: true, youthRosterError: null })),
    GET_UNIT_YOUTH_ROSTER_SUCCESS: inEntry(({ roster }) => ({
      youthRoster: roster,
      loadingYouthRoster: false,
      youthRosterError: null,
    })),
    GET_UNIT_YOUTH_ROSTER_ERROR: inEntry(({ error }) => ({ loadingYouthRoster: false, youthRosterError: errorCode(error) })),
    LOAD_UNIT_YOUTH_ROSTER_SUCCESS: inEntry(({ roster }) => ({ youthRoster: roster })),
    // Offline, no other answer follows. Without this error, the unit would look like one without youth.
    LOAD_UNIT_YOUTH_ROSTER_ERROR: inEntry(({ error }) => ({ youthRosterError: errorCode(error) })),
    GET_SUB_UNITS: inEntry(() => ({ loadingSubUnits: true, subUnitsError: null })),
    GET_SUB_UNITS_SUCCESS: inEntry(({ subUnits }) => ({
      subUnits,
      loadingSubUnits: false,
      subUnitsError: null,
    })),
    GET_SUB_UNITS_ERROR: inEntry(({ error }) => ({ loadingSubUnits: false, subUnitsError: error })),
    LOAD_SUB_UNITS_SUCCESS: inEntry(({ subUnits }) => ({ subUnits })),
    ...peopleHandlers('unitLeaders', 'UNIT_LEADERS', 'members'),
    ...peopleHandlers('unitParents', 'UNIT_PARENTS', 'parents'),
  },
  initialState,
);
