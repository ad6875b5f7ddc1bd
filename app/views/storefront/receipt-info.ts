import type { ReceiptInfo } from 'app/state/kiv/types';

export const RECEIPT_FIELDS = ['firstName', 'lastName', 'email', 'phone'] as const satisfies readonly (keyof ReceiptInfo)[];

const LABELS: Readonly<Partial<Record<keyof ReceiptInfo, string>>> = {
  firstName: 'First Name',
  lastName: 'Last Name',
  email: 'Email Address',
};

type Failures = Partial<Record<keyof ReceiptInfo, string>>;

/** The trimmed details, or everything that is missing in them. */
export const checkReceipt = (typed: ReceiptInfo): { receiptInfo: ReceiptInfo; failures: Failures } => {
  const receiptInfo = Object.fromEntries(RECEIPT_FIELDS.map((name) => [name, typed[name].trim()])) as unknown as ReceiptInfo;
  const missing = RECEIPT_FIELDS.filter((name) => LABELS[name] && receiptInfo[name] === '');
  return { receiptInfo, failures: Object.fromEntries(missing.map((name) => [name, `${LABELS[name]} is a required field`])) };
};
