/*
 * Translates between the app's activities and the calls of the activity API, and keeps what was
 * read on the device. Each read of activities or totals has a load function that finds the kept
 * answer under the same record key. Writes and reads run inside wrappers that turn a failure into
 * an error with a message of their own. Saving resolves to the ids of the stored values per user,
 * in metrics, so that a later save can change those values instead of adding them again.
 */
import * as api from 'app/api/activities';
import { StorageKey } from 'app/config/storage-keys';
import { ensureGone, isApiError, withErrorCode } from 'app/services/http-errors';
import { storage } from 'app/services/storage';
import type { ActivitySummary, TypeSummary } from '../activity-log-summary/types';
import type { Camp } from '../camp-locations/types';
import { CAMPING, HIKING, LONG_CRUISE, SERVICE } from './activity-types';
import { keepAnswers } from '../offline/keep-answers';
import { transformActivityArray } from './transforms';
import type { Activity, ActivityType, Id, Metrics, SavedActivity, SentActivity, SentValue, ServiceActivity, UserInfo } from './types';

/**
 * The code may be a number or a longer text that contains 422. Errors that didn't come from the
 * API, and answers without a body, don't count as a refusal.
 */
const isRefusal = (error: unknown): boolean => {
  const body = isApiError(error) ? (error.response.body as { errorCode?: unknown } | null | undefined) : undefined;
  return String(body?.errorCode ?? '').includes('422');
};

/** If the service refused the values, the error says so, because the user can correct them. */
export const attemptWrite = async <Result>(message: string, work: () => Promise<Result>): Promise<Result> => {
  try {
    // The await is needed: a promise returned directly would reject after the try block was left,
    // and the error would keep its original form.
    return await work();
  } catch (apiError) {
    // A refused update gives "updateActivityFailed--BadRequest", any other failure plain
    // "updateActivityFailed". What is thrown is a plain object, with the cause in apiError.
    throw { message: isRefusal(apiError) ? `${message}--BadRequest` : message, apiError };
  }
};

/** The name under which changes to activities are reported to concurrent reads. */
export const ACTIVITY_SAVES = 'activities';

/**
 * Zero and false count as filled, so a latitude of 0 still reaches the camp search.
 */
const isFilled = (value: unknown): boolean =>
  value !== undefined && value !== null && value !== '' && !(Array.isArray(value) && value.length === 0);

/**
 * Copies only the listed names, so other fields of the object never reach the request. A missing
 * field is tested as undefined.
 */
const pick = <Fields extends object>(fields: Fields, names: readonly (keyof Fields)[], isWanted: (value: unknown) => boolean) =>
  Object.fromEntries(names.flatMap((name) => (isWanted(fields[name]) ? [[name, fields[name]]] : [])));

type SummaryBody = Record<ActivityType, Record<string, string | number | undefined> & { percentCompleteTowardGoal?: number }>;

/**
 * Each unit serves twice: it is shown with the total, and it completes the name of the field that
 * holds the total, as in totalNumberOfNights.
 */
const TOTAL_UNITS: Readonly<Record<ActivityType, string>> = {
  [CAMPING]: 'Nights',
  [HIKING]: 'Miles',
  [SERVICE]: 'Hours',
  [LONG_CRUISE]: 'Days',
};

export const transformSummary = (body: SummaryBody): ActivitySummary => {
  const summarize = (type: ActivityType): TypeSummary => {
    const [entry, unit] = [body[type], TOTAL_UNITS[type]];
    // Fractions are cut off, so "12.7" becomes 12. A missing or unreadable total becomes 0 instead
    // of NaN.
    const amount = parseInt(String(entry[`totalNumberOf${unit}`]), 10) || 0;
    // The service sends a fraction of the goal: 0.25 becomes 25. Without one the progress is 0,
    // and nothing caps it at 100.
    return { ...entry, progress: (entry.percentCompleteTowardGoal ?? 0) * 100, total: { amount, unit } };
  };
  return {
    ...body,
    campingLogs: summarize(CAMPING),
    hikingLogs: summarize(HIKING),
    serviceLogs: summarize(SERVICE),
    longCruiseLogs: summarize(LONG_CRUISE),
  };
};

const summaryRecord = (userId: Id) => ({ key: StorageKey.activityLogSummary.key, id: `user-${userId}` });

export const getActivityLogSummary = (userId: Id): Promise<ActivitySummary> =>
  withErrorCode('getActivityLogSummaryFailed', async () => {
    // Created before the request starts, so that it can take account of saves reported while the
    // answer is on its way. The other reads keep this order too.
    const keep = keepAnswers(summaryRecord(userId), ACTIVITY_SAVES);
    return keep(transformSummary(await api.requestSummary<SummaryBody>(userId)));
  });

