import { PaymentTypes } from './types';
import type { Charge, PaymentBalance, PaymentLogResult, PaymentLogRow } from './types';

export interface PaymentLogsBody {
  paymentLogs: (PaymentLogRow | null)[];
  balanceDetails?: PaymentBalance;
}

/** Without rounding, a settled charge could still owe a tiny fraction of a cent. */
export const addMoney = (first: number, second: number): number => Math.round((first + second) * 100) / 100 + 0;

const apply = (charge: Charge, row: PaymentLogRow): void => {
  charge.payments.push(row);
  charge.total = addMoney(charge.total, row.amount);
};

const APPLIED: ReadonlySet<string> = new Set([PaymentTypes.PAYMENT, PaymentTypes.CREDIT, PaymentTypes.DEBIT]);

/** Adds each payment, credit and debit to its charge, even if it is listed before the charge. */
export const transformPaymentResponse = (_logType: string, { paymentLogs, balanceDetails = {} }: PaymentLogsBody): PaymentLogResult => {
  const entries: Charge[] = [];
  const extra: PaymentLogRow[] = [];
  const early: PaymentLogRow[] = [];
  const charges = new Map<number, Charge>();
  for (const given of paymentLogs) {
    const row = { ...given } as PaymentLogRow;
    if (row.paymentType === PaymentTypes.CHARGE) {
      const charge = { ...row, payments: [], total: row.amount };
      charges.set(row.paymentLogId, charge);
      entries.push(charge);
    } else if (APPLIED.has(row.paymentType)) {
      extra.push(row);
      const charge = charges.get(row.applyPaymentLogId ?? NaN);
      if (charge) apply(charge, row);
      else early.push(row);
    }
  }
  for (const row of early) {
    const charge = charges.get(row.applyPaymentLogId ?? NaN);
    if (charge) apply(charge, row);
  }
  return { entries, extra, balanceDetails };
};

const DATES = ['paymentDueDate', 'logDate'] as const;

/** Sorts by due date, then by entry date, latest first. A date that one of the rows lacks is skipped. */
export const sortLogs = <Row extends PaymentLogRow>(rows: readonly Row[]): Row[] =>
  [...rows].sort((one, other) => {
    for (const name of DATES) {
      const [first, second] = [one[name], other[name]];
      if (first && second && first !== second) return first < second ? 1 : -1;
    }
    return 0;
  });
