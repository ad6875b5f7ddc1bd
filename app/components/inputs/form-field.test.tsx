/*
 * Tests the rows through `FormField`, the way a screen uses them, inside the translation and Paper
 * providers. `show` mounts one row and returns what a test needs to play the part of the form: the
 * ref, a `validate` call and an `update` with new props. Typing doesn't change the `value` prop,
 * so a test calls `update` when the form should accept an edit. The last table checks `isEmail`
 * directly, without drawing anything.
 */
import { createRef } from 'react';
import type { ReactElement } from 'react';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { PaperProvider } from 'react-native-paper';
import { UtilsProvider } from 'app/i18n/utils-provider';
import { FormField } from './form-field';
import type { FormFieldConfig, FormFieldHandle } from './form-field.types';
import { isEmail } from './is-email';

const show = (row: FormFieldConfig) => {
  const ref = createRef<FormFieldHandle>();
  // Serves the first render and the updates alike, so `FormField` stays mounted with the same ref
  // and a test can observe how it reacts to new props.
  const draw = (config: FormFieldConfig): ReactElement => (
    <UtilsProvider>
      <PaperProvider>
        <FormField {...config} ref={ref} />
      </PaperProvider>
    </UtilsProvider>
  );
  const { rerender } = render(draw(row));
  // Gives `undefined` if the row offers no `field`, so a test that expects `false` can't pass for
  // that reason.
  const validate = () => {
    let answer: boolean | undefined;
    // `validate` may set state to show a message; `act` applies that before the test searches for
    // the text.
    act(() => {
      answer = ref.current?.field?.validate();
    });
    return answer;
  };
  return { ref, validate, update: (next: FormFieldConfig) => rerender(draw(next)) };
};

/**
 * Builds the id from kind and name: field('text', 'place') looks for formField-text-place-testId.
 * The query throws if nothing matches.
 */
const field = (kind: string, name: string) => screen.getByTestId(`formField-${kind}-${name}-testId`);

describe('a number row', () => {
  const onChange = jest.fn();
  const row = (more: object = {}): FormFieldConfig => ({
    type: 'number',
    name: 'amount',
    value: 12,
    onChange,
    ...more,
  });
  // The tests of this block share the mock. Without clearing it, the checks that nothing was
  // reported would see calls from earlier tests.
  beforeEach(() => onChange.mockClear());

  test('reports 0 when it is emptied, so that the previous number is not saved', () => {
    // With a minimum of 1, the 0 reported for an empty input is out of range, so `validate` has to
    // fail afterwards.
    const { validate } = show(row({ min: 1 }));
    fireEvent.changeText(field('number', 'amount'), '');
    expect(onChange).toHaveBeenLastCalledWith(0, 'amount');
    expect(validate()).toBe(false);
    expect(screen.getByText('Number should be greater than 1')).toBeTruthy();
  });

  // `undefined` in the last column means that the input is refused as a whole. For example, 1.255
  // with two decimals is neither rounded nor cut to 1.25.
  test.each([
    ['1.25', 2, 1.25],
    ['1,5', 1, 1.5],
    ['1.255', 2, undefined],
    ['1.5', 0, undefined],
    ['12a', 0, undefined],
    ['1e5', 0, undefined],
  ])('reports "%s" with %d decimals as %s', (typed, decimalPlaces, reported) => {
    show(row({ decimalPlaces }));
    fireEvent.changeText(field('number', 'amount'), typed);
    if (reported === undefined) expect(onChange).not.toHaveBeenCalled();
    else expect(onChange).toHaveBeenCalledWith(reported, 'amount');
    // The field doesn't show refused input either.
    expect(field('number', 'amount').props.value).toBe(reported === undefined ? '12' : typed);
  });

  test('accepts ".5" digit by digit, and a number set by the form', () => {
    const { update } = show(row({ decimalPlaces: 1 }));
    // The field starts with 12, so it is emptied first. The lone point isn't a number yet but has
    // to be accepted, or .5 could never be typed.
    for (const typed of ['', '.', '.5']) fireEvent.changeText(field('number', 'amount'), typed);
    expect(onChange).toHaveBeenLastCalledWith(0.5, 'amount');
    expect(field('number', 'amount').props.value).toBe('.5');
    update(row({ decimalPlaces: 1, value: 3 }));
    expect(field('number', 'amount').props.value).toBe('3');
  });
});

test.each<[FormFieldConfig['type'], object]>([
  ['checkBox', { checked: false, name: 'only' }],
  ['radio', { selected: false, keyName: 'only' }],
])('toggles a %s row when the user presses its label', (type, more) => {
  // One mock takes both roles, because a check box reports through `onChange` and a radio button
  // through `onSelect`. The second argument is the `name` of the one and the `keyName` of the
  // other.
  const report = jest.fn();
  show({ type, label: 'Completed only', onChange: report, onSelect: report, ...more } as FormFieldConfig);
  fireEvent.press(screen.getByText('Completed only'));
  expect(report).toHaveBeenCalledWith(true, 'only');
});

