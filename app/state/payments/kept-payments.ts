import { StorageKey } from 'app/config/storage-keys';
import { getDeviceUserId } from 'app/services/device-user';
import { storage } from 'app/services/storage';
import type { AppThunk } from '../types';
import { saveLocalPayment } from './actions';
import type { AppliedRow, PaymentBody } from './types';

const { key } = StorageKey.keptPayments;

/** Belongs to the person who paid, even while they act as another member. */
const idOf = (paymentId: string): string => `${getDeviceUserId()}-${paymentId}`;

/** Stored before the services are asked, so that the payment isn't lost if the application closes in the meantime. */
export const keepPayment = async (payment: PaymentBody): Promise<void> => {
  await storage.saveRecord({ key, id: idOf(payment.payoutBatchId), data: payment, mayStayInMemory: true });
};

export const forgetPayment = (paymentId: string): Promise<void> => storage.removeRecord({ key, id: idOf(paymentId) });

const readKept = async (): Promise<PaymentBody[]> => {
  // The user may have paid in another tab.
  await storage.refresh(key).catch(() => undefined);
  const ids = (await storage.listIds(key)).filter((id) => id.startsWith(idOf('')));
  const reads = await Promise.allSettled(ids.map((id) => storage.loadRecord<PaymentBody>({ key, id })));
  return reads.flatMap((read) => (read.status === 'fulfilled' ? [read.value] : []));
};

/** The services put the provider's payment id into its own field or, in older rows, into the notes. */
export const isRecorded = ({ payoutBatchId }: PaymentBody, rows: readonly AppliedRow[]): boolean =>
  rows.some((row) => row.payoutBatchId === payoutBatchId || row.notes?.includes(payoutBatchId));

/** Restores the kept payments after a restart, and deletes those that the services know by now. */
export const settleKeptPayments =
  (rows: readonly AppliedRow[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const kept = await readKept().catch(() => []);
    for (const payment of kept) {
      const { failedPayments = {}, capturedPayments = [] } = getState().scoutLogs.payment ?? {};
      const known = [...capturedPayments, ...(failedPayments[payment.applyPaymentLogId] ?? [])];
      if (isRecorded(payment, rows)) await forgetPayment(payment.payoutBatchId).catch(() => undefined);
      else if (!known.some(({ payoutBatchId }) => payoutBatchId === payment.payoutBatchId)) dispatch(saveLocalPayment(payment));
    }
  };
