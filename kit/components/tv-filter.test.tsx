/*
 * Checks how filters are grouped and when the popup reports the chosen ones.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ThemeProvider } from '../theme/theme-provider';
import { groupFilters } from '../utils/use-filters';
import { TvFilter } from './tv-filter';
import { TvText } from '../typography';

/**
 * Has a shared group, an empty group name and a missing one, which are the cases that grouping
 * must tell apart.
 */
const filters = [
  { name: 'Started', group: 'Status' },
  { name: 'Required', group: '' },
  { name: 'Completed', group: 'Status' },
  { name: 'Favorites' },
];

test('groupFilters puts filters without a group last, starting with those that have no group field', () => {
  const { groups, others } = groupFilters(filters);
  expect(groups.map(([group, members]) => [group, members.length])).toEqual([['Status', 2]]);
  expect(others.map(({ name }) => name)).toEqual(['Favorites', 'Required']);
});

test('reports confirmed filters in their original order; closing the popup with its anchor keeps unconfirmed ones', () => {
  const onFilter = jest.fn();
  render(
    <ThemeProvider>
      <TvFilter filters={filters} onFilter={onFilter} anchor={<TvText>Filters</TvText>} />
    </ThemeProvider>,
  );
  // The same press on the anchor opens and closes the popup.
  const toggle = () => fireEvent.press(screen.getByText('Filters'));
  toggle();
  fireEvent.press(screen.getByText('Favorites'));
  // Closes without confirming. The choice of "Favorites" must survive this and not be reported
  // yet.
  toggle();
  expect(screen.queryByText('Favorites')).toBeNull();
  toggle();
  fireEvent.press(screen.getByText('Started'));
  fireEvent.press(screen.getByText('Confirm'));
  // "Favorites" was pressed first but comes second, as the report follows the order of `filters`:
  // index 0, then 3.
  expect(onFilter.mock.calls).toEqual([[[filters[0], filters[3]]]]);
  expect(screen.queryByText('Started')).toBeNull();
});
