/*
 * Tests the form model without rendering: which fields a trigger checks, what counts as empty, how
 * errors carry over between checks and how texts are translated.
 */
import { createForm } from './create-form';
import { ALL_TOUCHED, LAST_TOUCHED } from './defaults';

/**
 * Builds new field records on each call, because `createForm` changes those it gets. `city` and
 * `zip` name each other as dependants, although `city` is inside a section.
 */
const makeForm = () =>
  createForm({
    translationBaseKey: 'contact',
    fields: {
      name: { label: 'Name', isRequired: true },
      count: { isRequired: true, validators: [(value: number) => (value < 0 ? 'negative' : null), () => 'second'] },
      address: { label: 'Address', fields: { city: { label: 'City', validationDependants: ['zip'] } } },
      zip: {
        validationDependants: ['city'],
        validators: [(value: string, values) => (values.city && !value ? 'zipMissing' : undefined)],
      },
    },
  });

test('submitting checks required and changed fields, and reports the first error of each', () => {
  const form = makeForm();
  // `unknown` isn't a field, so it is dropped. For -1 the first validator returns 'negative', and
  // the 'second' of the next one isn't reported.
  form.initializeFields({ count: -1, unknown: 'ignored' });
  const { isValid, errors } = form.validate();
  expect(isValid).toBe(false);
  expect(errors).toMatchObject({ name: { error: 'isEmpty' }, count: { error: 'negative' } });
  expect(form.getFieldValuesCopy()).toEqual({ count: -1 });
  expect([form.fields.name?.isValid, form.fields.count?.isValid]).toEqual([false, false]);
});

test.each([
  ['', 'isEmpty'],
  [[], 'isEmpty'],
  [{}, 'isEmpty'],
  [0, undefined],
  [false, undefined],
])('a required field with the value %j has the error %s', (value, error) => {
  const form = createForm({ fields: { field: { isRequired: true } } });
  form.onChangeField('field', value);
  expect(form.validate().errors.field?.error).toBe(error);
});

test('checks a field and its changed dependants when it loses the focus, and keeps the errors of other fields', () => {
  const form = makeForm();
  form.validate();
  form.onChangeField('zip', '');
  form.onChangeField('city', 'Linden');
  // `city` was changed last and its dependant `zip` is empty, so `zip` gets an error beside those
  // left from the first check.
  const status = form.validate({}, LAST_TOUCHED);
  expect(Object.keys(status.errors)).toEqual(['name', 'count', 'zip']);
  form.onChangeField('zip', '123');
  // The result is valid although `name` still has its error: `isValid` covers just the fields
  // checked this time.
  expect(form.validate({}, LAST_TOUCHED)).toMatchObject({ isValid: true, errors: { name: { error: 'isEmpty' } } });
  expect(form.validate({}, ALL_TOUCHED).isValid).toBe(true);
});

test('translates texts by the key of the field, without its section', () => {
  const form = createForm({
    performTranslation: true,
    translationBaseKey: 'contact',
    fields: { address: { fields: { city: { label: 'City', isRequired: true } } } },
  });
  // Reads the label anew, because its getter gives the configured text until a translator is set.
  const getLabel = () => form.fields.address?.fields?.city?.label;
  expect(getLabel()).toBe('City');
  form.setTranslator((key) => `<${key}>`);
  expect(getLabel()).toBe('<contact.city.label>');
  expect(form.validate().errors.city?.errorMessage).toBe('<contact.city.errors.isEmpty>');
});
