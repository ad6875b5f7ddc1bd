import type { ReceiptInfo } from 'app/state/kiv/types';

export const RECEIPT_FIELDS = ['firstName', 'lastName', 'email', 'phone'] as const satisfies readonly (keyof ReceiptInfo)[];

const LABELS: Readonly<Partial<Record<keyof ReceiptInfo, string>>> = {
  firstName: 'First Name',
  lastName: 'Last Name',
  email: 'Email Address',
};

type Failures = Partial<Record<keyof ReceiptInfo, string>>;

/** Returns the trimmed details, and an error for each missing one. */
export const receiptInfoSchema = (typed: ReceiptInfo): { receiptInfo: ReceiptInfo; failures: Failures } => {
  const receiptInfo = Object.fromEntries(RECEIPT_FIELDS.map((name) => [name, typed[name].trim()])) as unknown as ReceiptInfo;
  const missing = RECEIPT_FIELDS.filter((name) => LABELS[name] && receiptInfo[name] === '');
  return { receiptInfo, failures: Object.fromEntries(missing.map((name) => [name, `${LABELS[name]} is a required field`])) };
};

/** The required fields of a sale and of each product, with an example value of the right type. */
const SALE = { totalSaleAmount: 0, scoutUserId: 0, fundraiserId: '', organizationGuid: '', processingFee: 0 };
const PRODUCT = { productId: '', quantity: '', price: 0, totalPrice: 0, sku: '' };

export interface Checkout extends Omit<typeof SALE, 'processingFee'> {
  receiptInfo: ReceiptInfo;
  products: readonly (typeof PRODUCT)[];
  includesFees?: boolean;
  processingFee?: number;
}

const findMissing = <Rules extends object>(rules: Rules, record: Rules): string[] =>
  (Object.keys(rules) as (keyof Rules & string)[]).filter(
    (name) => typeof record[name] !== typeof rules[name] || record[name] === '' || Number.isNaN(record[name]),
  );

/** The names of all missing fields of a checkout. */
export const checkoutSchema = ({ receiptInfo, products, processingFee = 0, ...sale }: Checkout): string[] => [
  ...Object.keys(receiptInfoSchema(receiptInfo).failures),
  ...products.flatMap((product) => findMissing(PRODUCT, product)),
  ...findMissing(SALE, { ...sale, processingFee }),
];
