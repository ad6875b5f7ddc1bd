/*
 * Checks how a tile turns a record into the properties of the kit's badge, when it renders again,
 * and what a press reports. The badge is replaced by a mock that draws nothing and records its
 * properties.
 */
import { AdvancementItem, tileStatus } from './advancement-item';
import type { TileAdvancement } from './advancement-item';
import { render } from '@testing-library/react-native';

const mockTile = jest.fn<null, [Record<string, unknown>]>(() => null);
// Jest moves this call above the imports, so `mockTile` does not exist yet when the factory runs.
// The arrow function reads it only at render time.
jest.mock('kit', () => ({ TvAdvancementBadge: (props: Record<string, unknown>) => mockTile(props) }));

// The call counts and `lastCall` below would otherwise include earlier tests.
beforeEach(() => mockTile.mockClear());

test.each<[TileAdvancement, object]>([
  [
    { status: 'IN_PROGRESS', progress: 40 },
    { status: 'STARTED', caption: '', displayProgressBar: true, progress: 40 },
  ],
  [
    { status: 'LEADER_SIGNED', dateCompleted: '05/01/2026' },
    { status: 'STARTED', caption: '05/01/2026', displayProgressBar: false },
  ],
  [
    { status: 'STARTED', progress: 0 },
    { displayProgressBar: true, progress: undefined },
  ],
  [
    { status: 'NOT_STARTED', progress: 30 },
    { displayProgressBar: false, progress: undefined },
  ],
  [{ dateEarned: 'earned', dateAwarded: 'awarded' }, { caption: 'earned' }],
])('shows %j as %j', (advancement, shown) => {
  // Only the listed properties are compared. Progress of 0 keeps the bar but is passed on as
  // `undefined`.
  render(<AdvancementItem advancement={advancement} />);
  expect(mockTile.mock.lastCall?.[0]).toMatchObject(shown);
});

test('distinguishes statuses by upper and lower case', () => {
  expect(['waiting', 'started', undefined].map(tileStatus)).toEqual(['COMPLETED', 'NOT_STARTED', 'NOT_STARTED']);
});

test('renders again only for new progress', () => {
  const { rerender } = render(<AdvancementItem advancement={{ id: 1, progress: 10 }} />);
  // A new name alone does not redraw the tile, as the comparison looks at the id, progress and
  // status of the record.
  rerender(<AdvancementItem advancement={{ id: 1, progress: 10, name: 'New' }} />);
  expect(mockTile).toHaveBeenCalledTimes(1);
  rerender(<AdvancementItem advancement={{ id: 1, progress: 20 }} />);
  expect(mockTile).toHaveBeenCalledTimes(2);
});

test('passes its advancement to `onPress`', () => {
  const onPress = jest.fn();
  const advancement = { id: 1 };
  render(<AdvancementItem advancement={advancement} onPress={onPress} />);
  // The badge calls its handler without arguments. The tile adds the advancement.
  (mockTile.mock.lastCall?.[0].onPress as () => void)();
  expect(onPress).toHaveBeenCalledWith(advancement);
});
