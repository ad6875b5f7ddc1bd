/*
 * Checks `placePopup` on a phone screen of 360 by 740, with a separation of 8 and anchors 40 high.
 * Each test varies only the anchor, the popup or the screen.
 */
import { placePopup } from './placement';

const phone = { width: 360, height: 740 };
const at = (x: number, y: number, width = 60) => ({ x, y, width, height: 40 });
const place = (anchor: ReturnType<typeof at>, popup = { width: 200, height: 150 }, screen = phone) =>
  placePopup({ x: 0, y: 0 }, anchor, popup, 8, screen);

describe('aligns the popup by the third of the screen that contains its anchor', () => {
  // The thirds end at 120 and 240. An anchor at 90 has its centre at 90 + 30 = 120, which already
  // counts as the middle, so x is 180 - 100 = 80.
  test.each([
    ['left', at(10, 100), { x: 10, maxWidth: 350 }],
    ['centre at exactly one third', at(90, 100), { x: 80, maxWidth: 200 }],
    ['centre at exactly two thirds', at(210, 100), { x: undefined, x2: 90, maxWidth: 270 }],
    ['right edge', at(300, 100), { x: undefined, x2: 0, maxWidth: 360 }],
  ])('%s', (_name, anchor, expected) => {
    expect(place(anchor)).toMatchObject(expected);
  });
});

// The lowest allowed edge is 740 - 8 = 732. From 534 the popup ends at 582 + 150 = 732; from 535
// it would end at 733, so it moves up to 535 - 8 - 150 = 377.
test.each([
  ['under the anchor', 100, 148],
  ['under it when it just fits', 534, 582],
  ['above it when it does not fit', 535, 377],
])('the popup opens %s', (_name, anchorTop, top) => {
  expect(place(at(10, anchorTop)).y).toBe(top);
});

test('a popup that is too tall starts at the top margin and ends at the bottom margin', () => {
  const { y, maxHeight } = place(at(10, 300), { width: 200, height: 2000 });
  expect([y, y + maxHeight]).toEqual([8, 732]);
});

// 600 is below the rotated screen and is limited to 352 - 150 = 202; -200 is above it and is
// raised to 8.
test.each([300, 600, -200])('after rotating the screen, the popup of an anchor at %i is fully visible', (anchorTop) => {
  const { y } = place(at(10, anchorTop), undefined, { width: 740, height: 360 });
  expect(y).toBeGreaterThanOrEqual(8);
  expect(y + 150).toBeLessThanOrEqual(352);
});

test('returns only numbers before anything has been measured', () => {
  const unknown = { x: NaN, y: NaN, width: NaN, height: NaN };
  const { x, y, minWidth, maxWidth } = placePopup({ x: 0, y: 0 }, unknown, unknown, 8, phone);
  expect([x, y, minWidth, maxWidth].every(Number.isFinite)).toBe(true);
});
