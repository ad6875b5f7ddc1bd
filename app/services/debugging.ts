const silent = (..._: unknown[]): void => undefined;

/** Where each level writes. All levels are silent until a developer puts a console function here. */
const outputs = { debug: silent, info: silent, log: silent, warn: silent, default: silent };

type Level = keyof typeof outputs;

const toLevel = (name: string | undefined): Level => (name && Object.hasOwn(outputs, name) ? (name as Level) : 'default');

let level = toLevel((globalThis as { LOGGER_LEVEL?: string }).LOGGER_LEVEL);

const log = (...content: unknown[]): void => outputs[level](...content);
const timingStart = (label: string): void => log(`Timing: ${label}`);
const timingEnd = (label: string): void => log(`Timing End: ${label}`, '----------');

const timing = <Arguments extends unknown[], Result>(label: string, work: (...given: Arguments) => Result, ...given: Arguments): Result => {
  timingStart(label);
  const result = work(...given);
  timingEnd(label);
  return result;
};

/** A console for developers, which can also log when some work starts and ends. */
export const debugging = {
  ...console,
  log,
  timing,
  timingCb: timing,
  asyncTiming: <Result>(label: string, pending: Promise<Result>): Promise<Result> => {
    timingStart(label);
    return pending.finally(() => timingEnd(label));
  },
  timingStart,
  timingEnd,
  setLoggerLevel: (name: string): void => {
    level = toLevel(name);
  },
  getLoggerLevel: (): Level => {
    log(level, Object.keys(outputs));
    return level;
  },
};
