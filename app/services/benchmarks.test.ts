/*
 * Checks timing and reporting with a fake clock that starts at 1000. Benchmarks live in module
 * state shared by the tests, so the cleanup marks the reported ones as sent and removes them.
 */
import { clearSent, getDataToReport, markAsSent, withBenchmark } from './benchmarks';

beforeEach(() => jest.useFakeTimers({ now: 1000 }));
afterEach(() => {
  markAsSent(getDataToReport());
  clearSent();
  jest.useRealTimers();
});

test('times a step from its first start to its last end', () => {
  const benchmark = withBenchmark('SWITCH_USER', 42, 'userId');
  benchmark.start('SELECTING', { programCode: 'ascenda' });
  // Only the START step exists so far, and a single step yields no rows.
  expect(getDataToReport()).toEqual([]);
  jest.setSystemTime(1100);
  // This finds the running benchmark even without a key label, because name and key match.
  withBenchmark('SWITCH_USER', 42).startStep('LISTS', { canBeCached: true });
  jest.setSystemTime(1200);
  benchmark.startStep('LISTS');
  benchmark.endStep('LISTS', { success: 0 });
  jest.setSystemTime(1300);
  benchmark.endStep('LISTS', { success: 1 });
  benchmark.endStep('never opened');

  const [, lists, overall] = getDataToReport();
  expect(lists).toMatchObject({
    name: 'SWITCH_USER',
    key: '42',
    step: 'LISTS',
    programCode: 'ascenda',
    canBeCached: true,
    success: 1,
    startCount: 2,
    endCount: 2,
    timeStart: 1100,
    timeEnd: 1300,
    timeEllapsed: 200,
    timeAfterStart: 100,
  });
  // There is no END step, so the last end of LISTS closes the operation: 1300 - 1000 = 300.
  expect(overall).toMatchObject({ step: 'GENERAL_TIMING', overall: 1, timeStart: 1000, timeEnd: 1300, timeEllapsed: 300 });
});

test('reports a finished benchmark only once, even if a single row is marked as sent', () => {
  const benchmark = withBenchmark('SUBMIT', 1, 'id');
  benchmark.start();
  benchmark.end('DONE', true);
  const rows = getDataToReport();
  // One row each for START, END and the whole operation.
  expect(rows).toHaveLength(3);
  // The finished benchmark is no longer active, so a call without a key label gets the handle that
  // does nothing.
  expect(withBenchmark('SUBMIT', 1)).not.toBe(benchmark);
  markAsSent(rows.slice(0, 1));
  clearSent();
  expect(getDataToReport()).toEqual([]);
});

test('measures nothing without a key label or when disabled', () => {
  expect(withBenchmark('X', 1, 'id', true)).toBe(withBenchmark('X', 1));
});
