/*
 * Checks the rules of the service project form: which fields validation reports, which categories
 * are offered, and how an activity becomes form values. The validation cases start from one valid
 * project and override a few fields, so the expected keys come from that change alone.
 */
import type { ServiceActivity } from 'app/state/activity-logs/types';
import { getServiceCategories, toProjectFields, validateProject, type ProjectFields } from './service-form';

const valid: ProjectFields = {
  projectName: 'Benches',
  totalHours: '40',
  startDateTime: new Date(2026, 1, 1),
  endDateTime: new Date(2026, 2, 1),
  specificGroup: 'The library',
  location: 'https://maps.example/1',
};
const address = { addressLine1: '1 Main St', city: 'Alder', state: 'TX', zip: '75001' };

// The lists of keys follow the order of the schema, because toEqual compares arrays in order. The
// name of 65 characters has a space on both sides, 67 in all, and still passes because the text is
// trimmed before it is measured.
test.each<[string, ProjectFields, string[]]>([
  ['a link', {}, []],
  ['neither link nor address', { location: ' ' }, ['addressLine1', 'city', 'state', 'zip']],
  ['an address', { location: '', ...address }, []],
  ['a name of 65 characters', { projectName: ` ${'x'.repeat(65)} ` }, []],
  ['a name of 66 characters', { projectName: 'x'.repeat(66) }, ['projectName']],
  ['a group of 101 characters', { specificGroup: 'x'.repeat(101) }, ['specificGroup']],
  ['no hours and no end', { totalHours: null, endDateTime: null }, ['totalHours', 'endDateTime']],
])('reports the invalid fields of a project with %s', (_, change, expected) =>
  expect(Object.keys(validateProject({ ...valid, ...change }, String))).toEqual(expected),
);

test('offers the project categories, and the current one while it is valid', () => {
  const names = (id?: number) => getServiceCategories(id).map(({ name }) => name);
  expect(names()).toHaveLength(10);
  expect([names()[0], names()[9]]).toEqual(['Children/Education', 'Veterans']);
  // Id 1 is outside the fixed set of project categories, so passing it adds an eleventh entry.
  expect(names(1)).toHaveLength(11);
  expect(names(30)).toHaveLength(10);
});

test('reads the form from the activity', () => {
  // A stored value of 0 becomes null hours, not '0'.
  const activity = {
    id: 1,
    name: 'Benches',
    state: 'TX-TEXAS',
    registeredYouths: [{ userId: 1, activityValues: [{ id: 3, activityValue: 0 }] }],
  };
  expect(toProjectFields(activity as ServiceActivity)).toMatchObject({ state: 'TX', totalHours: null, startDateTime: null });
});
