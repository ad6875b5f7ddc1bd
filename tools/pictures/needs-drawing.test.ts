/*
 * Checks needsDrawing on one file state per row: the first column completes the test title, and a
 * `present` or `drawn` that is left out counts as undefined.
 */
import { needsDrawing } from './needs-drawing';

test.each([
  ['a missing picture', { redraw: false }, true],
  ['our own picture', { present: 'a', drawn: 'a', redraw: false }, false],
  ['our own picture, when all are redrawn', { present: 'a', drawn: 'a', redraw: true }, true],
  ['a replaced picture, when all are redrawn', { present: 'b', drawn: 'a', redraw: true }, false],
  ['a picture never drawn here, when all are redrawn', { present: 'b', redraw: true }, false],
])('decides whether to draw %s', (_, state, expected) => {
  expect(needsDrawing(state)).toBe(expected);
});
