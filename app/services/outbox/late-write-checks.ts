import type { FailedResponse } from '../http-errors';
import type { OfflineRequest } from './queue';

/** What a service made of a write whose answer got lost. */
export interface MadeRecord {
  id?: unknown;
  /** Where it can be changed and deleted; absent for records that nobody changes. */
  address?: string;
  /** The body that it was made of. */
  body?: string;
}

/** Reads from a service in the name of the write's owner. */
export type Ask = <Body>(url: string) => Promise<Body>;

/** What the features know of their own writes. */
export interface LateWriteChecks {
  /** For a write that must not be sent twice: what the service has of it, from an earlier try or from somebody else. */
  findMade: (request: OfflineRequest, ask: Ask) => Promise<MadeRecord | undefined>;
  /** Whether a refusal means that the service has the record already. */
  isHeld: (request: OfflineRequest, refusal: FailedResponse) => boolean;
  /** Whether an answer that looks like success refuses. */
  isRefused: (request: OfflineRequest, body: unknown) => boolean;
}

let checks: LateWriteChecks = { findMade: async () => undefined, isHeld: () => false, isRefused: () => false };

export const setLateWriteChecks = (known: LateWriteChecks): void => {
  checks = known;
};

export const getLateWriteChecks = (): LateWriteChecks => checks;
