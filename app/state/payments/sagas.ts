/*
 * Reads an account's payment logs and records PayPal payments with the services, both started by a
 * Redux action that a watcher picks up and hands to a thunk. A payment is built once, put into the
 * store and kept on the device before it is posted. A successful post removes the kept copy. When
 * the last attempt fails, the copy stays and also goes to the store as a local payment.
 */
import { putResolve, takeEvery } from 'redux-saga/effects';
import { fetchPaymentLogs, postPaymentLog as post } from 'app/api/payments';
import { hasIdentityChanged } from 'app/config/async-context';
import { ErrorTypes, withApiErrorCode } from 'app/services/http-errors';
import { formatDateForAPI } from 'app/utils/dates';
import { isNilOrEmpty } from 'app/utils/records';
import { readAfterSaves } from '../offline/fresh-reads';
import { logSaves, savingLog } from '../scout-logs/log-saves';
import { startThunk } from '../start-thunk';
import type { AppThunk } from '../types';
import {
  capturePayment,
  fetch_payment_logs_failure,
  fetch_payment_logs_success,
  postPaymentLog_Failed,
  postPaymentLog_Success,
  saveLocalPayment,
} from './actions';
import type { FetchRequest, postPaymentLog, PostRequest } from './actions';
import { forgetPayment, keepPayment } from './kept-payments';
import { transformPaymentResponse } from './transforms';
import type { PaymentLogsBody } from './transforms';
import { PaymentTypes } from './types';
import type { PaymentBody, PaymentLogResult } from './types';

export const getPaymentLogs = (userId: string): Promise<PaymentLogResult> =>
  withApiErrorCode('get-payment-logs', async () => {
    const body = await readAfterSaves(logSaves(userId), () => fetchPaymentLogs<PaymentLogsBody>(userId));
    return transformPaymentResponse('paymentLogs', body);
  });

const readPayments =
  ({ isParent, onSuccess, onError }: FetchRequest): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      const { id, selectedProfile } = getState().user;
      // A parent reads the account under their own id, others that of the selected profile. An
      // empty id throws inside the `try`, so it ends in the failure action and `onError`, not in a
      // rejection.
      const userId = isParent ? id : selectedProfile;
      if (!userId) throw new Error(`invalid user id ${String(userId)}`);
      const result = await getPaymentLogs(userId);
      dispatch(fetch_payment_logs_success(result));
      // The screen may still be open, and would show this account as the next user's.
      if (!hasIdentityChanged()) onSuccess?.(result);
    } catch (error) {
      const message = (error as { message?: string }).message;
      dispatch(fetch_payment_logs_failure({ error, errorType: ErrorTypes.API_ERROR, message }));
      onError?.(error);
    }
  };

export function* saga_fetch_payment_logs() {
  yield takeEvery('payments/FETCH_PAYMENT_LOGS', startThunk(readPayments));
}

/**
 * Replaces an empty category only: a charge with a null category is sent with null.
 */
const DEFAULT_CATEGORY = 'Paypal Payment';

export const generateSuccessPaymentDescription = (request: PostRequest): string =>
  [
    'Payment made in the Trevana App via Paypal integration.',
    `Reference PaymentLogID: ${request.referencePaymentLog.paymentLogId}`,
    `Amount: ${request.payAmount}`,
    `Paypal Payment ID: ${request.paypalId}`,
    `Create time: ${request.paypalCreateTime}`,
  ].join('\n');

export const generateFailedPaymentDescription = ({ referencePaymentLog, paypalId }: PostRequest): string =>
  [
    'Payment was sent to Paypal but there was an error on our end. Please contact your Unit Treasurer.',
    '',
    'Information you need:',
    `Marklog Charge ID: ${referencePaymentLog.paymentLogId}`,
    `PayPal Payment ID: ${paypalId}`,
    '',
  ].join('\n');

const toBody = (request: PostRequest): PaymentBody => {
  const { description, paymentLogId, unitId, category, paymentDueDate } = request.referencePaymentLog;
  const body = {
    payoutBatchId: request.paypalId,
    amount: request.payAmount,
    description,
    paymentType: PaymentTypes.PAYMENT,
    applyPaymentLogId: paymentLogId,
    unitId,
    category: category === '' ? DEFAULT_CATEGORY : category,
    logDate: formatDateForAPI(new Date()),
    paymentDueDate,
    notes: generateSuccessPaymentDescription(request),
  };
  // Drops empty fields, but passes on a null from the charge.
  return Object.fromEntries(Object.entries(body).filter(([, value]) => value === null || !isNilOrEmpty(value))) as unknown as PaymentBody;
};

/**
 * Counts the first post too, so a payment that keeps failing is posted three times, with two
 * pauses of 1000 ms.
 */
const ATTEMPTS = 3;
const PAUSE = 1000;

const postPayment = (userId: number, body: PaymentBody): Promise<unknown> =>
  withApiErrorCode('postPaymentLogFailed', () => savingLog(String(userId), 'payment', () => post(userId, body)));

const postInAttempts = async (userId: number, body: PaymentBody, left = ATTEMPTS): Promise<unknown> => {
  try {
    // Without `await`, a rejected post would leave the function past this `catch` and would not be
    // repeated.
    return await postPayment(userId, body);
  } catch (error) {
    if (left === 1) throw error;
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
    return postInAttempts(userId, body, left - 1);
  }
};

/** A single thunk, so that the payment is sent in the payer's name, whatever they do in the meantime. */
const recordPayment =
  (payload: PostRequest): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { userId, paypalId, onSuccess, onError } = payload;
    // Built before the attempts, so that they all send the same log date and `payoutBatchId`, even
    // if midnight passes between them.
    const body = toBody(payload);
    // The same payment, but with notes that tell the payer which ids the treasurer needs.
    const kept = { ...body, notes: generateFailedPaymentDescription(payload) };
    dispatch(capturePayment(body));
    // The provider already has the money, so the services must hear of it even if the device is full.
    await keepPayment(kept).catch(() => undefined);
    // Declared outside the `try`, so that the success steps can follow it: an error thrown by
    // `onSuccess` is then not taken for a failed post.
    let response: unknown;
    try {
      response = await postInAttempts(Number(userId), body);
    } catch (error) {
      const errorKey = 'logs.payment.paypal.paymentESBError';
      dispatch(saveLocalPayment(kept));
      dispatch(postPaymentLog_Failed({ error, meta: payload, errorKey }));
      onError?.({ error, errorKey, meta: payload });
      return;
    }
    // Reached only after a successful post. A failed removal is ignored, because the payment is
    // recorded and the caller must still hear of it.
    await forgetPayment(paypalId).catch(() => undefined);
    dispatch(postPaymentLog_Success({ response }));
    onSuccess?.(response);
  };

export function* handlePostPaymentLog({ payload }: ReturnType<typeof postPaymentLog>) {
  // `putResolve` waits for the thunk's promise, so the saga ends only once the payment is recorded
  // or has failed.
  yield putResolve(recordPayment(payload) as never);
}

export function* postPaymentLogWatcher() {
  yield takeEvery('POST_PAYMENT_LOG', handlePostPaymentLog);
}
