/*
 * Renders AppText against a store that holds a chosen text size, then checks the font size left
 * after the styles are merged and the text made from several children.
 */
import { render } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { bindStore } from 'app/config/store-access';
import { AppText } from './app-text';
import type { AppTextProps } from './app-text';

const sizeOf = (fontSize: number, props: AppTextProps) => {
  // Bound before the render, so that the factor is in place when AppText works out its size.
  bindStore({ getState: () => ({ settings: { user: { fontSize } } }), dispatch: jest.fn(), subscribe: () => () => undefined });
  const { getByText } = render(<AppText {...props}>trail</AppText>);
  return StyleSheet.flatten(getByText('trail').props.style as object[]) as { fontSize?: number };
};

// Results are rounded down: a style size of 14 at 1.3 gives 18.2 and so 18, while `disableScale`
// keeps 14.
test.each<[number, AppTextProps, number]>([
  [1.3, {}, 15],
  [1.3, { size: 'xHuge' }, 41],
  [0.7, { size: 'tiny' }, 5],
  [1.3, { style: [{ color: 'red' }, { fontSize: 14 }] }, 18],
  [1.3, { style: { fontSize: 14 }, disableScale: true }, 14],
])('with a text size factor of %s, %j is %s points', (scale, props, points) => expect(sizeOf(scale, props).fontSize).toBe(points));

test('joins and transforms its children', () => {
  expect(render(<AppText textTransform="upperCase">{['Page', 2]}</AppText>).getByText('PAGE2')).toBeTruthy();
});
