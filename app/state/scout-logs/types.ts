import type { LogType } from 'app/api/scout-logs';
import type { Charge, PaymentBalance, PaymentBody, PaymentLogRow } from '../payments/types';

export type { LogType } from 'app/api/scout-logs';

/** The logs of a scout's activities, without the payment log. */
export type ActivityLog = Exclude<LogType, 'payment'>;

export interface UnitAmount {
  unit: string;
  amount: number;
}

/** A late write that is waiting to be sent. */
export interface WaitingWrite {
  requestId: number;
  /** The entry as it will be sent. */
  record: Readonly<Record<string, unknown>>;
}

export interface LogEntry {
  /** A temporary text until the service has given the entry an id. */
  id: number | string;
  location?: string;
  completedDate?: string;
  comments?: string;
  days?: number;
  nights?: number;
  miles?: number;
  hours?: number;
  frostPoints?: number;
  measures: { key: string; value: number }[];
  waiting?: WaitingWrite;
}

/** Empty while the log has no entries. */
export interface LogSummary {
  locationsCount?: number;
  /** Whole per cent of the goal. */
  progress?: number;
  entriesAmount?: number;
  total?: UnitAmount[];
}

interface LogStatus {
  /** The scout that the log belongs to. */
  userId?: string;
  fetchDate?: Date | null;
  /** How many fetches have filled the log: a slower read from the device must not undo one. */
  fetches?: number;
  loading?: boolean;
  error?: string | null;
  saving?: boolean;
  saved?: boolean;
  saveError?: string | null;
}

export interface ActivityLogState extends LogStatus {
  entries?: LogEntry[];
  summary?: LogSummary;
}

export interface PaymentLogState extends LogStatus {
  entries?: Charge[];
  extra?: PaymentLogRow[];
  balanceDetails?: PaymentBalance;
  /** Payments that the service could not record, by the charge that they pay. */
  failedPayments?: Readonly<Record<string, PaymentBody[]>>;
  /** Payments that the provider has just taken. From that moment on, the charge must not be paid again. */
  capturedPayments?: PaymentBody[];
}

export interface LogShareData {
  shareType?: 'entry' | 'all';
  logType?: ActivityLog;
  title?: string;
  message?: string;
  total?: UnitAmount[];
  time?: number;
  /** A PNG as a data URL. Null while it is being drawn. */
  picture?: string | null;
}

export type ScoutLogsState = Partial<Record<ActivityLog, ActivityLogState>> & {
  payment?: PaymentLogState;
  shareData?: LogShareData;
};
