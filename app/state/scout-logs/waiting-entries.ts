import type { OfflineRequest } from 'app/services/outbox/queue';
import { addDecimals } from 'app/utils/decimals';
import { levels } from './log-levels';
import { entriesOf, units, waitingId } from './transforms';
import type { LogsBody, ServiceEntry } from './transforms';
import type { ActivityLog, WaitingWrite } from './types';

/** The units of each log, in the order of its totals. The last one counts toward the goal. */
export const LOG_UNITS: Readonly<Record<ActivityLog, readonly string[]>> = {
  hiking: ['miles'],
  service: ['hours'],
  camping: ['days', 'nights'],
  longCruise: ['days'],
};

const sumOf = (entries: readonly ServiceEntry[], unit: string): number =>
  entries.reduce((sum, entry) => addDecimals(sum, parseFloat(String(entry[unit])) || 0), 0);

const totalName = (unit: string): string => `totalNumberOf${unit.charAt(0).toUpperCase()}${unit.slice(1)}`;

/** Estimates from the levels how much progress a change in the last total is worth. */
const progressOf = (logType: ActivityLog, amount: number): number => {
  const { level, amount: steps } = levels[0];
  const step = steps[logType];
  return step ? (amount / step) * level : 0;
};

/** The log as it will be once the late writes on this device have been sent. */
export const withWaitingWrites = (logType: ActivityLog, address: string, body: LogsBody, requests: readonly OfflineRequest[]): LogsBody => {
  if (requests.length === 0) return body;
  const before = entriesOf(logType, body);
  let entries = before;
  for (const request of requests) {
    const { id, input, init, isTakenBack } = request;
    const record = JSON.parse(init.body) as ServiceEntry;
    const waiting: WaitingWrite = { requestId: id, record };
    if (input === address) {
      // The entry may have arrived without an answer. It is then shown as the user last changed it.
      const arrived = findArrived(entries, request)?.entry;
      entries = [...entries.filter((entry) => entry !== arrived), ...(isTakenBack ? [] : [{ ...record, id: waitingId(id), waiting }])];
    } else {
      entries = entries.map((entry) =>
        input === `${address}/${String(entry.id)}` ? { ...entry, ...record, id: entry.id, waiting } : entry,
      );
    }
  }
  const changes = LOG_UNITS[logType].map((unit) => ({
    name: totalName(unit),
    change: addDecimals(sumOf(entries, unit), -sumOf(before, unit)),
  }));
  const progress = parseInt(body.percentCompleteTowardGoal ?? '0', 10) + progressOf(logType, changes.at(-1)?.change ?? 0);
  return {
    ...body,
    [`${logType}Logs`]: entries,
    percentCompleteTowardGoal: `${Math.max(0, Math.min(100, Math.round(progress)))}%`,
    ...Object.fromEntries(changes.map(({ name, change }) => [name, String(addDecimals(parseFloat(String(body[name])) || 0, change))])),
  };
};

const isSame = (name: string, one: unknown, other: unknown): boolean => {
  if ((units as readonly string[]).includes(name)) return parseFloat(String(one)) === parseFloat(String(other));
  return String(one ?? '') === String(other ?? '');
};

/** Finds the entry that the service created from a write. Entries with equal fields are interchangeable. */
export const findSentEntry = (entries: readonly ServiceEntry[], { record }: WaitingWrite): ServiceEntry | undefined =>
  entries.findLast((entry) =>
    ['location', 'completedDate', 'comments', ...units].every((name) => !(name in record) || isSame(name, record[name], entry[name])),
  );

/** Finds the new entry that was sent without an answer, and the body from which it was created. */
export const findArrived = (entries: readonly ServiceEntry[], { id, known = [], sent = [] }: OfflineRequest) => {
  const made = entries.filter((entry) => !entry.waiting && !known.includes(entry.id));
  return sent
    .map((body) => ({ body, entry: findSentEntry(made, { requestId: id, record: JSON.parse(body) as ServiceEntry }) }))
    .findLast(({ entry }) => entry);
};
