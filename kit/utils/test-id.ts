import { Platform } from 'react-native';
import { camelCase } from './text';

export type TestIdPart = string | readonly string[] | null | undefined | false | number;

export interface TestId {
  accessibilityLabel: string;
  testID: string;
}

/** Creates an element's label and test id from the parts of its name. */
export const getTestId = (...parts: TestIdPart[]): TestId => {
  const id = parts
    .flatMap((part) => (typeof part === 'string' ? [part] : Array.isArray(part) ? (part as string[]) : []))
    .filter(Boolean)
    .map((part) => camelCase(part))
    .join('-');
  const testID = `${id}-testId`;
  return { accessibilityLabel: Platform.OS === 'ios' ? id : testID, testID };
};
