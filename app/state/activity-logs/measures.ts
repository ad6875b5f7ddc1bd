import { isBeforeToday } from 'app/utils/dates';
import { activityValueTypesIds, unitsPerType } from './activity-types';
import type { Activity, Id, Measure } from './types';

/** One youth's amounts in the order of the type's units. Amounts of zero are included only on request. */
export const getMeasures = ({ registeredYouths, type }: Activity, userId: Id, includeZero = false): Measure[] => {
  const values = registeredYouths[userId]?.activityValues ?? [];
  return (type ? unitsPerType[type] : [])
    .map((unit, order): Measure => {
      const unitId = activityValueTypesIds[unit];
      const value = values.find(({ activityValueTypeId }) => activityValueTypeId === unitId);
      return { unit, key: unit, order, unitId, amount: value?.activityValue ?? 0, recordId: value?.id };
    })
    .filter(({ amount }) => includeZero || amount !== 0);
};

export const assignMeasures = (activity: Activity, userId: Id, measures: Readonly<Record<string, Measure>>): Activity => ({
  ...activity,
  registeredYouths: {
    ...activity.registeredYouths,
    [userId]: {
      userId,
      ...activity.registeredYouths[userId],
      activityValues: Object.values(measures).map(({ unitId, unit, amount, recordId }) => ({
        activityValueTypeId: unitId,
        activityValueType: unit,
        activityValue: amount,
        id: recordId,
      })),
    },
  },
});

export const isApproved = ({ statusForYouths }: Pick<Activity, 'statusForYouths'>, userId: Id): boolean =>
  statusForYouths[userId]?.status === 'approved';

export const isNotPersonal = ({ isPersonalActivity }: Pick<Activity, 'isPersonalActivity'>): boolean => isPersonalActivity !== true;

/** Scouts can't edit activities of the unit, and approved activities stay as they were approved. */
export const disableEdition = (activity: Activity, userId: Id): boolean => isApproved(activity, userId) || isNotPersonal(activity);

/** Youth can enter amounts for a unit's activity only once it is over. */
export const metricsDisable = (activity: Activity, userId: Id): boolean =>
  isApproved(activity, userId) || (isNotPersonal(activity) && !isBeforeToday(activity.endDateTime ?? activity.startDateTime));
