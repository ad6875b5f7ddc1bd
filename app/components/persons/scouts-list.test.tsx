/*
 * Tests how people and programmes are chosen and marked, and which picture is used. The lists
 * render inside `show` with the app's own store, which lives on from one test to the next.
 * `beforeEach` therefore dispatches the two scouts again, and a test that needs other programmes
 * overwrites them with `addScout`.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { IntlProviderWrapper } from 'app/i18n/localisation';
import { UtilsProvider } from 'app/i18n/utils-provider';
import { store } from 'app/state/store';
import { switchUser } from 'app/state/user/thunks';
import { getProfileImageUrl } from './profile-image-url';
import { isSelectedProgram, ProgramsList } from './programs-list';
import type { ProfileProgram } from 'app/state/profiles/types';
import { ScoutsList } from './scouts-list';

// Jest moves this call above the imports, so the mock is in place before the store loads.
jest.mock('app/platform/key-value-store');

/**
 * The code also serves as the name, which keeps the expected values short. Type and number make up
 * the label, such as `Troop 7`.
 */
const program = (programId: string, programCode: string, unitId: string, unitNumber: string) => ({
  programId,
  programCode,
  program: programCode,
  unitId,
  unitType: 'Troop',
  unitNumber,
});

/**
 * Dispatches the result of a profile request directly, so no request is needed. `object[]` lets a
 * test pass entries with missing fields.
 */
const addScout = (userId: string, fullName: string, programs: object[]) =>
  store.dispatch({
    type: 'GET_PROFILE_SUCCESS',
    userId,
    profileType: 'regular',
    profile: { profile: { userId, fullName }, programs: programs as ProfileProgram[] },
  });

const show = (list: ReactElement) =>
  render(
    <Provider store={store}>
      <IntlProviderWrapper>
        <UtilsProvider>{list}</UtilsProvider>
      </IntlProviderWrapper>
    </Provider>,
  );

beforeEach(() => {
  // The card reports a choice in the next animation frame. Running the work at once lets the tests
  // check `onSelect` right after a press.
  jest.spyOn(global, 'requestAnimationFrame').mockImplementation((work) => {
    work(0);
    return 0;
  });
  // Both entries have programme 2 and differ only in the unit, so a mix-up of units shows in the
  // tests.
  addScout('7', 'Ada Reed', [program('2', 'scoutsTRV', '45', '45'), program('2', 'scoutsTRV', '7', '7')]);
  addScout('8', 'Bo Reed', []);
  store.dispatch({ type: 'GET_MY_SCOUTS_SUCCESS', userId: '1', scouts: ['8', '7'] });
});

test('opens the first unit from the card and each unit from its chip, but no scout without a programme', () => {
  const onSelect = jest.fn();
  show(<ScoutsList onSelect={onSelect} />);
  const chosen = { id: '2', code: 'scoutsTRV', name: 'scoutsTRV' };
  // The card stands for the first entry, which is unit 45.
  fireEvent.press(screen.getByTestId('scout-7'));
  expect(onSelect).toHaveBeenLastCalledWith(chosen, '7', '45');
  fireEvent.press(screen.getByText('Troop 7'));
  expect(onSelect).toHaveBeenLastCalledWith(chosen, '7', '7');
  fireEvent.press(screen.getByTestId('scout-8'));
  // Still the two calls from before: the press on the scout without programmes added none.
  expect(onSelect).toHaveBeenCalledTimes(2);
});

test('marks only the selected unit when two units have the same programme', () => {
  const rows = [program('2', 'scoutsTRV', '45', '45'), program('2', 'scoutsTRV', '7', '7')];
  const marked = (unitId?: string) => rows.map((row) => isSelectedProgram(row, { code: 'scoutsTRV' }, unitId));
  // With a unit, only units are compared. Without one, the code decides, and both rows have the
  // same.
  expect(marked('7')).toEqual([false, true]);
  expect(marked()).toEqual([true, true]);
});

test('marks the selected programme, or the viewed unit if there is no selection', async () => {
  // Replaces the programmes from `beforeEach`. The second entry has no unit, so its label is the
  // programme's name.
  addScout('7', 'Ada Reed', [program('5', 'mosselTrevana', '3', '3'), { programId: '2', programCode: 'scoutsTRV' }]);
  // Makes unit 3 the viewed one, which the case without a selection falls back to.
  store.dispatch(switchUser('7', { id: '5' }, '3'));
  const marked = async () => {
    const choices = await screen.findAllByRole('radio');
    const names = screen.getAllByText(/^(Troop 3|Scouts TRV)$/).map(({ props }) => props.children as string);
    // Labels and radio buttons appear in the same order, so the position of a label finds its
    // button.
    return names.filter((_, place) => choices[place]?.props.accessibilityState.checked);
  };
  // `undefined` means no selection was given, so the viewed unit is marked. `{}` and `null` are
  // selections of nothing and mark no row.
  for (const [selectedProgram, names] of [
    [undefined, ['Troop 3']],
    [{ id: '2', code: 'scoutsTRV' }, ['Scouts TRV']],
    [{}, []],
    [null, []],
  ] as const) {
    const { unmount } = show(<ProgramsList onSelect={jest.fn()} selectedProgram={selectedProgram} type="radio" />);
    expect(await marked()).toEqual(names);
    unmount();
  }
});

// An empty address counts as missing. For `default`, the large picture is preferred to the small
// one, so `c` wins over `a`.
test.each([
  [{ imageSmallPath: '', imagePath: 'b' }, 'small', 'b'],
  [{ imageSmallPath: 'a', imageLargePath: 'c' }, 'default', 'c'],
  [{ pictureUrl: 'd' }, 'large', 'd'],
  [{ imagePath: '' }, 'small', null],
] as const)('for %j, the %s picture is %s', (profile, size, address) => {
  expect(getProfileImageUrl(profile, size)).toBe(address);
});
