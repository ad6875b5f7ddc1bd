/*
 * Runs a forced read of one scout's lists against a test store and checks which benchmark steps
 * come out, and in which order.
 */
import { BENCHMARKS, getDataToReport, withBenchmark } from 'app/services/benchmarks';
import { createTestStore } from '../test-store';
import { getAdvancements } from './thunks';

jest.mock('app/platform/key-value-store');

test('reports how long opening a scout takes, from selecting them until their last list has arrived', async () => {
  const { dispatch } = createTestStore({ profiles: { 42: { programs: [{ programCode: 'none' }] } } });
  withBenchmark(BENCHMARKS.SWITCH_USER, '42', 'userId').start(BENCHMARKS.SELECTING_USER_PROGRAM, { programCode: 'none' });
  // `true` forces the read, hence `canBeCached: false` in the expected step; `success: 1` is only
  // reported after the awaited loads have resolved.
  await dispatch(getAdvancements('42', true));
  expect(getDataToReport()).toMatchObject([
    { step: 'START', with: BENCHMARKS.SELECTING_USER_PROGRAM, programCode: 'none' },
    { step: BENCHMARKS.GET_ADVANCEMENTS_APIS, canBeCached: false, success: 1, timeEllapsed: expect.any(Number) },
    { step: 'GENERAL_TIMING' },
  ]);
});
