import { asFields, asList, asNumber, asText } from './fields';

export interface LoggedCall {
  at: number;
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, unknown>;
  body: unknown;
  /** 0 until the call is answered, and for a dropped connection. */
  status: number;
}

export interface Fault {
  method: string;
  path: RegExp;
  /** Without a status, the call runs normally and only the response is delayed. */
  status?: number;
  body: unknown;
  headers: Readonly<Record<string, string>>;
  delayMs: number;
  drop: boolean;
  times: number;
}

/** For tests: makes responses fail, and logs the received calls. */
export class Control {
  log: LoggedCall[] = [];
  private faults: Fault[] = [];

  reset(): void {
    this.log = [];
    this.faults = [];
  }

  /** Faults from earlier calls stay active. */
  addFaults(list: unknown): void {
    this.faults.push(
      ...asList(list)
        .map(asFields)
        .map((fault) => ({
          method: asText(fault.method).toUpperCase(),
          path: new RegExp(asText(fault.path)),
          ...(fault.status === undefined ? {} : { status: asNumber(fault.status) }),
          body: fault.body ?? {},
          headers: asFields(fault.headers) as Record<string, string>,
          delayMs: asNumber(fault.delayMs),
          drop: fault.drop === true,
          times: fault.times === undefined ? 1 : asNumber(fault.times),
        })),
    );
  }

  takeFault(method: string, path: string): Fault | undefined {
    const fault = this.faults.find(
      (candidate) => candidate.times > 0 && (!candidate.method || candidate.method === method) && candidate.path.test(path),
    );
    if (fault) fault.times -= 1;
    return fault;
  }
}
