/*
 * Works out the viewed scout's account with a unit: the balance, the charges and the history.
 * Payments that only the device knows are added to their charges by `withKeptPayments`, but leave
 * the balance as it is.
 */
import { createSelector } from 'app/utils/create-selector';
import { isViewedScoutsLog } from '../scout-logs/selectors';
import type { PaymentLogState } from '../scout-logs/types';
import type { RootState } from '../types';
import { isRecorded } from './kept-payments';
import { addMoney } from './transforms';
import type { Charge, PaymentBody, PaymentLogRow } from './types';

type KeptPayments = Pick<PaymentLogState, 'failedPayments' | 'capturedPayments'>;

/**
 * One shared object, so that the input functions return the same reference while there is no log.
 */
const NO_LOG: PaymentLogState = {};

/**
 * The first copy of a `payoutBatchId` wins, at the place of its last copy: a1, b, a2 gives b, a1.
 * Failed payments are passed first, so they win over captured ones.
 */
const withoutRepeats = (payments: readonly PaymentBody[]): PaymentBody[] =>
  [...new Map([...payments].reverse().map((payment) => [payment.payoutBatchId, payment])).values()].reverse();

/** Adds the payments that the services don't show yet to the charge, so that nobody pays twice. */
export const withKeptPayments = <Row extends PaymentLogRow>(row: Row, { failedPayments, capturedPayments = [] }: KeptPayments): Row => {
  const { payments, total } = row as Row & Partial<Charge>;
  if (!payments || total === undefined || total >= 0) return row;
  const kept = withoutRepeats([
    ...(failedPayments?.[row.paymentLogId] ?? []),
    ...capturedPayments.filter(({ applyPaymentLogId }) => applyPaymentLogId === row.paymentLogId),
  ]).filter((payment) => !isRecorded(payment, payments));
  if (kept.length === 0) return row;
  // With -20 left and a kept payment of 15, the total becomes -5.
  return { ...row, total: kept.reduce((sum, { amount }) => addMoney(sum, amount), total), payments: [...payments, ...kept] };
};

/** Rounds to cents, halves up. */
const toCents = (amount: number): number => Math.floor((amount + 2 ** -52) * 100 + 0.5) / 100;

const sumOf = (rows: readonly PaymentLogRow[]): number => toCents(rows.reduce((sum, { amount }) => sum + amount, 0));

/**
 * Compares dates as text; a row without a date counts as '' and goes last.
 */
const latestFirst = (one: PaymentLogRow, other: PaymentLogRow): number => {
  const [first, second] = [one.logDate ?? '', other.logDate ?? ''];
  return first === second ? 0 : first < second ? 1 : -1;
};

export const getKeptPayments = ({ scoutLogs }: RootState): KeptPayments => scoutLogs.payment ?? NO_LOG;

/** The viewed scout's account with the viewed unit. */
export const getUnitPayments = createSelector(
  [
    (state: RootState) => (isViewedScoutsLog(state, 'payment') ? state.scoutLogs.payment : undefined) ?? NO_LOG,
    ({ user }: RootState) => user.unitId,
  ],
  ({ entries = [], extra = [], ...kept }, unitId) => {
    // A missing unit must not become the number 0 and match.
    const isOfUnit = (row: PaymentLogRow): boolean => Boolean(unitId) && Number(row.unitId) === Number(unitId);
    const charges = entries.filter(isOfUnit);
    const historyLogs = extra.filter(isOfUnit);
    // The balance adds the charges' own amounts, not their totals, because applied payments are
    // already in `historyLogs`: -30 and 10 give -20.
    return {
      balance: toCents(sumOf(charges) + sumOf(historyLogs)),
      outstandingCharges: charges.map((charge) => withKeptPayments(charge, kept)).sort(latestFirst),
      historyLogs,
    };
  },
);
