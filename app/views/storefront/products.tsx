/*
 * Lists the products on offer for the active fundraiser, and loads them when the screen opens or
 * the user refreshes. The load only dispatches an action. The products come back through the
 * store, while the action's two callbacks tell useLoading how it ended.
 */
import { ListRefresh } from 'app/components/frame/list-refresh';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { fetch_fundraiser_products } from 'app/state/kiv/actions';
import { getActiveFundraiser, getOfferedProducts } from 'app/state/kiv/selectors';
import type { Product } from 'app/state/kiv/types';
import { ConnectedProductCard } from './connected-product-card';
import { EmptyProductsList, NothingListed, UnreadList } from './empty-state';
import { KIVLayout } from './kiv-layout';
import { useOwnStorefront } from './use-own-storefront';
import { useLoading } from './use-loading';

/**
 * Defined outside the component, so the list receives the same function and style object on every
 * render.
 */
const renderProduct = (product: Product) => <ConnectedProductCard product={product} />;
const rowStyle = { marginHorizontal: 16, paddingVertical: 6 };

/** The products of the chosen fundraiser. The cart in the header opens the checkout. */
export const StoreFrontProducts = () => {
  useOwnStorefront();
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const fundraiserId = useAppSelector(getActiveFundraiser)?.id;
  const products = useAppSelector(getOfferedProducts);
  // The outcome adds onSuccess and onError to the action. One of them has to be called, or the
  // list keeps showing that it is refreshing. The first load and a refresh dispatch the same
  // action.
  const { refreshing, hasFailed, refresh } = useLoading((outcome) => {
    dispatch(fetch_fundraiser_products({ fundraiserId, ...outcome }));
  });
  // After a failed load the header offers a retry, and products that are already in the store stay
  // listed below it.
  return (
    <KIVLayout>
      <ListRefresh
        data={products}
        header={hasFailed ? <UnreadList onRetry={refresh} /> : undefined}
        id="products"
        itemStyle={rowStyle}
        listProps={{
          ItemSeparatorComponent: null,
          ListEmptyComponent: (
            <NothingListed hasFailed={hasFailed} refreshing={refreshing}>
              <EmptyProductsList message={translate('kiv.storeFront.emptyProducts')} />
            </NothingListed>
          ),
          keyboardShouldPersistTaps: 'handled',
        }}
        onRefresh={refresh}
        refreshing={refreshing}
        renderItem={renderProduct}
      />
    </KIVLayout>
  );
};
