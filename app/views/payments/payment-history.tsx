/*
 * Shows a scout's payments in two tabs: outstanding charges and the history, which can be searched
 * and filtered by date. The rows and the balance come from the store, while tab, filters and sheet
 * visibility are local. FilterBar and FilterSheet both write to the same filters object, and
 * applyFilters and getFilterTitle read it. Until the payment log is known, a notice with a retry
 * option replaces the whole list.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvText } from 'kit';
import { TvTabs } from 'kit/components/tv-tabs';
import { ListRefresh } from 'app/components/frame/list-refresh';
import { ErrorMessage } from 'app/components/library/error-message';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { getUnitPayments } from 'app/state/payments/selectors';
import type { PaymentLogRow } from 'app/state/payments/types';
import { isLogKnown } from 'app/state/scout-logs/selectors';
import { getScoutLogs, loadScoutLogs } from 'app/state/scout-logs/thunks';
import { UnreadLog } from '../logs/unread-log';
import { useScoutContext } from '../scout/scout-context';
import { ScoutProgramSpinner } from '../scout/scout-program-spinner';
import { Balance } from './balance';
import { FilterBar } from './filter-bar';
import { FilterSheet } from './filter-sheet';
import { applyFilters, getFilterTitle } from './history-filters';
import type { HistoryFilters } from './history-filters';
import { PaymentLog } from './payment-log';

/**
 * One shared object, so that resetting filters that are already clear doesn't cause a new render.
 */
const NO_FILTERS: HistoryFilters = {};
const keyExtractor = (row: PaymentLogRow): string => String(row.paymentLogId);
const LIST_PROPS = { keyExtractor };
const renderRow = (entry: PaymentLogRow) => <PaymentLog entry={entry} isParent={false} />;

/** The viewed scout's account with the viewed unit. */
export const PaymentHistory = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { scoutUserId } = useScoutContext();
  const { balance, outstandingCharges, historyLogs } = useAppSelector(getUnitPayments);
  // The payment entry may be missing from the state, hence the empty object and the default for
  // loading.
  const { loading = false, error } = useAppSelector(({ scoutLogs }) => scoutLogs.payment) ?? {};
  const isKnown = useAppSelector((state) => isLogKnown(state, 'payment'));
  const [tab, setTab] = useState('outstanding');
  const [filters, setFilters] = useState(NO_FILTERS);
  const [sheetVisible, setSheetVisible] = useState(false);
  // Stable on purpose, because FilterSheet rebuilds its swipe handling whenever onClose changes.
  const closeSheet = useCallback(() => setSheetVisible(false), []);

  // After a restart, the scout's record may still count as fresh, so nothing else would load the payments.
  useEffect(() => {
    // A failed load changes none of the dependencies, so it isn't repeated in a loop. The user can
    // retry from the notice below.
    if (!isKnown && scoutUserId) void dispatch(loadScoutLogs(scoutUserId, 'payment'));
  }, [dispatch, isKnown, scoutUserId]);

  // Builds on the current filters, so chosen dates survive typing. Text of spaces only becomes
  // undefined, which also keeps it out of the title.
  const search = useCallback((text: string) => setFilters((current) => ({ ...current, searchValue: text.trim() || undefined })), []);
  const isHistory = tab === 'history';
  // The filters affect the history only. Outstanding charges are shown in full.
  const rows = useMemo(
    () => (isHistory ? applyFilters(historyLogs, filters) : outstandingCharges),
    [filters, historyLogs, isHistory, outstandingCharges],
  );
  // Each ref is the value stored in tab, so renaming 'history' means changing isHistory too.
  const titles = useMemo(
    () => [
      { ref: 'outstanding', label: translate('global.outstanding') },
      { ref: 'history', label: translate('global.history') },
    ],
    [translate],
  );

  const refresh = () => void dispatch(getScoutLogs(scoutUserId, 'payment'));
  const errorMessage = error ? translate('logs.error.fetchPaymentLogsFailed') : '';
  // An empty list here would claim that there are no payments although none were read yet. This
  // return has to stay below all hooks, since their order must be the same on each render.
  if (!isKnown) {
    return (
      <View>
        <ErrorMessage inline message={errorMessage} />
        <UnreadLog hasFailed={Boolean(error) && !loading} onRetry={refresh} text="logs.payment.history.unread" />
      </View>
    );
  }
  return (
    <View style={styles.fill}>
      <ListRefresh
        data={rows}
        errorMessage={errorMessage}
        header={
          <View style={styles.header}>
            {loading ? <ScoutProgramSpinner /> : null}
            <Balance balance={balance} />
            <TvTabs
              onSelection={(_index, { ref }) => {
                // Changing tabs also clears the filters. The filter bar is removed on the
                // outstanding tab, so its search field and the filters both start empty on the way
                // back.
                setTab(ref);
                setFilters(NO_FILTERS);
              }}
              titles={titles}
              titleWidth={0}
            />
            {isHistory ? (
              <>
                <FilterBar onFilterPress={() => setSheetVisible(true)} onSearch={search} />
                <TvText style={styles.count}>{`${getFilterTitle(filters, translate)} (${rows.length})`}</TvText>
              </>
            ) : null}
          </View>
        }
        id="payments"
        itemStyle={styles.item}
        listProps={LIST_PROPS}
        noItemsLabel={translate(isHistory ? 'logs.payment.history.noPaidPayments' : 'logs.payment.history.noOutstandingPayments')}
        onRefresh={refresh}
        refreshing={loading}
        renderItem={renderRow}
        type="gray"
      />
      <FilterSheet filters={filters} onChange={setFilters} onClose={closeSheet} visible={sheetVisible} />
    </View>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { marginBottom: 8 },
  item: { padding: 0 },
  count: { paddingHorizontal: 16, paddingTop: 10 },
});
