/*
 * Checks which logs `getAllScoutLogs` reads for a scout, in which order, and that it uses
 * `getScoutLogs` online and `loadScoutLogs` offline. The store is replaced by a fixed state and a
 * small dispatch function.
 */
import { getAllScoutLogs } from './thunks';
import * as service from './service';

jest.mock('app/config/feature-flags', () => ({ ...jest.requireActual('app/config/feature-flags'), isEnabled: () => true }));
jest.mock('app/platform/key-value-store');
jest.mock('./service');

// Only the first programme code adds `longCruise`. No row expects the payment log.
test.each([
  ['sea', 'mosselTrevana', true, ['hiking', 'service', 'camping', 'longCruise']],
  ['senior', 'scoutsTRV', true, ['hiking', 'service', 'camping']],
  ['senior, without a network,', 'scoutsTRV', false, ['hiking', 'service', 'camping']],
])('reads all logs of a %s scout', async (_, programCode, online, expected) => {
  jest.clearAllMocks();
  const state = {
    app: { online },
    user: { token: 't', selectedProfile: '42' },
    profiles: { 42: { programs: [{ programCode }] } },
    scoutLogs: {},
  };
  // Runs nested thunks as the thunk middleware would and returns plain actions unchanged. No
  // reducer is involved, so the state stays the same throughout.
  const dispatch = (action: unknown): unknown => (typeof action === 'function' ? action(dispatch, () => state) : action);
  jest.mocked(service.getScoutLogs).mockResolvedValue({ entries: [], summary: {} });
  jest.mocked(service.loadScoutLogs).mockResolvedValue({ entries: [], summary: {} });
  await dispatch(getAllScoutLogs());
  const [read, other] = online ? [service.getScoutLogs, service.loadScoutLogs] : [service.loadScoutLogs, service.getScoutLogs];
  // Compares the calls in order, by their first two arguments only.
  expect(jest.mocked(read).mock.calls.map(([userId, logType]) => [userId, logType])).toEqual(expected.map((logType) => ['42', logType]));
  expect(other).not.toHaveBeenCalled();
});
