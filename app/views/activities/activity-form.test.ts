/*
 * Tests the form's rules without drawing it: when it can be saved, what a choice fills in, and
 * which names are offered. Each case opens a form, runs a list of actions through the real
 * reducer, and checks the resulting state. Most actions are shared constants, so a case reads as
 * the steps a user takes.
 */
import { NEW_OPTION } from 'app/state/activity-logs/activity-types';
import { newActivityForUser, transformActivity } from 'app/state/activity-logs/transforms';
import type { ActivityType } from 'app/state/activity-logs/types';
import { commonFields } from './activity-fields';
import { canSave, formReducer, openForm, type ActivityForm, type FormAction } from './activity-form';

/**
 * Applies the actions in order, each to the result of the one before, and leaves the given form
 * unchanged.
 */
const fill = (form: ActivityForm, ...actions: FormAction[]): ActivityForm => actions.reduce(formReducer, form);
/**
 * A new form starts and ends at the same time, so it can't be saved until a case changes the
 * times.
 */
const newForm = (type: ActivityType = 'campingLogs') => openForm(newActivityForUser('202', type), '202');
const field = (name: string, value: unknown): FormAction => ({ type: 'field', name, value });

/**
 * NEW_OPTION marks a name that the user typed instead of choosing it from the list.
 */
const named = field('activityIdentifier', { value: NEW_OPTION, label: 'Meadow' });
const nights: FormAction = { type: 'measure', key: 'nights', amount: 1 };
const hours: FormAction = { type: 'measure', key: 'hours', amount: 1 };
const allDay: FormAction = { type: 'allDay' };
const helped = field('isPartOfZenith', 'yes');
const notHelped = field('isPartOfZenith', 'no');

// In these cases allDay provides the time between start and end. The answer "yes" brings its own
// category, and changing it to "no" removes that category again, so another must be chosen.
test.each<[string, ActivityType, FormAction[], boolean]>([
  ['everything that is required', 'campingLogs', [named, nights, allDay], true],
  ['no time between start and end', 'campingLogs', [named, nights], false],
  ['no amount', 'campingLogs', [named, allDay], false],
  ['no name', 'campingLogs', [nights, allDay], false],
  ['a cleared name', 'campingLogs', [named, nights, allDay, field('activityIdentifier', { value: NEW_OPTION })], false],
  ['a service without an answer to the top-rank question', 'serviceLogs', [named, hours, allDay], false],
  ['a service for another scout’s project', 'serviceLogs', [named, hours, allDay, helped], true],
  ['the answer changed to no, without a category', 'serviceLogs', [named, hours, allDay, helped, notHelped], false],
  ['the answer changed to no, with a category', 'serviceLogs', [named, hours, allDay, helped, notHelped, field('categoryId', 13)], true],
])('decides whether the form can be saved with %s', (_, type, actions, expected) => {
  expect(canSave(fill(newForm(type), ...actions), false)).toBe(expected);
});

test('compares the start and the end as points in time when they are texts', () => {
  const form = fill(
    newForm(),
    named,
    nights,
    field('startDateTime', '2024-05-03T23:00:00-05:00'),
    field('endDateTime', '2024-05-04T03:00:00.000Z'),
  );
  // The start is 04:00 UTC on 4 May, one hour after the end. Comparing the texts would put 3 May
  // first and wrongly allow saving.
  expect(canSave(form, false)).toBe(false);
});

test('fills in the fields of a chosen unit activity, and keeps them when the user then types another name', () => {
  const option = { id: 504, value: 504, label: 'Summer camp', isPersonalActivity: false, city: 'Aston', categoryId: 8 };
  const chosen = fill(newForm(), field('activityIdentifier', option));
  expect(chosen.data).toMatchObject({ isPersonalActivity: false, city: 'Aston', name: 'Summer camp', activityIdentifier: { value: 504 } });
  // The typed option has no city, so the earlier one stays, but the activity becomes personal
  // again.
  expect(fill(chosen, named).data).toMatchObject({ isPersonalActivity: true, city: 'Aston', name: 'Meadow' });
  const service = fill(newForm('serviceLogs'), field('activityIdentifier', { ...option, categoryId: 14 }));
  expect(service.data.isPartOfZenith).toBe('yes');
});

/**
 * The label equals the name and the value equals the id, as nameOptions sets them, so the options
 * can be compared with these objects directly.
 */
const [drive, cleanup] = [
  { id: 1, value: 1, name: 'Food drive', label: 'Food drive', categoryId: 11 },
  { id: 2, value: 2, name: 'Park cleanup', label: 'Park cleanup', categoryId: 12 },
];
const choose = field('activityIdentifier', drive);

test.each([
  ['the unit activities of the chosen category', [field('categoryId', 11)], [drive]],
  ['all unit activities once one of them is chosen', [choose], [drive, cleanup]],
  ['all unit activities while the user then searches for another one', [choose, named], [drive, cleanup]],
])('offers %s', (_, actions, expected) => {
  // Takes the function from the first row, so the test covers the table that the form uses.
  const offer = commonFields.specificInformation[0]?.options as (row: object) => object[];
  const { categoryId, activityIdentifier: value } = fill(newForm('serviceLogs'), ...actions).data;
  expect(offer({ unitActivities: [drive, cleanup], categoryId, value })).toEqual(expected);
});

test.each([
  [{ value: NEW_OPTION, label: 'Lake days' }, 'Lake days'],
  // Choosing the activity itself from the list must not turn it into a unit activity.
  [{ value: 501, label: 'Lake weekend', isPersonalActivity: true }, 'Lake weekend'],
])('only renames a stored activity when the user chooses %j', (option, name) => {
  // An id together with isPersonalActivity leads to the branch that only renames, so the
  // identifier keeps the value 501 for both options.
  const activity = transformActivity({
    id: 501,
    name: 'Lake weekend',
    activityTypeId: 2,
    isPersonalActivity: true,
    startDateTime: '',
    endDateTime: '',
  });
  const { data } = fill(openForm(activity, '202'), field('activityIdentifier', option));
  expect(data).toMatchObject({ name, isPersonalActivity: true, activityIdentifier: { value: 501, label: name } });
});

test('ignores a text that is changed back, but not an amount', () => {
  const form = openForm({ ...newActivityForUser('202', 'campingLogs'), city: 'Aston' }, '202');
  // The text equals the opened value again, so its key is removed.
  expect(fill(form, field('city', 'B'), field('city', 'Aston')).changedKeys.size).toBe(0);
  // An amount that goes from 1 back to 0 still counts as changed.
  expect(fill(form, nights, { ...nights, amount: 0 }).changedKeys.size).toBe(1);
});

// The form runs from the beginning of the first day to the end of the last. Without the check for
// an equal start, the second report would move the end back to the first day.
test('keeps several whole days when the field reports the same start again', () => {
  const form = fill(newForm(), field('startDateTime', '2024-05-03T15:00:00Z'), field('endDateTime', '2024-05-05T15:00:00Z'), allDay);
  const reported = fill(form, field('startDateTime', form.data.startDateTime));
  expect(reported.data.endDateTime).toEqual(form.data.endDateTime);
});
