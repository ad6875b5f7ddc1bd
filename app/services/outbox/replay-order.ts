import { isUnanswered, SessionError, type ApiError } from '../http-errors';
import type { OfflineRequest } from './queue';
import { isSameRecord, recordOf, type WrittenRecord } from './written-record';

/** After so many writes in a row without an answer it is the service that is silent, not the single write. */
const MOST_SILENCES = 2;

const isHeldBack = (request: OfflineRequest, by: readonly WrittenRecord[]): boolean =>
  by.length > 0 && by.some((record) => isSameRecord(record, recordOf(request)));

/** What got no answer before goes last, with all that follows it in its record: the others need not wait for its time-out. */
const silentLast = (queue: readonly OfflineRequest[]): OfflineRequest[] => {
  const late: OfflineRequest[] = [];
  const records: WrittenRecord[] = [];
  const first = queue.filter((request) => {
    const isHeld = isHeldBack(request, records);
    if (!isHeld && !request.isSilent) return true;
    if (!isHeld) records.push(recordOf(request));
    late.push(request);
    return false;
  });
  return [...first, ...late];
};

/**
 * Sends one write after the other. One without an answer holds back only what comes after it in the same record; a
 * service that would answer no other either, or a missing session, ends it.
 */
export function* sendInOrder(
  queue: readonly OfflineRequest[],
  send: (request: OfflineRequest) => Promise<unknown>,
): Generator<Promise<unknown>, void, void> {
  const unanswered: WrittenRecord[] = [];
  let silences = 0;
  const follow = (request: OfflineRequest, error: unknown): void => {
    if (!isUnanswered(error)) {
      silences = 0;
      return;
    }
    unanswered.push(recordOf(request));
    silences = error instanceof SessionError || (error as ApiError).isForAll ? MOST_SILENCES : silences + 1;
  };
  for (const request of silentLast(queue)) {
    if (isHeldBack(request, unanswered)) continue;
    const sent = send(request);
    sent.then(
      () => {
        silences = 0;
      },
      (error: unknown) => follow(request, error),
    );
    yield sent;
    if (silences === MOST_SILENCES) return;
  }
}
