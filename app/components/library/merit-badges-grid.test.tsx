/*
 * Renders the grid with a plain badge, a choice of two badges, an empty place and the place for a
 * new badge, then follows presses through the dialog up to the navigation call.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { UtilsProvider } from 'app/i18n/utils-provider';
import type { MeritBadgeEntry } from 'app/state/merit-badges/types';
import { MeritBadgesGrid } from './merit-badges-grid';

const badge = (id: number, name: string) => ({ id, name, status: 'NOT_STARTED', progress: 0 }) as MeritBadgeEntry;
const navigate = jest.fn();

const show = () =>
  render(
    <MeritBadgesGrid
      includeAddStartNew
      isTablet={false}
      meritBadges={[badge(1, 'Camping'), { multiple: true, label: 'J', meritBadges: [badge(2, 'Hiking'), badge(3, 'Cycling')] }, {}]}
      navigation={{ navigate }}
      notStartedMeritBadges={[{ zenithRequired: true }, { zenithRequired: true }]}
    />,
    { wrapper: UtilsProvider },
  );

test('lets the scout choose one of several badges, and closes the dialog', () => {
  show();
  fireEvent.press(screen.getByText('2 options'));
  expect(screen.getByText('Select merit badge')).toBeTruthy();
  fireEvent.press(screen.getByText('Cycling'));
  expect(navigate).toHaveBeenCalledWith('MeritBadgeDetails', expect.objectContaining({ id: 3 }));
  expect(screen.queryByText('Select merit badge')).toBeNull();
});

test('shows how many badges are ready to start, and opens the list with them', () => {
  show();
  fireEvent.press(screen.getByText('Start new'));
  // Both ready badges are required ones, so the elective row counts 0 and leaves its label empty.
  // That is why just one row matches.
  expect(screen.getAllByText(/ready to start/)).toHaveLength(1);
  fireEvent.press(screen.getByText('Zenith Required Merit Badges'));
  // The two tests share `navigate`, so this looks at the last call and ignores what the other test
  // recorded.
  expect(navigate).toHaveBeenLastCalledWith('MeritBadgesList', { filters: ['notStarted', 'zenithRequired'] });
});
