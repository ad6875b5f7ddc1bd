import type { TextKey } from 'app/i18n/texts';
import { PaymentTypes } from 'app/state/payments/types';
import type { AppliedRow, Charge, PaymentLogRow } from 'app/state/payments/types';
import { formatDate, isBeforeToday } from 'app/utils/dates';

const DATE_LABELS: Readonly<Record<string, TextKey>> = {
  [PaymentTypes.CREDIT]: 'logs.payment.history.creditedOn',
  [PaymentTypes.PAYMENT]: 'logs.payment.history.paidOn',
  [PaymentTypes.CHARGE]: 'logs.payment.history.dueOn',
};

export const getDateLabel = ({ paymentType }: Pick<AppliedRow, 'paymentType'>): TextKey =>
  DATE_LABELS[paymentType] ?? 'logs.payment.history.datedOn';

/** The text key and the date of an entry. Charges show their due date, and other entries the date when they were entered. */
export const getDateLine = (row: PaymentLogRow): { label: TextKey; date: string } => {
  const date = row.paymentType === PaymentTypes.CHARGE ? row.paymentDueDate : row.logDate;
  const shown = date || row.logDate;
  return {
    label: date ? getDateLabel(row) : 'logs.payment.history.datedOn',
    date: shown ? formatDate(shown) : '',
  };
};

interface PayRule {
  entryTotal?: number;
  paypalClientId?: string;
  paymentType: string;
}

/** Only unpaid charges can be paid, and only if the unit accepts online payments. */
export const shouldShowPayBtn = ({ entryTotal, paypalClientId, paymentType }: PayRule): boolean =>
  paymentType === PaymentTypes.CHARGE && Boolean(paypalClientId) && !(Number(entryTotal) >= 0);

export interface EntryStatus {
  color: 'green' | 'orange' | 'red';
  icon: string;
  label: 'paid' | 'due' | 'credit' | 'debit';
  amount?: number;
}

const DONE = { color: 'green', icon: 'check-circle' } as const;
const LATE = { color: 'red', icon: 'error' } as const;
const OPEN = { color: 'orange', icon: 'remove-circle' } as const;

/** The status tag of an entry. Payments have none. */
export const getEntryStatus = (row: PaymentLogRow): EntryStatus | undefined => {
  switch (row.paymentType) {
    case PaymentTypes.CHARGE: {
      const { total = row.amount } = row as Partial<Charge>;
      if (total >= 0) return { ...DONE, label: 'paid' };
      // A charge counts as late from the start of its due date.
      const isLate = Boolean(row.paymentDueDate) && isBeforeToday(row.paymentDueDate ?? '');
      return { ...(isLate ? LATE : OPEN), label: 'due', amount: Math.abs(total) };
    }
    case PaymentTypes.CREDIT:
      return { ...DONE, label: 'credit', amount: row.amount };
    case PaymentTypes.DEBIT:
      return { ...LATE, label: 'debit', amount: Math.abs(row.amount) };
    default:
      return undefined;
  }
};
