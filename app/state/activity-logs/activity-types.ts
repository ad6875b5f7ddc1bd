import type { ActivityType, ActivityUnit, ActivityValue, ApprovalStatus } from './types';

export const SERVICE = 'serviceLogs';
export const CAMPING = 'campingLogs';
export const HIKING = 'hikingLogs';
export const LONG_CRUISE = 'longCruiseLogs';

export const activityTypeIds: Readonly<Record<ActivityType, number>> = {
  [SERVICE]: 1,
  [CAMPING]: 2,
  [HIKING]: 3,
  [LONG_CRUISE]: 4,
};

/** The service project of the top rank has its own type id, and no measures. */
export const SERVICE_PROJECT_TYPE_ID = 5;

export const typeByActivityTypeId: Readonly<Record<number, ActivityType | undefined>> = {
  1: SERVICE,
  2: CAMPING,
  3: HIKING,
  4: LONG_CRUISE,
};

/** The units of each type, in the order in which they are shown and sent. */
export const unitsPerType: Readonly<Record<ActivityType, readonly ActivityUnit[]>> = {
  [SERVICE]: ['hours'],
  [CAMPING]: ['days', 'nights', 'frostPoints'],
  [HIKING]: ['miles', 'highestPoints', 'lowestPoints'],
  [LONG_CRUISE]: ['daysForLongCruise'],
};

export const activityValueTypesIds: Readonly<Record<ActivityUnit, number>> = {
  hours: 1,
  days: 2,
  nights: 3,
  frostPoints: 4,
  miles: 5,
  lowestPoints: 6,
  highestPoints: 7,
  daysForLongCruise: 9,
};

const toDefaultMeasure = (unit: ActivityUnit): ActivityValue => ({
  activityValueTypeId: activityValueTypesIds[unit],
  activityValueType: unit,
  activityValue: 0,
  key: unit,
});

export const defaultMeasuresPerType: Readonly<Record<ActivityType, ActivityValue[]>> = {
  [SERVICE]: unitsPerType[SERVICE].map(toDefaultMeasure),
  [CAMPING]: unitsPerType[CAMPING].map(toDefaultMeasure),
  [HIKING]: unitsPerType[HIKING].map(toDefaultMeasure),
  [LONG_CRUISE]: unitsPerType[LONG_CRUISE].map(toDefaultMeasure),
};

export const STATUS = { approved: 'approved', denied: 'denied', waiting: 'waiting' } as const;

export const iconForStatus: Readonly<Record<ApprovalStatus, string>> = {
  approved: 'check-circle',
  denied: 'cancel',
  waiting: 'restore',
};

/** The value of a name or place that the user typed instead of choosing it. It never leaves the device. */
export const NEW_OPTION = 'newOption';

export const MIN_LOCATION_CHARS_SEARCH = 2;
