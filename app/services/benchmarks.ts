import { Benchmark, type BenchmarkHandle, type ReportRow } from './benchmark';

export type { BenchmarkHandle, ReportRow } from './benchmark';

/** Names of benchmarks, of their steps and of what starts and ends them. */
export const BENCHMARKS = {
  SWITCH_USER: 'SWITCH_USER',
  SELECTING_USER_PROGRAM: 'SELECTING_USER_PROGRAM',
  GET_ADVANCEMENTS_APIS: 'GET_ADVANCEMENTS_APIS',
  SUBMIT_REQUIREMENTS: 'SUBMIT_REQUIREMENTS',
  REQUIREMENT_API_CALL: 'API_CALL',
  SHOW_REQUIREMENT_SPINNER: 'SHOW_REQUIREMENT_SPINNER',
  SUBMIT_DONE: 'SUBMIT_DONE',
  SHOW_SPINNER: 'SHOW_SPINNER',
  LOADING_ADVANCEMENTS: 'LOADING_ADVANCEMENTS',
  LOADING_USER_DATA: 'LOADING_USER_DATA',
  INTERACTIONS_DONE: 'INTERACTIONS_DONE',
  CLOSING_SPINNER: 'CLOSING_SPINNER',
  PRESS_SUBMIT_BUTTON: 'PRESS_SUBMIT_BUTTON',
} as const;

const active = new Map<string, Benchmark>();
const finished = new Set<Benchmark>();
const sources = new WeakMap<ReportRow, Benchmark>();

const moveToDone = ({ name, key }: Benchmark): void => {
  const id = `${name}-${key}`;
  const benchmark = active.get(id);
  if (!benchmark) return;
  finished.add(benchmark);
  active.delete(id);
};

const nothing = (): void => undefined;

/** Code that takes part in an unmeasured operation gets this one, and never has to ask. */
const doNothing: BenchmarkHandle = { start: nothing, end: nothing, startStep: nothing, addStep: nothing, endStep: nothing };

/** The benchmark of a name and key. Only a caller that says what the key is makes a new one. */
export const withBenchmark = (name: string, key: string | number, keyLabel?: string, isDisabled = false): BenchmarkHandle => {
  if (isDisabled) return doNothing;
  const id = `${name}-${key}`;
  const known = active.get(id);
  if (known) return known;
  if (!keyLabel) return doNothing;
  const made = new Benchmark(name, String(key), keyLabel, moveToDone);
  active.set(id, made);
  return made;
};

export const getDataToReport = (): ReportRow[] =>
  [...active.values(), ...finished].flatMap((benchmark) => {
    const rows = benchmark.toRows();
    for (const row of rows) sources.set(row, benchmark);
    return rows;
  });

/** One row is enough to mark the whole benchmark it came from. */
export const markAsSent = (rows: readonly ReportRow[]): void => {
  for (const row of rows) sources.get(row)?.markAsSent();
};

export const clearSent = (): void => {
  for (const [id, { isSent }] of active) if (isSent) active.delete(id);
  for (const benchmark of finished) if (benchmark.isSent) finished.delete(benchmark);
};
