/*
 * Loads and lists the signed-in adult's payments across units, with the balance on top. The
 * request runs on mount and on pull to refresh. Its answer is first matched with the payments kept
 * on the device, then sorted and stored in local state, not in the store. The rows shown are
 * derived from that state plus the kept payments, so they follow changes in either.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvLayout } from 'kit';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { ListRefresh } from 'app/components/frame/list-refresh';
import { useHeaderColors } from 'app/components/frame/use-header-colors';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { fetch_payment_logs } from 'app/state/payments/actions';
import { settleKeptPayments } from 'app/state/payments/kept-payments';
import { getKeptPayments, withKeptPayments } from 'app/state/payments/selectors';
import { sortLogs } from 'app/state/payments/transforms';
import { PaymentTypes } from 'app/state/payments/types';
import type { PaymentLogRow } from 'app/state/payments/types';
import { Balance } from './balance';
import { PaymentLog } from './payment-log';

/**
 * Of the extra rows in the answer, only these types get a card of their own.
 */
const OWN_CARDS: readonly string[] = [PaymentTypes.DEBIT, PaymentTypes.CREDIT];
/**
 * Kept outside the component, like renderRow, so that the list gets the same references on each
 * render.
 */
const LIST_PROPS = { keyExtractor: (row: PaymentLogRow) => String(row.paymentLogId) };
const renderRow = (entry: PaymentLogRow) => <PaymentLog entry={entry} isParent />;

/** The signed-in adult's own account with all units. */
export const MyPaymentLogs = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { openModal } = useNavigate();
  const headerColors = useHeaderColors();
  // Stays undefined until the first success, which lets the empty list tell "not loaded" from "no
  // payments".
  const [logs, setLogs] = useState<{ rows: PaymentLogRow[]; balance?: number }>();
  // Starts as true because the effect below sends a request right after mounting.
  const [refreshing, setRefreshing] = useState(true);
  const kept = useAppSelector(getKeptPayments);
  // The kept payments are merged in here instead of being stored with the logs, so a newly kept
  // one shows up without another request.
  const rows = useMemo(() => logs?.rows.map((row) => withKeptPayments(row, kept)), [kept, logs]);

  const request = useCallback(() => {
    dispatch(
      fetch_payment_logs({
        isParent: true,
        onSuccess: ({ entries, extra, balanceDetails }) => {
          // Apply the payments known to this device first, so that a paid charge never looks open for a moment.
          void dispatch(settleKeptPayments(extra)).then(() => {
            // The refresh indicator stays until the kept payments are settled, since the rows
            // appear only now.
            setRefreshing(false);
            setLogs({
              rows: sortLogs([...entries, ...extra.filter(({ paymentType }) => OWN_CARDS.includes(paymentType))]),
              balance: balanceDetails.balance,
            });
          });
        },
        // Earlier rows stay on screen after a failed refresh, because logs isn't touched.
        onError: () => {
          setRefreshing(false);
          openModal('StateDialog', {
            variant: 'error',
            message: translate('logs.error.fetchPaymentLogsFailed'),
            actionLabel: capitalizeFirstLetter(translate('global.close')),
          });
        },
      }),
    );
  }, [dispatch, openModal, translate]);

  // Runs again when request changes, for example when translate is replaced.
  useEffect(request, [request]);

  return (
    <TvLayout
      leftComponent={<GoBackBtn style={styles.back} />}
      rightComponent={<View style={styles.back} />}
      scrollable={false}
      theme={headerColors}
      title={translate('profile.paymentLogs')}
    >
      <ListRefresh
        data={rows}
        header={<Balance balance={logs?.balance} />}
        id="my-payments"
        itemStyle={styles.item}
        listProps={LIST_PROPS}
        noItemsLabel={logs ? undefined : translate(refreshing ? 'global.loading' : 'logs.error.fetchPaymentLogsFailed')}
        onRefresh={() => {
          // Set here and not in request, because on mount the state already starts as true.
          setRefreshing(true);
          request();
        }}
        refreshing={refreshing}
        renderItem={renderRow}
        type="gray"
      />
    </TvLayout>
  );
};

const styles = StyleSheet.create({
  back: { width: 56, alignItems: 'center', justifyContent: 'center' },
  item: { padding: 0, paddingTop: 8 },
});
