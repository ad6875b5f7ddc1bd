/*
 * Checks how much `getOpenCharge` asks for when the service's rows, a payment kept on the device
 * and the listed charge disagree. `get` plays the service, `keepPayment` fills the device before
 * the call, and a second store stands for a restart.
 */
import { createTestStore, get } from '../test-store';
import { keepPayment, settleKeptPayments } from './kept-payments';
import { getOpenCharge } from './open-charge';
import { getKeptPayments } from './selectors';
import type { Charge } from './types';

jest.mock('app/platform/key-value-store');

const charge = { paymentLogId: 1, paymentType: 'Charge', amount: -30, userId: 42 };
/**
 * 10 of the 30 were already paid when the list was read, so the result may never ask for more than
 * 20.
 */
const listed: Charge = { ...charge, payments: [], total: -20 };
const paid = (amount: number) => ({ paymentLogId: 2, paymentType: 'Payment', applyPaymentLogId: 1, amount });

// Columns: case, service rows, amount kept on the device, expected total. The third case gives -30
// + 20 + 10 = 0. In the fourth, -90 loses to the listed -20, because the higher number wins.
test.each([
  ['a part that is still open', [charge, paid(25)], 0, -5],
  ['nothing, because somebody else has paid the rest', [charge, paid(30)], 0, 0],
  ['nothing, because only this device knows of the rest', [charge, paid(20)], 10, 0],
  ['the listed amount, although the charge has grown', [{ ...charge, amount: -90 }], 0, -20],
  ['the listed amount, because the answer lacks the charge', [], 0, -20],
  ['the listed amount, because the answer is unusable', undefined, 0, -20],
])('asks for %s', async (_, paymentLogs, kept, total) => {
  get.mockResolvedValue({ paymentLogs });
  const { dispatch } = createTestStore();
  if (kept) await keepPayment({ paymentType: 'Payment', applyPaymentLogId: 1, amount: kept, payoutBatchId: 'PAY-1' });
  expect(await dispatch(getOpenCharge(listed))).toEqual({ ...listed, total });
  expect(get.mock.calls).toEqual([[expect.stringContaining('/42/paymentLogs'), undefined]]);
});

test('keeps a payment on the device that the stored list still lacks', async () => {
  await keepPayment({ paymentType: 'Payment', applyPaymentLogId: 9, amount: 20, payoutBatchId: 'PAY-2' });
  get.mockResolvedValue({ paymentLogs: [charge, { ...paid(20), applyPaymentLogId: 9, payoutBatchId: 'PAY-2' }] });
  // The service lists PAY-2 here, yet the kept copy must survive this read for the second store to
  // restore it.
  await createTestStore().dispatch(getOpenCharge(listed));
  const { dispatch, getState } = createTestStore();
  await dispatch(settleKeptPayments([]));
  expect(getKeptPayments(getState()).failedPayments).toHaveProperty('9');
});

test('asks for the listed amount if the service stays silent for 10 seconds', async () => {
  // Must come before the dispatch, or the timeout would run on the real clock.
  jest.useFakeTimers();
  get.mockReturnValue(new Promise(() => undefined));
  const answer = createTestStore().dispatch(getOpenCharge(listed));
  await jest.advanceTimersByTimeAsync(10_000);
  // `toBe` demands the listed object itself, not an equal copy.
  expect(await answer).toBe(listed);
  jest.useRealTimers();
});
