import { isRefusal, SessionError, type ApiError } from '../http-errors';
import type { OfflineRequest } from './queue';
import { isSameRecord, recordOf, type WrittenRecord } from './written-record';

/** After this many unanswered writes in a row, the service counts as silent, not the single write. */
const MOST_SILENCES = 2;

const isHeldBack = (request: OfflineRequest, by: readonly WrittenRecord[]): boolean =>
  by.length > 0 && by.some((record) => isSameRecord(record, recordOf(request)));

/**
 * Moves writes that got no answer last time to the end, with all later writes of the same record, so that the others don't
 * have to wait for a timeout.
 */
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
 * Sends one write after the other. A write without an answer holds back only later writes of the same record. The replay
 * ends if the service would answer no other write either, or if there is no valid session.
 */
export function* sendInOrder(
  queue: readonly OfflineRequest[],
  send: (request: OfflineRequest) => Promise<unknown>,
): Generator<Promise<unknown>, void, void> {
  const unanswered: WrittenRecord[] = [];
  let silences = 0;
  const follow = (request: OfflineRequest, error: unknown): void => {
    if (isRefusal(error)) {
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