/**
 * The summary was kept after its transformation, so it is returned as it is. Activities are kept
 * as the service sent them and are transformed at each load.
 */
export const loadActivityLogSummary = (userId: Id): Promise<ActivitySummary> =>
  withErrorCode('loadActivityLogSummaryFailed', () => storage.loadRecord<ActivitySummary>(summaryRecord(userId)), 'loadError');

export interface ActivitySearch {
  personGuid?: string | null;
  hostOrganizationGuid?: string | null;
  activityTypeId?: number;
  startDate?: string;
  endDate?: string;
  /** "both" finds a scout's own activities, "unit" those of a unit that a scout may join. */
  includeActivities?: 'both' | 'unit';
  page?: number;
  perPage?: number;
}

const SEARCH_FIELDS = ['personGuid', 'hostOrganizationGuid', 'activityTypeId', 'startDate', 'endDate', 'includeActivities'] as const;

/**
 * Only the type, the person and the kind of activities tell records apart: type 4 and person "p1"
 * give "4-p1-both". Searches that differ in other fields share a record.
 */
const listRecord = ({ activityTypeId, personGuid, includeActivities = 'both' }: ActivitySearch) => ({
  key: StorageKey.activityLogs.key,
  id: [activityTypeId, personGuid, includeActivities].join('-'),
});

/**
 * Reads a single page, by default the first with up to 99 activities. Further pages need further
 * calls.
 */
export const searchActivities = ({ page = 1, perPage = 99, ...options }: ActivitySearch): Promise<Activity[]> =>
  withErrorCode('searchActivityLogsFailed', async () => {
    // The default stands first so that a given value replaces it. Empty options are dropped before
    // the merge and can't overwrite it with undefined.
    const fields = { includeActivities: 'both' as const, ...pick(options, SEARCH_FIELDS, isFilled) };
    const keep = keepAnswers(listRecord(options), ACTIVITY_SAVES);
    const { activities } = await api.searchActivities<{ activities: ServiceActivity[] }>(fields, page, perPage);
    // Transforming comes before keeping, so an answer that can't be transformed fails here and
    // doesn't replace the kept one.
    const result = transformActivityArray(activities);
    keep(activities);
    return result;
  });

/** A scout's own activities as they were last read. */
export const loadActivities = async (options: ActivitySearch): Promise<Activity[]> =>
  transformActivityArray(await storage.loadRecord<ServiceActivity[]>(listRecord(options)));

const { key: detailsKey, expires: detailsExpire } = StorageKey.activityLogDetails;

/**
 * Resolves to the activity in the service's form. Callers that need the app's form have to pass it
 * through transformActivity.
 */
export const getActivityDetails = (id: Id): Promise<ServiceActivity> =>
  withErrorCode('getActivityLogDetailsFailed', async () => {
    const keep = keepAnswers({ key: detailsKey, id: String(id), expires: detailsExpire }, ACTIVITY_SAVES);
    return keep(await api.requestActivity<ServiceActivity>(id));
  });

/** One activity as it was last read. */
export const loadActivityDetails = (id: Id): Promise<ServiceActivity> =>
  storage.loadRecord<ServiceActivity>({ key: detailsKey, id: String(id) });

export interface CampSearch {
  zip?: string;
  userLat?: number;
  userLng?: number;
  radiusInMeters?: number;
  radiusInMiles?: number;
  id?: Id;
  /** The start of the name, with "%" for the rest. */
  name?: string;
  councilNumber?: string;
  activities?: string[];
}

const CAMP_FIELDS = ['zip', 'userLat', 'userLng', 'radiusInMeters', 'radiusInMiles', 'id', 'name', 'councilNumber', 'activities'] as const;

type CampRecord = Omit<Camp, 'zip'> & { zip5?: string | null; zip4?: string | null };

/** Codes that were kept as numbers have lost their leading zeros. */
const pad = (code: string | null | undefined, length: number) => (code ? String(code).padStart(length, '0') : code);

/**
 * Names each field, so anything else in the record is dropped. A zip5 of 2134 becomes "02134" and
 * a zip4 of 12 becomes "0012", while a missing code stays missing.
 */
const transformCamp = (camp: CampRecord): Camp => ({
  id: camp.id,
  campName: camp.campName,
  orgType: camp.orgType,
  addressLine1: camp.addressLine1,
  city: camp.city,
  state: camp.state,
  latitude: camp.latitude,
  longitude: camp.longitude,
  distance: camp.distance,
  email: camp.email,
  phone: camp.phone,
  zip: { code: pad(camp.zip5, 5), ext: pad(camp.zip4, 4) },
});

