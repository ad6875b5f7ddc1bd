import { fitText } from './fit-text';

test.each([
  ['Art', 14, 80, 3, 14],
  ['Astronomy', 18, 64, 3, 12],
  ['Communication', 13, 92, 3, 12],
  ['Engineering and Technology Career Achievement', 14, 114, 3, 10],
  ['Entrepreneurship', 14, 78, 3, 9],
  ['Incomprehensibilities', 14, 40, 3, 9],
])('%s of size %s in %s points and %s lines is written in size %s', (text, size, width, lines, fitting) =>
  expect(fitText(text, size, width, lines)).toBe(fitting),
);
