import { BENCHMARKS, getDataToReport, withBenchmark } from 'app/services/benchmarks';
import { createTestStore } from '../test-store';
import { getAdvancements } from './thunks';

jest.mock('app/platform/key-value-store');

test('opening a scout is reported from the choice of him to the last of his lists', async () => {
  const { dispatch } = createTestStore({ profiles: { 42: { programs: [{ programCode: 'none' }] } } });
  withBenchmark(BENCHMARKS.SWITCH_USER, '42', 'userId').start(BENCHMARKS.SELECTING_USER_PROGRAM, { programCode: 'none' });
  await dispatch(getAdvancements('42', true));
  expect(getDataToReport()).toMatchObject([
    { step: 'START', with: BENCHMARKS.SELECTING_USER_PROGRAM, programCode: 'none' },
    { step: BENCHMARKS.GET_ADVANCEMENTS_APIS, canBeCached: false, success: 1, timeEllapsed: expect.any(Number) },
    { step: 'GENERAL_TIMING' },
  ]);
});
