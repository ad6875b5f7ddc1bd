/*
 * Follows payments from the service's rows to the balance on screen, and from the provider's
 * confirmation to the service or the device. The first tests feed rows through the transforms and
 * selectors. The later ones run the posting saga against a mocked API with a hand-made dispatch,
 * then replay a restart by settling what the device has kept. Charges are negative and payments or
 * credits positive, so a total of 0 means settled.
 */
import { runSaga } from 'redux-saga';
import { postPaymentLog as post } from 'app/api/payments';
import type { AppAction, AppThunk, RootState } from '../types';
import { postPaymentLog } from './actions';
import { settleKeptPayments } from './kept-payments';
import { handlePostPaymentLog } from './sagas';
import { getUnitPayments } from './selectors';
import { sortLogs, transformPaymentResponse } from './transforms';
import type { Charge, PaymentBody, PaymentLogRow } from './types';

jest.mock('app/platform/key-value-store');
jest.mock('app/api/payments');
const postMock = jest.mocked(post);

/**
 * `more` is spread last, so a test can override the defaults, such as the unit.
 */
const row = (paymentLogId: number, paymentType: string, amount: number, more: Partial<PaymentLogRow> = {}): PaymentLogRow => ({
  paymentLogId,
  paymentType,
  amount,
  unitId: 7,
  userId: 42,
  description: 'Dues',
  ...more,
});

test('adds payments to their charges in any order, and leaves exactly nothing owed on a settled charge', () => {
  // Comes before its charge in the answer, so matching can't rely on having seen the charge first.
  const early = row(1, 'Payment', 20.2, { applyPaymentLogId: 3 });
  const result = transformPaymentResponse('payment', {
    paymentLogs: [
      early,
      row(3, 'Charge', -30.3),
      row(4, 'Credit', 10.1, { applyPaymentLogId: 3 }),
      row(5, 'Payment', 9, { applyPaymentLogId: 99 }),
      row(6, 'charge', -5),
      null,
    ],
  });
  expect(result.entries).toHaveLength(1);
  // -30.3 + 20.2 + 10.1 can leave a tiny remainder in floating point, which this exact 0 would
  // expose.
  expect(result.entries[0]).toMatchObject({ total: 0, payments: [{ paymentLogId: 4 }, { paymentLogId: 1 }] });
  // Payments stay in `extra` even when they were added to a charge, and so does row 5, whose
  // charge 99 isn't listed. The lowercase `charge` row and the null entry appear in neither list.
  expect(result.extra.map(({ paymentLogId }) => paymentLogId)).toEqual([1, 4, 5]);
  // The charge and `extra` share the same row object, not two copies.
  expect(result.entries[0]?.payments[1]).toBe(result.extra[0]);
  expect(result.balanceDetails).toEqual({});
});

test('sorts rows by due date, then by date, latest first', () => {
  const rows = [
    row(1, 'Charge', -1, { paymentDueDate: '2024-04-15' }),
    row(2, 'Charge', -1, { paymentDueDate: '2024-05-01', logDate: '2024-03-01' }),
    row(3, 'Charge', -1, { paymentDueDate: '2024-05-01', logDate: '2024-03-02' }),
  ];
  // Rows 2 and 3 tie on the due date, so the later log date puts 3 first.
  expect(sortLogs(rows).map(({ paymentLogId }) => paymentLogId)).toEqual([3, 2, 1]);
});

/**
 * Holds just the slices these tests need, hence the cast. The unit is the string '7' while rows
 * carry the number 7, so the selector has to match them across types. `failedPayments` is keyed by
 * the id of the charge being paid.
 */
const stateWith = (entries: Charge[], extra: PaymentLogRow[], failedPayments: Record<string, PaymentBody[]> = {}, unitId: unknown = '7') =>
  ({
    scoutLogs: { payment: { entries, extra, failedPayments } },
    user: { id: '1', selectedProfile: '42', unitId },
  }) as unknown as RootState;

describe('the account with a unit', () => {
  const { entries, extra } = transformPaymentResponse('payment', {
    paymentLogs: [
      row(1, 'Charge', -30),
      row(2, 'Charge', -20),
      row(3, 'Payment', 30, { applyPaymentLogId: 1 }),
      row(4, 'Credit', 5),
      row(5, 'Charge', -99, { unitId: 8 }),
    ],
  });

  // Unit 7 comes to -30 - 20 + 30 + 5 = -15, without the -99 of unit 8. Both of its charges are
  // counted, although the first is settled. Without a unit there is nothing to add up.
  test.each([
    ['7', -15, 2],
    [null, 0, 0],
  ])('for unit %s, has the balance %s', (unitId, balance, charges) => {
    const view = getUnitPayments(stateWith(entries, extra, {}, unitId));
    expect([view.balance, view.outstandingCharges.length]).toEqual([balance, charges]);
  });

  test('counts a payment known only to the device for its charge, not for the balance, and not twice once the service knows it', () => {
    const kept = { payoutBatchId: 'PAY-1', applyPaymentLogId: 2, amount: 20, paymentType: 'Payment' };
    const view = getUnitPayments(stateWith(entries, extra, { 2: [kept] }));
    // -20 + 20 = 0 for the charge, while the balance below stays at -15 because the service hasn't
    // confirmed the money.
    expect(view.outstandingCharges.find(({ paymentLogId }) => paymentLogId === 2)).toMatchObject({ total: 0, payments: [kept] });
    expect(view.balance).toBe(-15);

    // The payment id appears only in the notes, which is enough to recognise the kept payment. The
    // service's 5 then replaces the kept 20: -20 + 5 = -15, whereas counting both would give 5.
    const partly = row(6, 'Payment', 5, { applyPaymentLogId: 2, notes: 'Paypal Payment ID: PAY-1' });
    const known = transformPaymentResponse('payment', { paymentLogs: [row(2, 'Charge', -20), partly] });
    expect(getUnitPayments(stateWith(known.entries, known.extra, { 2: [kept] })).outstandingCharges[0]?.total).toBe(-15);
  });
});

