import { asFields, asList, asNumber, asText } from './fields';

export interface LoggedCall {
  at: number;
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, unknown>;
  body: unknown;
  /** 0 while unanswered, and for a connection that was cut. */
  status: number;
}

export interface Fault {
  method: string;
  path: RegExp;
  /** Without a status the call is carried out and only its answer comes late. */
  status?: number;
  body: unknown;
  headers: Readonly<Record<string, string>>;
  delayMs: number;
  drop: boolean;
  times: number;
}

/** What tests ask of the server beyond the services: answers that go wrong, and what was received. */
export class Control {
  log: LoggedCall[] = [];
  private faults: Fault[] = [];

  reset(): void {
    this.log = [];
    this.faults = [];
  }

  /** Adds to the faults that still wait for their calls. */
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
