/*
 * Converts activities between the service's form and the one that screens edit. Incoming records
 * get nested choices for place and name, and their youths become records keyed by user id;
 * `transformForApi` reverses this for a single youth when saving. `NEW_OPTION` links both
 * directions: it stands in for a missing id on the way in and is dropped again on the way out.
 */
import { categoriesIds } from './activity-categories';
import { activityTypeIds, defaultMeasuresPerType, NEW_OPTION, SERVICE, typeByActivityTypeId } from './activity-types';
import type {
  Activity,
  ActivityType,
  ActivityValue,
  Choice,
  Id,
  RegisteredYouth,
  SentActivity,
  SentValue,
  ServiceActivity,
  UnitActivity,
  UserInfo,
  YouthStatus,
} from './types';

/**
 * Approval wins if both flags are set, and without either the youth is waiting. The note is taken
 * from the first value only.
 */
const statusOf = ({ isApproved, isDeclined, activityValues }: RegisteredYouth): YouthStatus => ({
  status: isApproved ? 'approved' : isDeclined ? 'denied' : 'waiting',
  note: activityValues?.[0]?.note ?? '',
});

/**
 * A place without a camp id counts as typed text: `campId` null and location 'Lake' give the value
 * `NEW_OPTION` with the label 'Lake'.
 */
export const transformActivity = ({ zip5, zip4, campId, location, ...activity }: ServiceActivity): Activity => {
  // A missing or null list gives empty records. If a user id occurs twice, the later entry
  // replaces the earlier one.
  const youths = activity.registeredYouths ?? [];
  return {
    ...activity,
    type: typeByActivityTypeId[activity.activityTypeId],
    zip: { code: zip5, ext: zip4 },
    location: { value: campId ?? NEW_OPTION, label: location },
    activityIdentifier: { value: activity.id ?? NEW_OPTION, label: activity.name },
    registeredYouths: Object.fromEntries(youths.map((youth) => [youth.userId, { ...youth, isNew: false }])),
    statusForYouths: Object.fromEntries(youths.map((youth) => [youth.userId, statusOf(youth)])),
  };
};

/** Joins rows that contain one value each into one record for each youth. */
export const groupActivityValues = (rows: readonly (RegisteredYouth & ActivityValue)[]): RegisteredYouth[] => {
  // Objects list whole-number keys in ascending order.
  const youths: Record<Id, RegisteredYouth & { activityValues: ActivityValue[] }> = {};
  for (const { id, activityValue, activityValueType, activityValueTypeId, ...youth } of rows) {
    // The first row of a youth supplies the youth's fields; later rows only add their value. Two
    // rows of user 7 with the values 3 and 5 become one record with two values.
    const record = (youths[youth.userId] ??= { ...youth, activityValues: [] });
    record.activityValues.push({ id, activityValue, activityValueType, activityValueTypeId });
  }
  return Object.values(youths);
};

export const transformActivityArray = (activities: readonly ServiceActivity[]): Activity[] => activities.map(transformActivity);

export const transformUnitActivity = (activity: Activity): UnitActivity => ({
  id: activity.id,
  name: activity.name,
  categoryId: activity.categoryId,
  isPersonalActivity: activity.isPersonalActivity,
  startDateTime: activity.startDateTime,
  endDateTime: activity.endDateTime,
  activityTypeId: activity.activityTypeId,
  statusForYouths: activity.statusForYouths,
  location: activity.location,
  addressLine1: activity.addressLine1,
  city: activity.city,
  state: activity.state,
  zip: activity.zip,
});

export const transformUnitActivityArray = (activities: readonly Activity[]): UnitActivity[] => activities.map(transformUnitActivity);

const chosenId = ({ value }: Choice): Id | undefined => (value === NEW_OPTION ? undefined : value);

/**
 * Text such as '42' becomes 42. A missing id becomes NaN, because the text 'undefined' has no
 * digits.
 */
const toWholeNumber = (id: Id | undefined): number => parseInt(String(id), 10);

/**
 * The record to save for one youth. Choosing a unit's activity in the form turns the record into that activity, so the id of
 * the name counts.
 */
export const transformForApi = (activity: Activity, userInfo: UserInfo, organizationGuid: string | null): SentActivity => {
  // Everything not taken out here is sent through `fields`, so a new field that only screens use
  // has to be added to this list.
  const { zip, location, activityIdentifier, registeredYouths, categoryId, type, isNew: _, statusForYouths: __, ...fields } = activity;
  // Only the values of the youth in `userInfo` are sent. Without a record for that youth the list
  // is empty.
  const values = registeredYouths[userInfo.userId ?? '']?.activityValues ?? [];
  // The properties after `fields` must stay after it, because they replace the `id`, `name` and
  // `location` of the form. If the activity has id 5 but the chosen name has the value 9, the
  // record is sent with id 9.
  return {
    ...fields,
    registeredYouths: values.map(({ id, activityValue, activityValueTypeId }): SentValue => ({
      isYouth: true,
      activityValue,
      activityValueTypeId,
      organizationGuid,
      personGuid: userInfo.personGuid,
      userId: toWholeNumber(userInfo.userId),
      memberId: toWholeNumber(userInfo.memberId),
      ...(id != null && { id }),
    })),
    campId: chosenId(location),
    categoryId: categoryId ?? (type && type !== SERVICE ? categoriesIds[type][0]?.id : undefined),
    id: chosenId(activityIdentifier),
    location: location.label === '' ? null : location.label,
    name: activityIdentifier.label,
    zip5: zip?.code,
    ...(zip?.ext && { zip4: zip.ext }),
  };
};

/**
 * The empty `activityIdentifier` leads to a record without an id, which `saveActivity` then
 * creates. The default values are the array of the table itself, not a copy, so changing them in
 * place would change the defaults of later activities.
 */
export const newActivityForUser = (userId: Id, type: ActivityType): Activity => {
  const now = new Date();
  const waiting: YouthStatus = { status: 'waiting' };
  return {
    type,
    activityTypeId: activityTypeIds[type],
    isPersonalActivity: true,
    statusForYouths: { [userId]: waiting },
    registeredYouths: { [userId]: { userId, activityValues: defaultMeasuresPerType[type] } },
    location: {},
    activityIdentifier: {},
    startDateTime: now,
    endDateTime: now,
    isNew: true,
  };
};
