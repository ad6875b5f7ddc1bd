import { newDayBeginOfDay, newDayEndOfDay, toDate } from 'app/utils/dates';
import { ZENITH_ASSISTED_ACTIVITY_ID } from 'app/state/activity-logs/activity-categories';
import { NEW_OPTION, SERVICE } from 'app/state/activity-logs/activity-types';
import { getMeasures, isNotPersonal } from 'app/state/activity-logs/measures';
import { withZenithAnswer } from 'app/state/activity-logs/selectors';
import type { Activity, Choice, Id, Measure, Moment } from 'app/state/activity-logs/types';

/** The service category that stores the answer "yes" to the top-rank question. */
export const ZENITH_SERVICE_CATEGORY_ID = ZENITH_ASSISTED_ACTIVITY_ID;

export interface ActivityForm {
  /** The activity as it was when the form opened. */
  opened: Activity;
  data: Activity;
  measures: Record<string, Measure>;
  /** Names of fields and measures that the user changed. */
  changedKeys: ReadonlySet<string>;
  allDay: boolean;
  /** Increases when a choice fills in other fields, so that they show their new values. */
  filled: number;
}

export type FormAction =
  { type: 'field'; name: string; value: unknown } | { type: 'measure'; key: string; amount: number } | { type: 'allDay' };

export const openForm = (activity: Activity, scoutId: Id): ActivityForm => ({
  opened: activity,
  data: activity,
  measures: Object.fromEntries(getMeasures(activity, scoutId, true).map((measure) => [measure.key, measure])),
  changedKeys: new Set(),
  allDay: false,
  filled: 0,
});

/** The fields that are filled in when the user chooses a unit activity or a camp. */
const FILLED = [
  'isPersonalActivity',
  'startDateTime',
  'addressLine1',
  'endDateTime',
  'categoryId',
  'location',
  'state',
  'city',
  'zip',
] as const;

type Option = Choice & Partial<Activity>;

const fieldsOf = (option: Option): Partial<Activity> =>
  Object.fromEntries(FILLED.flatMap((name) => (option[name] === undefined ? [] : [[name, option[name]]])));

const wholeDays = (start: Moment, end: Moment | null) => ({
  startDateTime: newDayBeginOfDay(start),
  endDateTime: newDayEndOfDay(end ?? start),
});

const chooseName = (form: ActivityForm, option: Option): ActivityForm => {
  const { opened, data } = form;
  const name = option.label ?? '';
  // A stored personal activity is only renamed. It can't become another activity.
  if (opened.id !== undefined && data.isPersonalActivity) {
    return { ...form, data: { ...data, name, activityIdentifier: { value: opened.id, label: name } } };
  }
  const filled = fieldsOf(option);
  // A typed text keeps the category of the unit activity that was chosen before it.
  const { categoryId } = { ...(data.activityIdentifier as Option), ...filled };
  const activityIdentifier = { ...option, categoryId };
  const chosen = { ...data, ...filled, isPersonalActivity: option.value === NEW_OPTION, name, activityIdentifier };
  return {
    ...form,
    filled: form.filled + (Object.keys(filled).length > 0 ? 1 : 0),
    // The category of a unit's service also answers the question about the top rank.
    data: data.type === SERVICE && 'categoryId' in filled ? withZenithAnswer(chosen) : chosen,
  };
};

const setField = (form: ActivityForm, name: string, value: unknown): ActivityForm => {
  const { data, allDay } = form;
  switch (name) {
    case 'activityIdentifier':
      return chooseName(form, value as Option);
    case 'location': {
      const filled = fieldsOf(value as Option);
      return {
        ...form,
        filled: form.filled + (Object.keys(filled).length > 0 ? 1 : 0),
        // Clear the second line of the old address, because the form has no row for it.
        data: { ...data, ...('addressLine1' in filled && { addressLine2: null }), ...filled, location: value as Option },
      };
    }
    case 'startDateTime':
      // The field reports its value each time it is drawn. Ignore that, or an activity of several whole days would become
      // one day.
      if (toDate(value as Moment).getTime() === toDate(data.startDateTime).getTime()) return form;
      return {
        ...form,
        data: { ...data, ...(allDay ? wholeDays(value as Moment, value as Moment) : { startDateTime: value as Moment }) },
      };
    case 'isPartOfZenith': {
      // Only the category is stored, not the answer.
      const { categoryId } = data;
      const otherCategory = categoryId === ZENITH_SERVICE_CATEGORY_ID ? undefined : categoryId;
      return {
        ...form,
        data: {
          ...data,
          isPartOfZenith: value as Activity['isPartOfZenith'],
          categoryId: value === 'yes' ? ZENITH_SERVICE_CATEGORY_ID : otherCategory,
        },
      };
    }
    default:
      return { ...form, data: { ...data, [name]: value } };
  }
};

export const formReducer = (form: ActivityForm, action: FormAction): ActivityForm => {
  const changedKeys = new Set(form.changedKeys);
  switch (action.type) {
    case 'field': {
      const { name, value } = action;
      if (value === form.opened[name as keyof Activity]) changedKeys.delete(name);
      else changedKeys.add(name);
      return { ...setField(form, name, value), changedKeys };
    }
    case 'measure': {
      const measure = form.measures[action.key];
      if (!measure) return form;
      changedKeys.add(action.key);
      return { ...form, changedKeys, measures: { ...form.measures, [action.key]: { ...measure, amount: action.amount } } };
    }
    case 'allDay': {
      const { startDateTime, endDateTime } = form.data;
      const data = form.allDay ? form.data : { ...form.data, ...wholeDays(startDateTime, endDateTime) };
      return { ...form, allDay: !form.allDay, data };
    }
  }
};

const endsAfterStart = ({ startDateTime, endDateTime }: Activity): boolean =>
  Boolean(startDateTime && endDateTime) && toDate(endDateTime).getTime() > toDate(startDateTime).getTime();

const hasContent = ({ changedKeys, data, measures }: ActivityForm): boolean => {
  const { activityIdentifier, type, categoryId } = data;
  const total = Object.values(measures).reduce((sum, { amount }) => sum + amount, 0);
  // A unit activity has the unit's category: the user can't choose it, and it isn't sent.
  const needsCategory = type === SERVICE && !isNotPersonal(data);
  return changedKeys.size > 0 && Boolean(activityIdentifier.label) && total > 0 && (!needsCategory || Boolean(categoryId));
};

export const canSave = (form: ActivityForm, isSaving: boolean): boolean => hasContent(form) && endsAfterStart(form.data) && !isSaving;

/** A new form starts and ends at the current time, which users easily overlook. */
export const lacksOnlyTime = (form: ActivityForm): boolean => hasContent(form) && !endsAfterStart(form.data);
