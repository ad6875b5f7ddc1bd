/**
 * An async context belongs to everything that one user action starts, however long it waits: which identity it acts for,
 * and which scout, unit and programme it is about. It works like `AsyncContext` of the JavaScript proposal and
 * `AsyncLocalStorage` of Node.js. Engines don't offer that yet, so the build marks every asynchronous function
 * (tools/plugins/async-context.js). No other code has to pass the context on.
 */

/** A period in which the signed-in user acts as one person; also a period in which nobody is signed in. */
export interface Identity {
  number: number;
  /** The state when the identity changed. Work that began before goes on with it, hidden from the next identity. */
  left?: unknown;
  /** Set when nobody was signed in: work that began then goes on under the next identity. */
  next?: Identity;
  /** Somebody is signing in. */
  isSignIn?: boolean;
}

export interface AsyncContext {
  identity: Identity;
  /** The user slice when the context began: which scout, unit and programme it is about. */
  subject: unknown;
  isToldLater?: boolean;
}

let presentIdentity: Identity = { number: 0 };
let current: AsyncContext | undefined;
let readSubject = (): unknown => undefined;

const create = (): AsyncContext => ({ identity: presentIdentity, subject: readSubject() });

/** One run of an asynchronous function. Only code that the build inserts uses it. */
class Run {
  private readonly context: AsyncContext;
  /** The caller's context. It is only needed until the first wait: after that, nobody is calling. */
  private outer = current;

  constructor() {
    this.context = current ?? create();
    current = this.context;
  }

  suspend<Value>(value: Value): Value {
    this.exit();
    return value;
  }

  resume<Value>(value: Value): Value {
    current = this.context;
    return value;
  }

  exit(): void {
    current = this.outer;
    this.outer = undefined;
  }
}

export const enterContext = (): Run => new Run();

const runIn = <Result>(context: AsyncContext | undefined, work: () => Result): Result => {
  const outer = current;
  current = context;
  try {
    return work();
  } finally {
    current = outer;
  }
};

/** Binds a callback to the current context, for code outside the application that calls it later. */
export const bindContext = <Work>(work: Work): Work => {
  if (typeof work !== 'function') return work;
  const context = current ?? create();
  return function (this: unknown, ...input: unknown[]): unknown {
    return runIn(context, () => work.apply(this, input));
  } as Work;
};

/** Runs work that concerns the device or the present user, whoever started the current context. */
export const exitContext = <Result>(work: () => Result): Result => runIn(undefined, work);

const follow = (context: AsyncContext): AsyncContext => {
  while (context.identity.next) Object.assign(context, { identity: context.identity.next, subject: readSubject() });
  return context;
};

export const currentContext = (): AsyncContext | undefined => current && follow(current);

/**
 * Whether the user has signed out, switched, or begun or ceased to act as a member since this context began. Its results
 * must not show on the screen any more. `hasPersonLeft` tells whether the person has gone, too.
 */
export const hasIdentityChanged = (): boolean => currentContext()?.identity.left !== undefined;

/** The current context's failure is kept until the user is back, so it must not open a dialog now, too. */
export const tellLater = (): void => {
  const context = currentContext();
  if (context) context.isToldLater = true;
};

export const isToldLater = (): boolean => currentContext()?.isToldLater === true;

/** Returns a function that tells whether the identity is still the same. For code that keeps no context, such as sagas. */
export const watchIdentity = (): (() => boolean) => {
  const context: AsyncContext = { identity: currentContext()?.identity ?? presentIdentity, subject: undefined };
  return () => follow(context).identity.left === undefined;
};

/** Starts the next identity. `left` is the state of the one before; undefined when nobody was signed in. */
export const startIdentity = (left?: unknown, isSignIn = false): Identity => {
  const before = presentIdentity;
  presentIdentity = { number: before.number + 1, isSignIn };
  if (left === undefined) before.next = presentIdentity;
  else before.left = left;
  return presentIdentity;
};

export const getPresentIdentity = (): Identity => presentIdentity;

export const setSubjectReader = (read: () => unknown): void => {
  readSubject = read;
};

const forgotten = new Map<string, number>();

/** Stops everything that is still running from storing this person's data, until they sign in again. */
export const forgetPerson = (id: string): void => {
  forgotten.set(id, presentIdentity.number);
};

export const isForgotten = (id: string): boolean => {
  const identity = currentContext()?.identity;
  return identity?.left !== undefined && identity.number <= (forgotten.get(id) ?? -1);
};
