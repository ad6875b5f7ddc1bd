/*
 * Times the steps of one operation and turns them into flat rows for a report. Starting and ending
 * the operation are recorded as steps too, in the same map as the others, and `toRows` derives the
 * durations from that map without changing it. Once the benchmark is marked as sent, it yields no
 * more rows.
 */
import { appConfig } from 'app/config/app-config';
import { currentApiType } from 'app/config/environments';
import { platformName, platformVersion } from 'app/platform/platform-name';

type Data = Readonly<Record<string, unknown>>;

export interface BenchmarkStep {
  step: string;
  startCount: number;
  endCount: number;
  timeStart: number;
  timeEnd?: number;
  timeEllapsed?: number;
  [field: string]: unknown;
}

/** The methods that callers use. They work the same when nothing is measured. */
export interface BenchmarkHandle {
  start: (startedWith?: unknown, extraData?: Data) => void;
  end: (endedWith?: unknown, moveToDone?: boolean) => void;
  startStep: (step: string, data?: Data) => void;
  addStep: (step: string, data?: Data) => void;
  endStep: (step: string, data?: Data) => void;
}

const START = 'START';
const END = 'END';
const GENERAL_TIMING = 'GENERAL_TIMING';

export type ReportRow = Record<string, unknown> & { name: string; key: string; timeStart?: number };

/**
 * Only undefined and null are dropped. Zeros stay, so a step that is still open is reported with
 * `endCount: 0`.
 */
const withoutEmpty = (row: Record<string, unknown>): ReportRow =>
  Object.fromEntries(Object.entries(row).filter(([, value]) => value !== undefined && value !== null)) as ReportRow;

/** The timed steps of one user-visible operation. */
export class Benchmark implements BenchmarkHandle {
  readonly OS = platformName;
  readonly platformVersion = platformVersion;
  readonly environment = appConfig.environment;
  readonly apiType = currentApiType();
  readonly steps = new Map<string, BenchmarkStep>();
  isSent = false;
  extraData: Data = {};
  timeStart: number | undefined;

  constructor(
    readonly name: string,
    readonly key: string,
    readonly keyLabel: string,
    private readonly onDone: (benchmark: Benchmark) => void,
  ) {}

  /**
   * A second call moves `timeStart` and replaces the extra data, but the START step keeps its
   * first time, because `startStep` only raises its counter.
   */
  start = (startedWith?: unknown, extraData: Data = {}): void => {
    this.timeStart = Date.now();
    this.extraData = extraData;
    this.startStep(START, { with: startedWith });
  };

  /**
   * Without an earlier `start`, no END step is recorded, yet `moveToDone` still hands the
   * benchmark to `onDone`.
   */
  end = (endedWith?: unknown, moveToDone = false): void => {
    if (this.timeStart !== undefined) {
      this.startStep(END, { with: endedWith });
      this.endStep(END);
    }
    if (moveToDone) this.onDone(this);
  };

  startStep = (step: string, data: Data = {}): void => {
    const id = this.stepId(step);
    const open = this.steps.get(id);
    // A repeated start keeps the first time and ignores the new data.
    if (open) open.startCount += 1;
    else this.steps.set(id, { ...data, step, startCount: 1, endCount: 0, timeStart: Date.now() });
  };

  /**
   * Fields are initialised from top to bottom, so this must stay below `startStep`.
   */
  addStep = this.startStep;

  endStep = (step: string, data: Data = {}): void => {
    const open = this.steps.get(this.stepId(step));
    if (!open) return;
    const timeEnd = Date.now();
    // Each end replaces the previous one: a step started at 1100 and ended at 1200 and 1300
    // finally lasts 200. The computed fields come after `data`, so callers can't overwrite them.
    Object.assign(open, data, { endCount: open.endCount + 1, timeEnd, timeEllapsed: timeEnd - open.timeStart });
  };

  markAsSent = (): void => {
    this.isSent = true;
  };

  /**
   * Returns one row per step and one for the whole operation. Returns none if they were sent already, or before a second
   * step.
   */
  toRows(): ReportRow[] {
    const steps = [...this.steps.values()];
    if (this.isSent || steps.length < 2) return [];
    const { name, keyLabel, key, OS, platformVersion: version, environment, apiType, timeStart } = this;
    const base = { name, keyLabel, key, OS, platformVersion: version, environment, apiType, timeStart, ...this.extraData };
    const first = this.steps.get(this.stepId(START));
    // Without an END step, the step added last supplies the overall `timeEnd`. If that step is
    // still open, the field is left out of the row.
    const last = this.steps.get(this.stepId(END)) ?? steps[steps.length - 1];
    const began = first?.timeStart ?? timeStart ?? steps[0]?.timeStart ?? 0;
    // Open steps count as 0 here. If no step has ended, the start time wins and the overall
    // duration is 0.
    const latestEnd = Math.max(timeStart ?? began, ...steps.map(({ timeEnd }) => timeEnd ?? 0));
    return [
      ...steps.map((step) => withoutEmpty({ ...base, ...step, timeAfterStart: step.timeStart - began })),
      withoutEmpty({
        ...base,
        timeStart: began,
        timeEnd: last?.timeEnd,
        timeEllapsed: latestEnd - (timeStart ?? began),
        timeAfterStart: 0,
        overall: 1,
        step: GENERAL_TIMING,
      }),
    ];
  }

  private stepId(step: string): string {
    return `${this.name}-${step}`;
  }
}