describe('a payment that the provider has taken', () => {
  const charge: Charge = { ...row(123, 'Charge', -30), category: '', paymentDueDate: '', payments: [], total: -30 };
  // Runs the saga to its end and returns the action types and callbacks in the order they
  // happened, along with the payments handed over for local keeping. No reducer is attached, so
  // the state stays the same throughout.
  const pay = async (paypalId: string) => {
    const happened: string[] = [];
    const kept: PaymentBody[] = [];
    const report = (name: string) => () => happened.push(name);
    await runSaga(
      {
        // Named so that it can pass itself to a thunk, which puts the actions a thunk dispatches
        // into the same record.
        dispatch: function send(action: AppAction & { payload: PaymentBody }): unknown {
          if (typeof action === 'function') return (action as AppThunk<unknown>)(send as never, () => stateWith([], []), undefined);
          happened.push(action.type);
          if (action.type === 'SAVE_LOCAL_PAYMENT') kept.push(action.payload);
          return action;
        },
        getState: () => stateWith([], []),
      } as never,
      handlePostPaymentLog,
      postPaymentLog({
        payAmount: 30,
        paypalCreateTime: 'now',
        paypalId,
        referencePaymentLog: charge,
        userId: '42',
        onSuccess: report('onSuccess'),
        onError: report('onError'),
      }),
    ).toPromise();
    return { happened, kept };
  };
  /** Returns the payments that the application restores from the device after a restart. */
  const restart = async (rows: PaymentLogRow[]) => {
    const restored: string[] = [];
    const dispatch = ({ payload }: { payload: PaymentBody }) => restored.push(payload.payoutBatchId);
    await settleKeptPayments(rows)(dispatch as never, () => stateWith([], []), undefined);
    return restored;
  };
  // Clears queued answers as well as the call count, so that the expected three calls belong to
  // one test.
  beforeEach(() => postMock.mockReset());

  test('is recorded at the third attempt', async () => {
    postMock.mockRejectedValueOnce({}).mockRejectedValueOnce({}).mockResolvedValueOnce({ paymentLogId: 9 });
    expect((await pay('PAY-2')).happened).toEqual(['CAPTURE_PAYMENT', 'POST_PAYMENT_LOG_SUCCESS', 'onSuccess']);
    expect(postMock).toHaveBeenCalledTimes(3);
    // The user id arrives as the string '42' and is sent as a number. The unit comes from the
    // charge being paid.
    expect(postMock.mock.lastCall).toEqual([
      42,
      expect.objectContaining({
        payoutBatchId: 'PAY-2',
        amount: 30,
        paymentType: 'Payment',
        applyPaymentLogId: 123,
        category: 'Paypal Payment',
        unitId: 7,
      }),
    ]);
    expect(postMock.mock.lastCall?.[1]).not.toHaveProperty('paymentDueDate');
    // With no rows passed, settling can't delete anything itself, so an empty result means the
    // copy was already removed once the service took the payment.
    expect(await restart([])).toEqual([]);
  });

  test('is kept if every attempt fails, even after a restart, until the service lists it', async () => {
    postMock.mockRejectedValue({});
    const { happened, kept } = await pay('PAY-3');
    // The payment is handed over for keeping before the failure is reported, so it is already
    // there when `onError` runs.
    expect(happened).toEqual(['CAPTURE_PAYMENT', 'SAVE_LOCAL_PAYMENT', 'POST_PAYMENT_LOG_FAILED', 'onError']);
    expect(kept[0]?.notes).toContain('Please contact your Unit Treasurer.');
    expect(postMock).toHaveBeenCalledTimes(3);
    expect(await restart([])).toEqual(['PAY-3']);
    // The listed row makes settling delete the copy. The next restart passes no rows and still
    // restores nothing, which shows that the copy is gone and wasn't merely skipped.
    expect(await restart([row(5, 'Payment', 30, { payoutBatchId: 'PAY-3' })])).toEqual([]);
    expect(await restart([])).toEqual([]);
  });
});
