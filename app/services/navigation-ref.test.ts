/*
 * Checks which moves get through to navigation, using hand-made containers instead of mounted
 * screens. The table test sends the same two moves through the module's own functions and through
 * the hook. Both end at one shared mock, so any difference between them comes from the readiness
 * flag, which the hook doesn't consult. The last test feeds in a nested state and looks at which
 * tabs are reset.
 */
import { renderHook } from '@testing-library/react-native';
import { hasIdentityChanged } from 'app/config/async-context';
import { goBack, isNavReadyRef, navigate, navigationRef, returnTabsToStart, useNavigate } from './navigation-ref';

jest.mock('app/config/async-context', () => ({ ...jest.requireActual('app/config/async-context'), hasIdentityChanged: jest.fn() }));
const mockNavigation = { dispatch: jest.fn(), canGoBack: jest.fn(), goBack: jest.fn() };
// Jest runs this factory while the imports load, before `mockNavigation` has its value. The arrow
// function puts off reading it until the hook renders.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
}));

const MOVE = { type: 'NAVIGATE', payload: { name: 'SettingsMain', pop: true } };

// Each pair is [moved, went back], first for the module's functions, then for the hook's.
test.each([
  ['opens a screen, and goes back', { isReady: true, isLeft: false, hasPrevious: true }, [true, true], [true, true]],
  ['stays on the first screen', { isReady: true, isLeft: false, hasPrevious: false }, [true, false], [true, false]],
  ['ignores calls after the user has left', { isReady: true, isLeft: true, hasPrevious: true }, [false, false], [false, false]],
  [
    'navigates only from within a screen until the container is ready',
    { isReady: false, isLeft: false, hasPrevious: true },
    [false, false],
    [true, true],
  ],
])('%s', (_, { isReady, isLeft, hasPrevious }, elsewhere, onScreens) => {
  isNavReadyRef.current = isReady;
  navigationRef.current = mockNavigation as never;
  jest.mocked(hasIdentityChanged).mockReturnValue(isLeft);
  mockNavigation.canGoBack.mockReturnValue(hasPrevious);
  const { current: ofScreen } = renderHook(() => useNavigate()).result;
  for (const [move, [isMoved, isBack]] of [
    [{ navigate, goBack }, elsewhere],
    [ofScreen, onScreens],
  ] as const) {
    // Both passes share the mock, so calls left from the first would count in the second.
    mockNavigation.dispatch.mockClear();
    mockNavigation.goBack.mockClear();
    move.navigate('SettingsMain');
    move.goBack();
    expect(mockNavigation.dispatch.mock.calls).toMatchObject(isMoved ? [[MOVE]] : []);
    expect(mockNavigation.goBack).toHaveBeenCalledTimes(isBack ? 1 : 0);
  }
});

test('returns every tab to its first screen, except the one with the given screen', () => {
  const stack = (key: string, ...routes: object[]) => ({ name: key, state: { key, routes } });
  // Only `scouts` qualifies: `events` has one route, `account` holds the excepted screen a level
  // deeper, and `NeverOpened` has no state.
  const tabs = [
    stack('scouts', { name: 'ScoutsMain' }, stack('scout', { name: 'ScoutMain' }, { name: 'MeritBadgeDetails' })),
    stack('events', { name: 'EventsMain' }),
    stack('account', { name: 'AccountMain' }, stack('settings', { name: 'SettingsMain' }, { name: 'AccountMasquerade' })),
    { name: 'NeverOpened' },
  ];
  const dispatch = jest.fn();
  const getRootState = () => ({ routes: [{ name: 'Main', state: { routes: tabs } }, { name: 'TvAppModal' }] });
  isNavReadyRef.current = true;
  jest.mocked(hasIdentityChanged).mockReturnValue(false);
  navigationRef.current = { dispatch, getRootState } as never;
  returnTabsToStart('AccountMasquerade');
  expect(dispatch.mock.calls).toMatchObject([[{ type: 'POP_TO_TOP', target: 'scouts' }]]);
});
