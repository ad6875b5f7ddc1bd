export const PaymentTypes = { CHARGE: 'Charge', PAYMENT: 'Payment', DEBIT: 'Debit', CREDIT: 'Credit' } as const;

/** One row of a member's account with the unit: charges and debits are negative, payments and credits positive. */
export interface PaymentLogRow {
  paymentLogId: number;
  paymentType: string;
  /** The charge that a payment, credit or debit belongs to. */
  applyPaymentLogId?: number;
  amount: number;
  unitId?: number | string;
  userId?: number | string;
  description?: string;
  notes?: string;
  category?: string;
  logDate?: string;
  paymentDueDate?: string;
  /** The payment provider's id for this charge; without it the charge can't be paid online. */
  clientId?: string;
  payoutBatchId?: string;
}

export interface Charge extends PaymentLogRow {
  payments: AppliedRow[];
  /** The remaining amount, below zero while money is owed. */
  total: number;
}

export interface PaymentBalance {
  balance?: number;
}

export interface PaymentLogResult {
  entries: Charge[];
  extra: PaymentLogRow[];
  balanceDetails: PaymentBalance;
}

/** A payment made with the provider, in the format of the services. */
export interface PaymentBody extends Omit<PaymentLogRow, 'paymentLogId' | 'applyPaymentLogId' | 'payoutBatchId'> {
  payoutBatchId: string;
  applyPaymentLogId: number;
}

/** A row in a charge's card. A payment that only the device knows has no id yet. */
export type AppliedRow = PaymentLogRow | PaymentBody;