describe('a text row', () => {
  test('removes emoji, shows the value from the form and requires a text', () => {
    const onChange = jest.fn();
    const row = (value: string): FormFieldConfig => ({ type: 'text', name: 'place', required: true, value, onChange });
    const { validate, update } = show(row(''));
    expect(validate()).toBe(false);
    expect(screen.getByText('Field is required')).toBeTruthy();

    // The sample holds an emoji joined from two others and one with a skin tone, so a joiner or
    // modifier left behind would make the result differ.
    fireEvent.changeText(field('text', 'place'), 'Hi 👩‍👧👍🏽!');
    expect(onChange).toHaveBeenLastCalledWith('Hi !', 'place');
    update(row('Hi !'));
    expect(screen.queryByText('Field is required')).toBeNull();
    expect(validate()).toBe(true);
  });

  test('reports an empty text while its custom validation fails', () => {
    const onChange = jest.fn();
    show({ type: 'text', name: 'id', customValidation: (text) => (/\D/.test(text) ? 'Digits only' : null), onChange });
    fireEvent.changeText(field('text', 'id'), 'a1');
    expect(onChange).toHaveBeenCalledWith('', 'id');
  });
});

test('marks an invalid email address after editing, until the next edit', () => {
  const row = (value: string): FormFieldConfig => ({ type: 'email', name: 'mail', value, onChange: jest.fn() });
  const { update } = show(row('ada@'));
  fireEvent(field('email', 'mail'), 'blur');
  expect(screen.getByText('Email address is invalid')).toBeTruthy();
  // The new address is invalid too, so the message goes away because the text changed and not
  // because it became valid.
  update(row('ada@e'));
  expect(screen.queryByText('Email address is invalid')).toBeNull();
});

test('keeps the hidden extension of a zip code, and shows only what the screen accepts', () => {
  const onChange = jest.fn();
  show({ type: 'zipCode', name: 'zip', value: { code: '1', ext: '99' }, onChange });
  fireEvent.changeText(field('zipCode', 'zip'), '12');
  expect(onChange).toHaveBeenCalledWith({ code: '12', ext: '99' }, 'zip');
  // The new value was never passed back with `update`, so the input still shows the old code.
  expect(field('zipCode', 'zip').props.value).toBe('1');
});

test('deletes the visible photo, also after the last one was deleted', () => {
  const onChange = jest.fn();
  show({ type: 'uploadImage', name: 'photo', value: ['a', 'b', 'c'], onChange });
  // An offset of 200 with pages 100 wide is position 2, counted from 0, which brings 'c' into
  // view.
  const nativeEvent = { contentOffset: { x: 200 }, layoutMeasurement: { width: 100 } };
  fireEvent(screen.UNSAFE_getByType(FlatList), 'momentumScrollEnd', { nativeEvent });
  fireEvent.press(field('uploadImage', 'photo-delete'));
  // Nothing was scrolled since 'c' was deleted, so this press has to remove 'b', the new last
  // picture.
  fireEvent.press(field('uploadImage', 'photo-delete'));
  expect(onChange.mock.calls).toEqual([[['a', 'b']], [['a']]]);
});

test('reports the value of a date row once on mount, and always accepts it', () => {
  const onChange = jest.fn();
  const { validate, update } = show({ type: 'date', name: 'day', required: true, onChange });
  // Renders again with the same values; a row that reported on each render would add a second
  // call.
  update({ type: 'date', name: 'day', required: true, onChange });
  expect(onChange.mock.calls).toEqual([[null, 'day']]);
  expect(validate()).toBe(true);
});

test('offers `field` only for rows that can be validated, even after the kind changes', () => {
  const onChange = jest.fn();
  const { ref, update } = show({ type: 'multiline', name: 'notes', onChange });
  expect(ref.current?.field).toBeDefined();
  // The multiline row unmounts here and a link row offers nothing to validate, so the same handle
  // now has to answer `undefined`.
  update({ type: 'link', label: 'Next', onPress: onChange });
  expect(ref.current?.field).toBeUndefined();
});

test('a select-modal row shows the chosen key and finds options by label or search key', () => {
  const onChange = jest.fn();
  show({
    type: 'selectModal',
    name: 'state',
    value: 'TX',
    placeholder: 'Choose',
    options: [
      { key: 'TX', label: 'Texas' },
      { key: 'NM', label: 'New Mexico' },
      { key: 'DC', label: 'District', searchKey: 'New capital' },
    ],
    onChange,
  });
  // Both queries have to find the same element, which proves that the row shows the key TX and not
  // the label Texas.
  expect(field('modalSelect', 'state')).toBe(screen.getByText('TX'));
  fireEvent.press(screen.getByText('TX'));
  // The search ignores case: NEW matches the label New Mexico and, for District, the search key
  // New capital.
  fireEvent.changeText(screen.getByTestId('optionList-filter-testId'), 'NEW');
  expect(screen.queryByText('Texas')).toBeNull();
  expect(screen.getByText('District')).toBeTruthy();
  fireEvent.press(screen.getByText('New Mexico'));
  expect(onChange).toHaveBeenCalledWith('NM', 'state');
  // The list closes after a pick, so its options are gone.
  expect(screen.queryByText('New Mexico')).toBeNull();
});

// The accepted cases include an IP address in brackets. The refused ones have no dot in the
// domain, two dots in a row, a one-letter ending or no text.
test.each([
  ['ada@example.org', true],
  ['ada.b@mail.example.org', true],
  ['ada@[10.0.0.1]', true],
  ['ada@example', false],
  ['ada..b@example.org', false],
  ['ada@example.o', false],
  ['', false],
])('"%s" is an email address: %s', (text, valid) => expect(isEmail(text)).toBe(valid));
