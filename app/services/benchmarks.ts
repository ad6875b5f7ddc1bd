import { Benchmark, type BenchmarkHandle, type ReportRow } from './benchmark';

export type { BenchmarkHandle, ReportRow } from './benchmark';

/** Names of benchmarks, of their steps, and of the events that start and end them. */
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

/** Callers get this one when the operation isn't measured, so they never have to check. */
const doNothing: BenchmarkHandle = { start: nothing, end: nothing, startStep: nothing, addStep: nothing, endStep: nothing };

/** Returns the running benchmark of this name and key. Only a call with `keyLabel` creates a new one. */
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

/** One row of a benchmark is enough to mark all of it as sent. */
export const markAsSent = (rows: readonly ReportRow[]): void => {
  for (const row of rows) sources.get(row)?.markAsSent();
};

export const clearSent = (): void => {
  for (const [id, { isSent }] of active) if (isSent) active.delete(id);
  for (const benchmark of finished) if (benchmark.isSent) finished.delete(benchmark);
};
