import type { TextKey } from 'app/i18n/texts';
import type { Charge, PaymentBody, PaymentLogResult } from './types';

export const FETCH_PAYMENT_LOGS = 'payments/FETCH_PAYMENT_LOGS';
export const POST_PAYMENT_LOG = 'POST_PAYMENT_LOG';
export const SAVE_LOCAL_PAYMENT = 'SAVE_LOCAL_PAYMENT';
export const CAPTURE_PAYMENT = 'CAPTURE_PAYMENT';

export interface FetchRequest {
  /** The signed-in adult's own account, whichever scout is being viewed. */
  isParent?: boolean;
  onSuccess?: (result: PaymentLogResult) => void;
  onError?: (error: unknown) => void;
}

export interface PaymentFailure {
  error?: unknown;
  errorKey?: TextKey;
  meta?: PostRequest;
}

export interface PostRequest {
  payAmount: number;
  paypalCreateTime: string;
  paypalId: string;
  referencePaymentLog: Charge;
  userId: string;
  onSuccess?: (response: unknown) => void;
  onError?: (failure: PaymentFailure) => void;
}

export const fetch_payment_logs = (payload: FetchRequest) => ({ type: FETCH_PAYMENT_LOGS, payload });
export const fetch_payment_logs_success = (payload: PaymentLogResult) => ({ type: `${FETCH_PAYMENT_LOGS}_SUCCESS`, payload });
export const fetch_payment_logs_failure = (payload: { error: unknown; errorType: string; message?: string }) => ({
  type: `${FETCH_PAYMENT_LOGS}_FAILURE`,
  payload,
});

export const postPaymentLog = (payload: PostRequest) => ({ type: POST_PAYMENT_LOG, payload });
export const postPaymentLog_Success = (payload: { response: unknown }) => ({ type: `${POST_PAYMENT_LOG}_SUCCESS`, payload });
export const postPaymentLog_Failed = (payload: PaymentFailure) => ({ type: `${POST_PAYMENT_LOG}_FAILED`, payload });

/** The provider has the money; the services hear of it next. */
export const capturePayment = (payload: PaymentBody) => ({ type: CAPTURE_PAYMENT, payload });
/** Keeps a payment that the services could not take. */
export const saveLocalPayment = (payload: PaymentBody) => ({ type: SAVE_LOCAL_PAYMENT, payload });
