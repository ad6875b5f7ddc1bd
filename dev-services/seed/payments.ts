/*
 * Supplies a sample payment log as one flat list, put together from blocks that each belong to one
 * person and one unit. A helper adds the person, the unit and the default texts to every row of a
 * block. Dates are day offsets, so due dates stay ahead of or behind the current day as intended.
 */
import { day } from './dates';

export interface PaymentLog {
  paymentLogId: number;
  paymentType: 'Charge' | 'Payment' | 'Credit' | 'Debit';
  /**
   * The paymentLogId of the charge that this payment settles. It may be absent, as in payment 143,
   * which is tied to no charge.
   */
  applyPaymentLogId?: number;
  /**
   * Signed: charges are negative, payments and credits positive, so a plain sum gives the balance.
   * For member 202 in unit 9045 that is 35 - 35 - 50 + 20 + 10 = -20, which means 20 is owed.
   */
  amount: number;
  /**
   * The numeric id of the organisation, not its guid.
   */
  unitId: number;
  userId: number;
  description: string;
  notes: string;
  category: string;
  logDate: string;
  paymentDueDate?: string;
  /** Only set on charges that can be paid online. */
  clientId?: string;
  payoutBatchId?: string;
}

type Given = Pick<PaymentLog, 'paymentLogId' | 'paymentType' | 'amount' | 'description' | 'logDate'> & Partial<PaymentLog>;

/**
 * The row is spread last, so its own category, such as 'Camp', replaces 'Dues'.
 */
const forScout = (userId: number, unitId: number, rows: readonly Given[]): PaymentLog[] =>
  rows.map((row) => ({ unitId, userId, notes: '', category: 'Dues', ...row }));

/**
 * Row order is not chronological and log ids must stay unique, since payments point to charges by
 * id. Charge 123 is partly paid: 50 less 20 leaves 30 open.
 */
export const paymentSeed = (): PaymentLog[] => [
  ...forScout(202, 9045, [
    // A payment can be listed before the charge that it pays.
    { paymentLogId: 122, paymentType: 'Payment', amount: 35, description: 'Cash', logDate: day(-55), applyPaymentLogId: 121 },
    {
      paymentLogId: 121,
      paymentType: 'Charge',
      amount: -35,
      description: 'Winter cabin',
      category: 'Camp',
      logDate: day(-60),
      paymentDueDate: day(-50),
    },
    {
      paymentLogId: 123,
      paymentType: 'Charge',
      amount: -50,
      description: 'Dues',
      logDate: day(-25),
      paymentDueDate: day(10),
      clientId: 'test-client',
    },
    { paymentLogId: 124, paymentType: 'Payment', amount: 20, description: 'Cash', logDate: day(-12), applyPaymentLogId: 123 },
    {
      paymentLogId: 125,
      paymentType: 'Credit',
      amount: 10,
      description: 'Helped at the plant sale',
      category: 'Fundraising',
      logDate: day(-8),
    },
  ]),
  ...forScout(202, 9007, [
    {
      paymentLogId: 126,
      paymentType: 'Charge',
      amount: -15,
      description: 'Guest weekend',
      category: 'Camp',
      logDate: day(-5),
      paymentDueDate: day(20),
    },
  ]),
  ...forScout(201, 9012, [
    {
      paymentLogId: 131,
      paymentType: 'Charge',
      amount: -25,
      description: 'Den supplies',
      logDate: day(-14),
      paymentDueDate: day(6),
      clientId: 'test-client',
    },
  ]),
  ...forScout(203, 9045, [
    { paymentLogId: 141, paymentType: 'Charge', amount: -50, description: 'Dues', logDate: day(-40), paymentDueDate: day(-10) },
    { paymentLogId: 142, paymentType: 'Payment', amount: 50, description: 'Bank transfer', logDate: day(-20), applyPaymentLogId: 141 },
    { paymentLogId: 143, paymentType: 'Payment', amount: 10, description: 'Towards the summer camp', category: 'Camp', logDate: day(-4) },
  ]),
  // An adult's account can include several units.
  ...forScout(100, 9045, [
    {
      paymentLogId: 151,
      paymentType: 'Charge',
      amount: -24.5,
      description: 'Leader training',
      category: 'Training',
      logDate: day(-18),
      paymentDueDate: day(12),
      clientId: 'test-client',
    },
    { paymentLogId: 152, paymentType: 'Credit', amount: 12, description: 'Fuel for the trailer', category: 'Travel', logDate: day(-6) },
  ]),
  ...forScout(100, 9012, [
    {
      paymentLogId: 153,
      paymentType: 'Charge',
      amount: -18,
      description: 'Adult registration',
      logDate: day(-90),
      paymentDueDate: day(-60),
    },
    { paymentLogId: 154, paymentType: 'Payment', amount: 18, description: 'Bank transfer', logDate: day(-70), applyPaymentLogId: 153 },
  ]),
];
