import { API_TIMEOUT } from 'app/config/environments';
import { withTimeout } from 'app/services/http-transport';
import type { AppThunk } from '../types';
import { settleKeptPayments } from './kept-payments';
import { getPaymentLogs } from './sagas';
import { getKeptPayments, withKeptPayments } from './selectors';
import type { Charge } from './types';

/** A slow answer can still prevent a second payment, but a silent service must not keep anybody from paying. */
const PATIENCE = API_TIMEOUT / 3;

/**
 * Reads how much of a listed charge is still open, because somebody else may have paid since the list was read. The result
 * is never more than the list showed, and the same if the read fails.
 */
export const getOpenCharge =
  (listed: Charge): AppThunk<Promise<Charge>> =>
  async (dispatch, getState) => {
    try {
      const { entries } = await withTimeout(getPaymentLogs(String(listed.userId)), PATIENCE);
      // Deletes no kept payment that the service knows by now, because the list on the device may still lack it.
      await dispatch(settleKeptPayments([]));
      const charge = entries.find(({ paymentLogId }) => paymentLogId === listed.paymentLogId);
      if (!charge) return listed;
      const { total } = withKeptPayments(charge, getKeptPayments(getState()));
      return { ...listed, total: Math.max(listed.total, total) };
    } catch {
      return listed;
    }
  };
