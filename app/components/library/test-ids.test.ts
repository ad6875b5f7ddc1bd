/*
 * Checks how ids are built from mixed parts, and how labels differ between Android and iOS.
 */
import { getTestId, getTestIdForText } from './test-ids';

/**
 * The prefix "mock" is required, because Jest moves `jest.mock` above this line. The getter reads
 * the name anew each time, so a test can switch platforms midway.
 */
const mockPlatform = { name: 'android' };
jest.mock('app/platform/platform-name', () => ({
  get platformName() {
    return mockPlatform.name;
  },
}));

test.each([
  [['My Events', 'accordion', 'collapsed'], 'myEvents-accordion-collapsed'],
  [[['scoutLogs', 'total'], 'text'], 'scoutLogs-total-text'],
  [['', undefined, 3, 'item'], 'item'],
  [[['item', 3]], 'item-3'],
  [[['a', ''], 'b'], 'a--b'],
])('%j results in the id %s', (parts, id) => {
  mockPlatform.name = 'android';
  expect(getTestId(...parts)).toEqual({ accessibilityLabel: `${id}-testId`, testID: `${id}-testId` });
  mockPlatform.name = 'ios';
  expect(getTestId(...parts)).toEqual({ accessibilityLabel: id, testID: `${id}-testId` });
  expect(getTestIdForText(...parts)).toEqual({ testID: `${id}-testId` });
});
