/*
 * Checks that the hook turns off the swipe gesture on a form's stack and its parent stack once
 * there is input, and turns it on again on unmounting.
 */
import { renderHook } from '@testing-library/react-native';
import { useBackQuestion } from './use-back-question';

/**
 * The last gestureEnabled value set for each stack, by name.
 */
const mockSwipes: Record<string, boolean> = {};
const mockStack = (name: string, parent?: object) => ({
  setOptions: ({ gestureEnabled }: { gestureEnabled: boolean }) => {
    mockSwipes[name] = gestureEnabled;
  },
  getParent: () => parent,
});
/**
 * Jest moves jest.mock above the imports and lets its factory use outer variables only if their
 * names start with mock.
 */
const mockNavigation = mockStack('scout', mockStack('scouts'));
jest.mock('@react-navigation/native', () => ({ useNavigation: () => mockNavigation, useFocusEffect: jest.fn() }));

test('turns off the swipe of every stack around a form, only while the form has input', () => {
  const { rerender, unmount } = renderHook((hasInput: boolean) => useBackQuestion(jest.fn(), hasInput), { initialProps: false });
  expect(mockSwipes).toEqual({});
  rerender(true);
  expect(mockSwipes).toEqual({ scout: false, scouts: false });
  unmount();
  expect(mockSwipes).toEqual({ scout: true, scouts: true });
});
