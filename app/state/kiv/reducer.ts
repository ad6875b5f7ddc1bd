import { digestReducerObject } from '../reducer-tables';
import * as actions from './actions';
import { DEFAULT_PROCESSING_FEE } from './fees';
import type { CardReaderSettings, KivState, OrderDetails, OrderItems } from './types';

type ActionOf<Creator extends (payload: never) => object> = ReturnType<Creator>;

const NO_ITEMS: OrderItems = {};

export const initialState: KivState = {
  fundraisers: [],
  fundraiser: null,
  products: {},
  orderDetails: {
    items: NO_ITEMS,
    roundUp: false,
    roundedTotal: 0,
    includesFees: false,
    processingFee: DEFAULT_PROCESSING_FEE,
    receiptInfo: { email: '', firstName: '', lastName: '', phone: '' },
  },
  loading: false,
  loadingSuccess: false,
  squareSettings: {
    authInfo: { AuthorizationCode: '', token: '', AuthorizationCodeExpires_at: '', councilNumber: '', YouthFullName: '' },
    canDeauthorize: false,
    locations: [],
    isAuthorized: false,
  },
};

const changeOrder = (state: KivState, fields: Partial<OrderDetails>): KivState => ({
  ...state,
  orderDetails: { ...state.orderDetails, ...fields },
});

const changeReader = (state: KivState, fields: Partial<CardReaderSettings>): KivState => ({
  ...state,
  squareSettings: { ...state.squareSettings, ...fields },
});

const emptyCart = (state: KivState): KivState => changeOrder(state, { items: NO_ITEMS });

export const kivReducer = digestReducerObject<KivState>(
  {
    [actions.fetch_scout_fundraisers_success.type]: (
      state,
      { payload }: ActionOf<typeof actions.fetch_scout_fundraisers_success>,
    ) => ({ ...state, fundraisers: payload.fundraisers }),
    [actions.select_fundraiser.type]: (state, { payload }: ActionOf<typeof actions.select_fundraiser>) =>
      emptyCart({ ...state, fundraiser: payload.fundraiser }),
    [actions.fetch_fundraiser_products_success.type]: (
      state,
      { payload }: ActionOf<typeof actions.fetch_fundraiser_products_success>,
    ) =>
      changeOrder(
        { ...state, products: { ...state.products, [payload.fundraiserId]: payload.products } },
        { processingFee: payload.fundraiser.processingFee ?? DEFAULT_PROCESSING_FEE },
      ),

    [actions.update_product_quantity.type]: (state, { payload }: ActionOf<typeof actions.update_product_quantity>) => {
      const { product, quantity } = payload;
      const { items } = state.orderDetails;
      if (quantity > 0) return changeOrder(state, { items: { ...items, [product.id]: { quantity, product } } });
      const { [product.id]: removed, ...others } = items;
      return removed ? changeOrder(state, { items: others }) : state;
    },
    [actions.update_order_details.type]: (state, { payload }: ActionOf<typeof actions.update_order_details>) => changeOrder(state, payload),
    [actions.set_roundup.type]: (state, { payload }: ActionOf<typeof actions.set_roundup>) => changeOrder(state, payload),
    [actions.reset_order.type]: emptyCart,
    [actions.register_sale_success.type]: emptyCart,

    [actions.kiv_load_user_data_success.type]: (state, { payload }: ActionOf<typeof actions.kiv_load_user_data_success>) => ({
      ...state,
      ...payload,
    }),

    [actions.update_square_settings.type]: (state, { payload }: ActionOf<typeof actions.update_square_settings>) =>
      changeReader(state, payload),
    [actions.authorize_success.type]: (state, { payload }: ActionOf<typeof actions.authorize_success>) =>
      changeReader(state, { authorizedLocation: payload.authorizedLocation, authCode: payload.mobileAuthCode, isAuthorized: true }),
    [actions.authorize_failure.type]: (state) => changeReader(state, { isAuthorized: false }),
    [actions.fetch_square_locations_success.type]: (
      state,
      { payload }: ActionOf<typeof actions.fetch_square_locations_success>,
    ) => changeReader(state, { locations: payload.locations }),
  },
  initialState,
);
