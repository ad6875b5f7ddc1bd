import { platformName } from 'app/platform/platform-name';
import { camelCase } from 'kit/utils/text';

type ListPart = string | number | null | undefined | boolean;
/** Only strings and arrays become part of the id. All other parts are left out. */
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

/** The accessibility label and the test id by which automated tests find an element. */
export const getTestId = (...parts: TestIdPart[]): Required<TestIds> => {
  const id = generateId(parts);
  const testID = `${id}-testId`;
  return { accessibilityLabel: platformName === 'ios' ? id : testID, testID };
};

/** On iOS, a label would replace the text that the screen reader speaks, so texts only get the test id. */
export const getTestIdForText = (...parts: TestIdPart[]): TestIds => {
  const { accessibilityLabel, testID } = getTestId(...parts);
  return platformName === 'ios' ? { testID } : { accessibilityLabel, testID };
};

/** Returns only the test id. Without a generated label, screen readers speak the element's own text. */
export const getElementIds = (...parts: TestIdPart[]): { testID: string } => ({ testID: getTestId(...parts).testID });