/**
 * Sorts by name regardless of case, and camps with the same name keep the service's order. No
 * answer gives an empty list, but every camp needs a name.
 */
export const transformCampArray = (camps: readonly CampRecord[] | null | undefined): Camp[] => {
  const key = ({ campName }: Camp): string => campName.toLowerCase();
  return (camps ?? []).map(transformCamp).sort((one, other) => (key(one) === key(other) ? 0 : key(one) < key(other) ? -1 : 1));
};

export const searchCamps = (options: CampSearch): Promise<Camp[]> =>
  withErrorCode('searchCampsFailed', async () =>
    transformCampArray(await api.searchCamps<CampRecord[] | null>(pick(options, CAMP_FIELDS, isFilled))),
  );

/** A participant's value in a new activity. The values come one by one, and are sent together. */
type NewParticipant = Partial<Omit<SentValue, 'activityValue'>> & { activityValue: number | null; activityValues?: object[] };

/**
 * Two records of one person with the values 3 and 5 become one participant with two
 * activityValues. The other fields come from the person's first record. Records without a
 * personGuid all count as the same person.
 */
const groupByPerson = (records: readonly NewParticipant[]): object[] => {
  const people = new Map<string | undefined, { activityValues: object[] }>();
  for (const { activityValue, activityValueTypeId, ...person } of records) {
    const known = people.get(person.personGuid);
    const value = { activityValue, activityValueTypeId };
    // A record may bring its own activityValues. The new list is written after the spread and
    // replaces them, so the single value isn't sent twice.
    if (known) known.activityValues.push(value);
    else people.set(person.personGuid, { ...person, activityValues: [value] });
  }
  return [...people.values()];
};

export type NewActivity = Omit<SentActivity, 'registeredYouths'> & { registeredYouths?: readonly NewParticipant[] };

export const saveNewActivity = (
  activity: NewActivity,
  { personGuid, userId = '' }: UserInfo,
  organizationGuid: string | null,
): Promise<SavedActivity & { activityId: number }> =>
  attemptWrite('saveNewActivityFailed', async () => {
    // The fields after the spread win over those of the activity: the organization, the person and
    // isEveryChildOrg don't depend on what the form holds.
    const { activityId, activityYouths } = await api.createActivity<{ activityId: number; activityYouths?: number[] }>({
      ...activity,
      hostOrganizationGuid: organizationGuid,
      organizationGuid,
      personGuid,
      isEveryChildOrg: false,
      registeredYouths: groupByPerson(activity.registeredYouths ?? []),
    });
    // Without the id, the next save would create the activity again.
    if (!activityId) throw new Error('The new activity has no id');
    return { activityId, id: activityId, metrics: { [userId]: activityYouths ?? [] } };
  });

interface AddedValue {
  userId: Id;
  updateStatus: string;
  personDetailId: number;
}

/**
 * A value that wasn't confirmed gives null instead of being left out, so the ids stay in line with
 * the values.
 */
const confirmedId = (row: AddedValue | undefined): number | null => (row?.updateStatus === 'Success' ? row.personDetailId : null);

type MeasuredValue = Pick<NewParticipant, 'activityValue' | 'activityValueTypeId'>;

/**
 * Sends all values in one participant. updateActivity matches the returned rows to the values by
 * position, so their order must be kept.
 */
const addValues = async (
  id: Id,
  values: readonly MeasuredValue[],
  { userId, memberId, personGuid }: UserInfo,
  organizationGuid: string | null,
): Promise<AddedValue[]> => {
  const participant = {
    isYouth: true,
    userId: parseInt(String(userId), 10),
    memberId: parseInt(String(memberId), 10),
    organizationGuid,
    personGuid,
    activityValues: values.map(({ activityValueTypeId, activityValue }) => ({ activityValueTypeId, activityValue })),
  };
  const rows = await api.addParticipants(id, [participant]);
  // An answer that isn't a list counts as no rows, and the new values then get null as their id.
  return Array.isArray(rows) ? (rows as AddedValue[]) : [];
};

const CHANGED_FIELDS = ['id', 'activityTypeId', 'name', 'categoryId', 'startDateTime', 'endDateTime', 'isPersonalActivity'] as const;

/** These fields may be emptied. If they were left out, the service would keep the old values. */
const PLACE_FIELDS = ['campId', 'location', 'addressLine1', 'addressLine2', 'city', 'state', 'zip5'] as const;

