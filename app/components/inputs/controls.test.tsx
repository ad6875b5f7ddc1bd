/*
 * Tests the form controls through what a user sees and what their callbacks receive, together with
 * the save dialog, the choice of default avatars and the date and time helpers. Most controls are
 * rendered inside `UtilsProvider`, and recorded `onChange` calls show both the values and how
 * often they were reported.
 */
import { createRef } from 'react';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { PROGRAM_CODES } from 'app/config/programs';
import { UtilsProvider } from 'app/i18n/utils-provider';
import { avatars, defaultAvatar } from '../library/default-avatars';
import { Modal } from '../dialogs/modal';
import { NumberPicker } from './number-picker';
import type { NumberPickerHandle } from './number-picker';
import { Select } from './picker';
import { RadioGroup } from './radio-group';
import { parseDate, secondsToTimeObject, timeObjectStringify } from './time-functions';

// Replaces each picture by its name, because the test only checks which one is chosen.
jest.mock('../pictures/avatars', () => ({ avatarPictures: new Proxy({}, { get: (_table, name) => name }) }));

describe('NumberPicker', () => {
  // The `title` of the picker, `miles`, is part of its test ids.
  const press = (part: string) => fireEvent.press(screen.getByTestId(`numberPicker-miles-${part}-testId`));

  // The steps build on each other: each press continues from the value that the previous one left.
  test('adds decimals exactly, stops at the minimum and reports an empty field as 0', () => {
    const onChange = jest.fn();
    const ref = createRef<NumberPickerHandle>();
    render(<NumberPicker decimalPlaces={2} incrementValue={0.1} min={0.01} onChange={onChange} ref={ref} title="miles" />, {
      wrapper: UtilsProvider,
    });
    press('add');
    press('add');
    press('add');
    press('substract');
    press('substract');
    press('substract');
    fireEvent.changeText(screen.getByTestId('numberPicker-miles-input-testId'), '');
    // Three additions of 0.1 must give 0.3, where plain floating-point sums give
    // 0.30000000000000004. The third subtraction would reach 0 and stops at the minimum of 0.01.
    // The last 0 comes from the emptied field, which the minimum does not correct.
    expect(onChange.mock.calls.flat()).toEqual([0.1, 0.2, 0.3, 0.2, 0.1, 0.01, 0]);
    // The field now holds 0, below 0.01, so validation fails. `act` applies the state update that
    // brings up the message checked next.
    act(() => expect(ref.current?.validate()).toBe(false));
    expect(screen.getByText('Number should be greater than 0.01')).toBeTruthy();
    // The user types over the selected number.
    for (const typed of ['.', '.5']) fireEvent.changeText(screen.getByTestId('numberPicker-miles-input-testId'), typed);
    expect(onChange).toHaveBeenLastCalledWith(0.5);
    // The typed text stays as it is. Rewriting `.5` to `0.5` would disturb the user in the middle
    // of typing.
    expect(screen.getByTestId('numberPicker-miles-input-testId').props.value).toBe('.5');
  });
});

test('reports a choice in a radio group only once', () => {
  const onChange = jest.fn();
  const options = ['a', 'b'].map((keyName) => ({ keyName, label: keyName, value: keyName }));
  render(<RadioGroup defaultValue="a" onChange={onChange} options={options} />, { wrapper: UtilsProvider });
  // `a` is already the default and the second `b` repeats the choice, so one call remains from
  // three presses.
  for (const key of ['a', 'b', 'b']) fireEvent.press(screen.getByTestId(`${key}-radio-testId`));
  expect(onChange.mock.calls).toEqual([['b']]);
});

test('selects the first option of a picker without a choice when it renders again', () => {
  const onChange = jest.fn();
  const values = [{ label: 'First', value: 'a' }];
  const picker = <Select name="kind" onChange={onChange} selected="" values={values} />;
  const { rerender } = render(picker, { wrapper: UtilsProvider });
  // The first render alone must not report a choice.
  expect(onChange).not.toHaveBeenCalled();
  // A new element is needed here. React may skip the work if it gets the identical `picker`
  // element again.
  rerender(<Select name="kind" onChange={onChange} selected="" values={values} />);
  rerender(<Select name="kind" onChange={onChange} selected="" values={values} />);
  // `selected` is still empty on the second rerender, yet the first option is reported a single
  // time.
  expect(onChange.mock.calls).toEqual([['a', 'kind', values[0]]]);
});

test('shows the progress of a save only if both numbers are known', () => {
  const { rerender } = render(<Modal done={3} title="" type="save" visible />, { wrapper: UtilsProvider });
  // `total` is missing, so the 3 completed items are not shown either.
  expect(screen.queryByText(/requested/)).toBeNull();
  rerender(<Modal done={3} title="" total={5} type="save" visible />);
  expect(screen.getByText('requested #: 5')).toBeTruthy();
  expect(screen.getByText('completed: 3 failed: ')).toBeTruthy();
});

// Without arguments, the male leader picture is the fallback. Case counts in the first argument:
// the rows with `F` expect female pictures, the one with `f` a male picture.
test.each([
  [[], 'defaultParentLeaderMale'],
  [['F', true, PROGRAM_CODES.SPRIG_TREVANA], 'fennickSprigFemale'],
  [['f', true, PROGRAM_CODES.SPRIG_TREVANA, 7, 'Siskin'], 'finchSprigMale'],
  [['F', true, PROGRAM_CODES.SCOUTS_TRV, 7, 'Wren'], 'scoutsTRVFemale'],
  [['F', true, PROGRAM_CODES.HALDEN_TREVANA], 'defaultParentLeaderFemale'],
] as [Parameters<typeof defaultAvatar>, keyof typeof avatars][])('the avatar of %j is %s', (person, name) => {
  // Without this check, a misspelt name could pass by comparing `undefined` with `undefined`.
  expect(avatars[name]).toBeDefined();
  expect(defaultAvatar(...person)).toBe(avatars[name]);
});

test('formats durations and dates with two digits', () => {
  // 360061.9 seconds are 100 hours (360000), 1 minute (60) and 1.9 seconds, cut down to 1. Hours
  // may grow beyond two digits.
  expect(timeObjectStringify(secondsToTimeObject(360061.9))).toEqual({ hours: '100', minutes: '01', seconds: '01' });
  // Months count from 0 in `Date`, so 1 is February. The result holds the local time, without a
  // zone.
  expect(parseDate(new Date(2024, 1, 3, 9, 5, 7))).toBe('2024-02-03T09:05:07');
});
