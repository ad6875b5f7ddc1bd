import { platformName } from 'app/platform/platform-name';
import { camelCase } from 'kit/utils/text';

type ListPart = string | number | null | undefined | boolean;
/** Only texts and lists name an element; any other part is left out. */
export type TestIdPart = ListPart | readonly ListPart[] | object;

export interface TestIds {
  accessibilityLabel?: string;
  testID: string;
}

const generateId = (parts: readonly unknown[]): string =>
  parts
    .flatMap((part): unknown[] => {
      if (Array.isArray(part)) return part as unknown[];
      return typeof part === 'string' && part !== '' ? [part] : [];
    })
    .map((part) => camelCase(part))
    .join('-');

/** Label and test id of an element, by which automated tests find it. */
export const getTestId = (...parts: TestIdPart[]): Required<TestIds> => {
  const id = generateId(parts);
  const testID = `${id}-testId`;
  return { accessibilityLabel: platformName === 'ios' ? id : testID, testID };
};

/** On iOS a label would replace the text that the screen reader speaks, so texts carry the test id only. */
export const getTestIdForText = (...parts: TestIdPart[]): TestIds => {
  const { accessibilityLabel, testID } = getTestId(...parts);
  return platformName === 'ios' ? { testID } : { accessibilityLabel, testID };
};

/** What an element carries: tests find it by its id, and a screen reader says its words. */
export const getElementIds = (...parts: TestIdPart[]): { testID: string } => ({ testID: getTestId(...parts).testID });
