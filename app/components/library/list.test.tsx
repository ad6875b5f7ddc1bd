/*
 * Checks what a list shows without data, when it renders its rows again and how it picks their
 * keys.
 */
import { render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { UtilsProvider } from 'app/i18n/utils-provider';
import { List, listKeyOf } from './list';

test('shows a message between the header and the footer of an empty list', () => {
  const { getByText } = render(
    <List data={[]} footer={<Text>footer</Text>} header={<Text>header</Text>} noItemsLabel="" renderItem={() => null} />,
    { wrapper: UtilsProvider },
  );
  for (const text of ['header', 'There are no items to display', 'footer']) expect(getByText(text)).toBeTruthy();
});

test('renders rows again only for new data', () => {
  const renderItem = jest.fn(({ name }: { name: string }) => <Text>{name}</Text>);
  const robin = { id: 1, name: 'Robin' };
  const { rerender } = render(<List data={[robin]} renderItem={renderItem} />, { wrapper: UtilsProvider });
  rerender(<List data={[robin, { id: 2, name: 'Sam' }]} renderItem={renderItem} />);
  // Robin appears once although the list rendered twice: the row's properties are unchanged, so
  // the memoised row is skipped.
  expect(renderItem.mock.calls.map(([{ name }]) => name)).toEqual(['Robin', 'Sam']);
});

// A key of 0 is falsy, so the id is used. The last item has neither and takes the index, 3.
test.each([
  [{ key: 0, id: 5 }, '5'],
  [{ id: 7 }, '7'],
  [{}, '3'],
])('%j has the key %s', (item, key) => expect(listKeyOf(item, 3)).toBe(key));
