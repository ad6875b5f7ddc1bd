import { formatDateForAPI } from 'app/utils/dates';
import type { ActivityLog, LogEntry, LogSummary } from './types';

/** The numeric fields of an entry. The services send and expect them as text. */
export const units = ['days', 'nights', 'miles', 'hours', 'frostPoints'] as const;
/** The units that a shared entry shows. */
export const shareUnits: readonly string[] = ['days', 'nights', 'miles', 'hours'];

export type ServiceEntry = Readonly<Record<string, unknown>>;
export type LogsBody = Readonly<Record<string, unknown>> & { percentCompleteTowardGoal?: string };

const isUnit = (name: string): boolean => (units as readonly string[]).includes(name);

/** Entries made on this device have an id of this form until the service gives them one. */
const NEW_ENTRY = /^waiting-/;
export const waitingId = (requestId: number): string => `waiting-${requestId}`;
export const isNewEntry = (id: unknown): boolean => typeof id === 'string' && NEW_ENTRY.test(id);

/** The body for creating or changing an entry, with all its fields. Amounts are sent as text, except for cruises. */
export const transformLogsRequest = (form: Readonly<Record<string, unknown>> = {}, logType = ''): Record<string, unknown> => {
  const record = Object.fromEntries(
    Object.entries(form)
      .filter(([name, value]) => name !== 'waiting' && !(name === 'id' && isNewEntry(value)))
      .map(([name, value]) => [name, logType !== 'longCruise' && isUnit(name) ? String(value) : value]),
  );
  return { ...record, completedDate: formatDateForAPI(form.completedDate as string) };
};

/** Services send null or nothing where an entry has no amount. */
const toAmount = (value: unknown): number => parseFloat(String(value)) || 0;

const toEntry = (record: ServiceEntry): LogEntry => {
  const measures = Object.entries(record)
    .filter(([name]) => isUnit(name))
    .map(([key, value]) => ({ key, value: toAmount(value) }));
  return { ...record, ...Object.fromEntries(measures.map(({ key, value }) => [key, value])), measures } as unknown as LogEntry;
};

const newestFirst = (one: LogEntry, other: LogEntry): number => {
  const [first, second] = [one.completedDate ?? '', other.completedDate ?? ''];
  return first === second ? 0 : first < second ? 1 : -1;
};

export const entriesOf = (logType: ActivityLog, body: LogsBody): ServiceEntry[] => (body[`${logType}Logs`] ?? []) as ServiceEntry[];

const TOTAL = 'totalNumberOf';

export const transformLogsResponse = (logType: ActivityLog, body: LogsBody): { summary: LogSummary; entries: LogEntry[] } => {
  const entries = entriesOf(logType, body).map(toEntry).sort(newestFirst);
  if (entries.length === 0) return { summary: {}, entries };
  const summary = {
    locationsCount: new Set(entries.map(({ location }) => location)).size,
    progress: parseInt(String(body.percentCompleteTowardGoal ?? 0).replace('%', ''), 10),
    entriesAmount: entries.length,
    total: Object.entries(body)
      .filter(([name]) => name.includes(TOTAL))
      .map(([name, value]) => ({ unit: name.replace(TOTAL, '').toLowerCase(), amount: toAmount(value) })),
  };
  return { summary, entries };
};
