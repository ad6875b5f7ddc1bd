import { PAYMENT_SCRIPT_URL } from 'app/config/environments';
import type { Charge } from 'app/state/payments/types';

/** JSON that can safely be used inside a script on a page. */
const toScript = (value: unknown): string => (JSON.stringify(value) ?? 'undefined').replace(/</g, '\\u003c');

/** Passes the charge to the payment page, and starts the page once the provider's script has loaded. */
export const getPaymentScript = (charge: Charge): string => {
  const { unitId, userId, paymentLogId, description, category, paymentDueDate } = charge;
  const handed = { amount: Math.abs(charge.total), unitId, userId, paymentLogId, description, category, dueDate: paymentDueDate };
  const source = `${PAYMENT_SCRIPT_URL}?client-id=${encodeURIComponent(charge.clientId ?? '')}`;
  return `window.__trv = ${toScript(handed)};
var provider = document.createElement('script');
provider.src = ${toScript(source)};
provider.onload = function () { window.init(); };
document.body.appendChild(provider);
true;`;
};

interface PaymentReply {
  status?: string;
  paypalData?: {
    id?: string;
    create_time?: string;
    purchase_units?: { payments?: { captures?: { amount?: { value?: string } }[] } }[];
  };
}

export interface CapturedPayment {
  paypalId: string;
  payAmount: number;
  paypalCreateTime: string;
}

/**
 * Returns the payment that the provider has taken, or undefined if the page reports a failure or its reply is unreadable. If
 * a successful reply has no amount, the requested amount counts: reported as a failure, the charge would be paid again.
 */
export const readPaymentReply = (text: string, askedFor: number): CapturedPayment | undefined => {
  let reply: PaymentReply | null;
  try {
    reply = JSON.parse(text) as PaymentReply | null;
  } catch {
    return undefined;
  }
  const { id, create_time = '', purchase_units } = reply?.paypalData ?? {};
  if (reply?.status !== 'SUCCESS' || !id) return undefined;
  const payAmount = Number(purchase_units?.[0]?.payments?.captures?.[0]?.amount?.value) || askedFor;
  return { paypalId: id, payAmount, paypalCreateTime: create_time };
};
