/*
 * Ties each payment action type to the shape of its payload, and derives the action creators from
 * that one map. A request can carry callbacks inside its payload, so that whoever handles the
 * action can report the outcome to the caller. Success and failure are separate actions with
 * payloads of their own.
 */
import type { TextKey } from 'app/i18n/texts';
import type { Charge, PaymentBody, PaymentLogResult } from './types';

export interface FetchRequest {
  /** Reads the signed-in adult's own account, whichever scout is viewed. */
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
  /**
   * Positive, while the charge it pays has a negative amount: 30 settles a charge of -30.
   */
  payAmount: number;
  paypalCreateTime: string;
  paypalId: string;
  referencePaymentLog: Charge;
  userId: string;
  onSuccess?: (response: unknown) => void;
  onError?: (failure: PaymentFailure) => void;
}

interface FetchFailure {
  error: unknown;
  errorType: string;
  message?: string;
}

export interface PaymentActions {
  'payments/FETCH_PAYMENT_LOGS': { payload: FetchRequest };
  'payments/FETCH_PAYMENT_LOGS_SUCCESS': { payload: PaymentLogResult };
  'payments/FETCH_PAYMENT_LOGS_FAILURE': { payload: FetchFailure };
  POST_PAYMENT_LOG: { payload: PostRequest };
  POST_PAYMENT_LOG_SUCCESS: { payload: { response: unknown } };
  POST_PAYMENT_LOG_FAILED: { payload: PaymentFailure };
  /** The provider has the money. The services are told next. */
  CAPTURE_PAYMENT: { payload: PaymentBody };
  /** Keeps a payment that the services couldn't take. */
  SAVE_LOCAL_PAYMENT: { payload: PaymentBody };
}

type Payload<Type extends keyof PaymentActions> = PaymentActions[Type]['payload'];

/**
 * Takes the type first, so that TypeScript can look up the one payload shape that belongs to it,
 * and a type missing from the map doesn't compile. `creator('CAPTURE_PAYMENT')`, for example,
 * returns a function that accepts a `PaymentBody`.
 */
const creator =
  <Type extends keyof PaymentActions>(type: Type) =>
  (payload: Payload<Type>) => ({ type, payload });

export const fetch_payment_logs = creator('payments/FETCH_PAYMENT_LOGS');
export const fetch_payment_logs_success = creator('payments/FETCH_PAYMENT_LOGS_SUCCESS');
export const fetch_payment_logs_failure = creator('payments/FETCH_PAYMENT_LOGS_FAILURE');
export const postPaymentLog = creator('POST_PAYMENT_LOG');
export const postPaymentLog_Success = creator('POST_PAYMENT_LOG_SUCCESS');
export const postPaymentLog_Failed = creator('POST_PAYMENT_LOG_FAILED');
export const capturePayment = creator('CAPTURE_PAYMENT');
export const saveLocalPayment = creator('SAVE_LOCAL_PAYMENT');
