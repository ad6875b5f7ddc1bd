/**
 * An errand is whatever somebody has begun, with all that it leads to: it keeps its person, and what he looked at then,
 * until it ends. The build marks in every asynchronous function where it waits (tools/plugins/keep-errands.js), so that
 * the code behind an answer knows whose errand it runs. Nothing else has to be done for it.
 */

/** One person's time at the device, or the time between two. */
export interface Visit {
  number: number;
  /** The state that its person left behind: his errands go on with it, out of sight of the next one. */
  left?: unknown;
  /** Nobody was there, so that what had begun goes on here. */
  next?: Visit;
  /** Somebody is signing in. */
  isSignIn?: boolean;
}

export interface Errand {
  visit: Visit;
  /** What was looked at when it began, as the state has it. */
  subject: unknown;
}

let visit: Visit = { number: 0 };
let current: Errand | undefined;
let readSubject = (): unknown => undefined;

const create = (): Errand => ({ visit, subject: readSubject() });

/** One run of an asynchronous function. Only code made by the build calls it. */
class Run {
  private readonly errand: Errand;
  /** What the caller is busy with; nobody calls after the first wait. */
  private outer = current;

  constructor() {
    this.errand = current ?? create();
    current = this.errand;
  }

  wait<Value>(value: Value): Value {
    this.end();
    return value;
  }

  back<Value>(value: Value): Value {
    current = this.errand;
    return value;
  }

  end(): void {
    current = this.outer;
    this.outer = undefined;
  }
}

export const begin = (): Run => new Run();

const runIn = <Result>(errand: Errand | undefined, work: () => Result): Result => {
  const outer = current;
  current = errand;
  try {
    return work();
  } finally {
    current = outer;
  }
};

/** For what is called later, by somebody who knows of no errands: it still belongs to this one. */
export const keep = <Work>(work: Work): Work => {
  if (typeof work !== 'function') return work;
  const errand = current ?? create();
  return function (this: unknown, ...input: unknown[]): unknown {
    return runIn(errand, () => work.apply(this, input));
  } as Work;
};

/** What concerns the device and whoever is there now, not the errand that it comes from. */
export const atDevice = <Result>(work: () => Result): Result => runIn(undefined, work);

const follow = (errand: Errand): Errand => {
  while (errand.visit.next) Object.assign(errand, { visit: errand.visit.next, subject: readSubject() });
  return errand;
};

export const currentErrand = (): Errand | undefined => current && follow(current);

/** Whether the person of this errand has left: nothing of it may show any more. */
export const hasLeft = (): boolean => currentErrand()?.visit.left !== undefined;

/** Tells, whenever it is asked, whether whoever is there now has not left since. */
export const watchVisit = (): (() => boolean) => {
  const errand: Errand = { visit: currentErrand()?.visit ?? visit, subject: undefined };
  return () => follow(errand).visit.left === undefined;
};

/** Begins the next visit. `left` is what the person before leaves behind; nothing when there was nobody. */
export const startVisit = (left?: unknown, isSignIn = false): Visit => {
  const before = visit;
  visit = { number: before.number + 1, isSignIn };
  if (left === undefined) before.next = visit;
  else before.left = left;
  return visit;
};

export const presentVisit = (): Visit => visit;

export const setSubjectReader = (read: () => unknown): void => {
  readSubject = read;
};

const forgotten = new Map<string, number>();

/** Nothing of this person may be written to the device any more, until he signs in again. */
export const forgetPerson = (id: string): void => {
  forgotten.set(id, visit.number);
};

export const isForgotten = (id: string): boolean => {
  const errand = currentErrand();
  return errand?.visit.left !== undefined && errand.visit.number <= (forgotten.get(id) ?? -1);
};
