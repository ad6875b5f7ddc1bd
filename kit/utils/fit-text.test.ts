/*
 * Checks the size limits set by the given size, the longest word and the line count.
 */
import { fitText } from './fit-text';

// The 45 characters of the longest text make 20 per line at 3 × 0.75 lines, or 10.8 font sizes, so
// 114 allows size 10.
test.each([
  ['Art', 14, 80, 3, 14],
  ['Astronomy', 18, 64, 3, 12],
  ['Communication', 13, 92, 3, 12],
  ['Engineering and Technology Career Achievement', 14, 114, 3, 10],
  ['Entrepreneurship', 14, 78, 3, 9],
  ['Incomprehensibilities', 14, 40, 3, 9],
])('%s in size %s, with a width of %s and %s lines, is shown in size %s', (text, size, width, lines, fitting) =>
  expect(fitText(text, size, width, lines)).toBe(fitting),
);