/** Waits for all requests even if one fails, because a late one would interfere with the next attempt. */
const together = async <Requests extends readonly Promise<unknown>[] | []>(requests: Requests) => {
  // Once all have settled, Promise.all hands over the results or rejects with the first failure in
  // the order of the list.
  await Promise.allSettled(requests);
  return Promise.all(requests);
};

/**
 * Saves a known activity, or the values with which a scout joins one. Scouts can't change the fields of a unit's activity,
 * so only the values are sent.
 */
export const updateActivity = (activity: SentActivity, userInfo: UserInfo, organizationGuid: string | null): Promise<SavedActivity> =>
  attemptWrite('updateActivityFailed', async () => {
    const { isPersonalActivity, registeredYouths: values } = activity;
    const { personGuid, userId = '' } = userInfo;
    const id = activity.id ?? '';
    const newValues = values.filter((value) => value.id === undefined);
    const isPresent = (value: unknown): boolean => value !== undefined && value !== null;
    // These requests start right here, before the ones below. The value's id goes into the call
    // and is taken out of the body.
    const requests: Promise<unknown>[] = values.flatMap(({ id: valueId, ...value }) =>
      valueId === undefined ? [] : [api.changeValue(id, valueId, value)],
    );
    if (isPersonalActivity) {
      // Null passes the filter for the place and undefined doesn't. So a missing camp or location
      // is emptied at the service, while a missing address line keeps its old value.
      const place = { ...activity, campId: activity.campId ?? null, location: activity.location ?? null };
      const participant = { isDeclined: false, userId: parseInt(String(userId), 10), activityValues: values, note: '' };
      requests.push(
        api.changeActivity(id, {
          ...pick(activity, CHANGED_FIELDS, isPresent),
          ...pick(place, PLACE_FIELDS, (value) => value !== undefined),
          personGuid,
        }),
        api.changeParticipants(id, [participant]),
      );
    }
    const adding = newValues.length > 0 ? addValues(id, newValues, userInfo, organizationGuid) : Promise.resolve([]);
    // The added rows come first in the list because only their result is used. The other requests
    // just have to succeed.
    const [added] = await together([adding, ...requests]);
    // With values of id 7, none and none, and rows of which the first succeeded with 31 and the
    // second failed, the ids are 7, 31 and null. The lookup compares objects, so newValues must
    // hold the same ones as values.
    const ids = values.map((value) => value.id ?? confirmedId(added[newValues.indexOf(value)]));
    return { id: Number(id), metrics: { [userId]: ids } };
  });

export const addUserToActivity = (
  { id, registeredYouths }: { id: Id; registeredYouths?: readonly MeasuredValue[] },
  userInfo: UserInfo,
  organizationGuid: string | null,
): Promise<SavedActivity> =>
  attemptWrite('addUserToActivityFailed', async () => {
    const rows = await addValues(id, registeredYouths ?? [], userInfo, organizationGuid);
    // The user gets an empty list up front, so the entry exists even if no row comes back.
    const metrics: Metrics = { [userInfo.userId ?? '']: [] };
    // Two confirmed rows of user 5 with the ids 31 and 32 give 5 the list 31, 32. A repeated user
    // only computes the same list again.
    for (const { userId } of rows) metrics[userId] = rows.filter((row) => row.userId === userId).map((row) => confirmedId(row));
    return { id: Number(id), metrics };
  });

/** Sends hours and similar values as the caller provides them. */
export const updateActivityParticipants = (id: Id, participants: readonly object[]): Promise<unknown> =>
  attemptWrite('updateActivityFailed', () => api.changeParticipants(id, participants));

/**
 * Resolves to the id it was given, so the caller knows which activity to take out of its lists.
 */
export const deleteActivity = ({ id = '' }: { id?: Id }): Promise<Id> =>
  withErrorCode('deleteActivityFailed', async () => {
    await ensureGone(api.deleteActivity(id));
    return id;
  });

/** Deletes only this youth's values. The unit's activity stays for the others. */
export const removeYouthFromActivity = (activity: Activity, userId: Id): Promise<Id> =>
  withErrorCode('removeUserFromActivityFailed', async () => {
    const { id = 0, registeredYouths } = activity;
    const values = registeredYouths[userId]?.activityValues ?? [];
    // A value without an id has nothing to be deleted by and is skipped. A youth without values
    // causes no request, and the call still succeeds. If one deletion fails, the others still
    // finish before the call rejects.
    await together(values.flatMap((value) => (value.id == null ? [] : [ensureGone(api.deleteValue(id, value.id))])));
    return id;
  });
