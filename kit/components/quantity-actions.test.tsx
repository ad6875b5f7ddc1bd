/*
 * Checks which typed texts change the quantity and what the parent hears about it.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ThemeProvider } from '../theme/theme-provider';
import { QuantityActions } from './quantity-actions';

test('accepts only whole numbers from 0 up as a quantity', () => {
  const onChange = jest.fn();
  render(
    <ThemeProvider>
      <QuantityActions initialQuantity={3} onChange={onChange} />
    </ThemeProvider>,
  );
  const field = screen.getByTestId('input-quantity');
  for (const text of ['12', '-3', '1.5', '1e9', 'two', '']) fireEvent.changeText(field, text);
  // 3 is reported on mount. The four texts between "12" and the empty one are refused and leave 12
  // in place, without a call.
  expect(onChange.mock.calls).toEqual([[3], [12], [0]]);
  fireEvent.press(screen.getByText('Add'));
  expect(onChange).toHaveBeenLastCalledWith(1);
});
