/*
 * Follows one badge through a failed load, two changes of source and an empty source.
 */
import { fireEvent, render } from '@testing-library/react-native';
import { generalImages } from './general-images';
import { ImageLoad } from './image-load';

test('shows the empty badge after an error, until the source changes', () => {
  const first = { uri: 'https://example.org/one.png' };
  const second = { uri: 'https://example.org/two.png' };
  const { getByTestId, rerender } = render(<ImageLoad id="badge" source={first} />);
  const source = () => getByTestId('badge').props.source as unknown;
  expect(source()).toBe(first);
  // Calls the image's `onError` handler, as a failed load would.
  fireEvent(getByTestId('badge'), 'error');
  expect(source()).toBe(generalImages.emptyBadge);
  rerender(<ImageLoad id="badge" source={second} />);
  expect(source()).toBe(second);
  // The first source is shown again despite its earlier error, because the component only
  // remembers a failure of the current source.
  rerender(<ImageLoad id="badge" source={first} />);
  expect(source()).toBe(first);
  rerender(<ImageLoad id="badge" source="" />);
  expect(source()).toBe(generalImages.emptyBadge);
});
