/*
 * Lists the scout's fundraisers and prepares the order for the one chosen. Loading first opens the
 * scout's own storefront and then dispatches the authorization, the fetch and the registration of
 * waiting sales. Data comes back through the store, while `useLoading` tracks the progress and
 * failure of the list. Until the stored owner matches the current one, the list is treated as
 * empty, so that one scout never sees another's fundraisers.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvH3 } from 'kit';
import { ListRefresh } from 'app/components/frame/list-refresh';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { authorize, fetch_scout_fundraisers, register_waiting_sales, reset_order, select_fundraiser } from 'app/state/kiv/actions';
import { getActiveFundraiser, getKivOwner } from 'app/state/kiv/selectors';
import { openOwnStorefront } from 'app/state/kiv/thunks';
import type { Fundraiser } from 'app/state/kiv/types';
import { EMPTY_FUNDRAISERS, EmptyState, NothingListed, UnreadList } from './empty-state';
import { FundraiserCard } from './fundraiser-card';
import { KIVLayout } from './kiv-layout';
import { PaidSales, SalesPutAside } from './paid-sales';
import { useLoading } from './use-loading';
import { useModal } from './use-modal';

/** The scout's fundraisers. Choosing one opens its products. */
export const OnSiteSell = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const { showError } = useModal();
  const isOwn = useAppSelector((state) => state.kiv.owner === getKivOwner(state));
  const fundraisers = useAppSelector(({ kiv }) => kiv.fundraisers);
  const activeFundraiser = useAppSelector(getActiveFundraiser);

  // Only the fetch receives `outcome`, so the list's state doesn't depend on the callbacks of the
  // other actions. A failed authorization is reported in a modal instead.
  const { refreshing, hasFailed, refresh } = useLoading((outcome, force) => {
    // Has to come first, because the actions after it work on the storefront that is open. The
    // result isn't needed here, since a load is already under way.
    dispatch(openOwnStorefront());
    dispatch(authorize({ force, onError: showError }));
    dispatch(fetch_scout_fundraisers(outcome));
    dispatch(register_waiting_sales());
  });
  // Refresh when the user comes back after opening another scout.
  useFocusEffect(
    useCallback(() => {
      // Runs on each focus, but loads again only if the thunk returns a truthy value. Otherwise,
      // coming back from the products would fetch the list each time.
      if (dispatch(openOwnStorefront())) refresh();
    }, [dispatch, refresh]),
  );

  const goToProducts = useCallback(
    (fundraiser: Fundraiser) => {
      // The cart belongs to one fundraiser. With fundraiser 7 active, choosing 7 again keeps the
      // cart and choosing 9 empties it. Without an active one the IDs differ too, so the order is
      // also reset.
      if (fundraiser.id !== activeFundraiser?.id) dispatch(reset_order());
      dispatch(select_fundraiser({ fundraiser }));
      navigate('StoreFrontProducts', { fundraiser });
    },
    [activeFundraiser, dispatch, navigate],
  );
  // Changes only along with `goToProducts`, which in turn changes with the active fundraiser. The
  // memoized cards therefore stay as they are during other renders, such as those for
  // `refreshing`.
  const renderFundraiser = useCallback(
    (fundraiser: Fundraiser) => <FundraiserCard fundraiser={fundraiser} goToProducts={goToProducts} />,
    [goToProducts],
  );

  // Hides fundraisers stored for another owner. The heading and the placeholder depend on this
  // list too, not on the stored one.
  const shown = isOwn ? fundraisers : [];
  return (
    <KIVLayout>
      <ListRefresh
        data={shown}
        footer={
          <View style={styles.margin}>
            <SalesPutAside />
          </View>
        }
        header={
          <>
            <View style={styles.margin}>
              <PaidSales />
            </View>
            {hasFailed ? <UnreadList onRetry={refresh} /> : null}
            {shown.length > 0 ? <TvH3 style={styles.heading}>{translate('kiv.storeFront.listHeader')}</TvH3> : null}
          </>
        }
        id="fundraisers"
        itemStyle={styles.row}
        listProps={{
          ItemSeparatorComponent: null,
          ListEmptyComponent: (
            <NothingListed hasFailed={hasFailed} refreshing={refreshing}>
              <EmptyState message={translate('kiv.storeFront.emptyFundraisers')} picture={EMPTY_FUNDRAISERS} />
            </NothingListed>
          ),
        }}
        onRefresh={refresh}
        refreshing={refreshing}
        renderItem={renderFundraiser}
      />
    </KIVLayout>
  );
};

const styles = StyleSheet.create({
  heading: { margin: 16, marginBottom: 4 },
  row: { marginHorizontal: 16, paddingVertical: 0 },
  margin: { marginHorizontal: 16, marginVertical: 4 },
});
