import type { FailedResponse } from '../http-errors';
import type { OfflineRequest } from './queue';

/** The record that a service created from a write whose answer was lost. */
export interface MadeRecord {
  id?: unknown;
  /** The address for changing and deleting it. Absent for records that nobody changes. */
  address?: string;
  /** The request body from which it was created. */
  body?: string;
}

/** Reads from a service as the owner of the write. */
export type Ask = <Body>(url: string) => Promise<Body>;

/** Each feature's knowledge about its own writes. */
export interface LateWriteChecks {
  /**
   * For a write that must not be sent twice: finds the record that the service already has, from an earlier attempt or from
   * somebody else.
   */
  findMade: (request: OfflineRequest, ask: Ask) => Promise<MadeRecord | undefined>;
  /** Whether a refusal means that the service has the record already. */
  isHeld: (request: OfflineRequest, refusal: FailedResponse) => boolean;
  /** Whether an answer with a success status is in fact a refusal. */
  isRefused: (request: OfflineRequest, body: unknown) => boolean;
}

let checks: LateWriteChecks = { findMade: async () => undefined, isHeld: () => false, isRefused: () => false };

export const setLateWriteChecks = (known: LateWriteChecks): void => {
  checks = known;
};

export const getLateWriteChecks = (): LateWriteChecks => checks;
