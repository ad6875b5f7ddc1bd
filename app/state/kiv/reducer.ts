/*
 * Keeps the storefront's state: fundraisers and their products, the cart, the card reader and the
 * paid sales that still need attention. Changes to the order or the reader go through changeOrder
 * and changeReader, so the other fields of that part survive. The cart belongs to the chosen
 * fundraiser, so choosing one empties it. Paid sales live apart from the cart and outlast it.
 */
import { digestReducerObject } from '../reducer-tables';
import { DEFAULT_PROCESSING_FEE } from './fees';
import type { CardReaderSettings, KivState, OrderDetails, OrderItems } from './types';

/**
 * emptyCart puts this same object back each time, so two emptied carts are equal by reference.
 */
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
  paidSales: [],
};

/**
 * Merges one level deep: given items replace the whole cart instead of being added to it, which is
 * why the quantity handler spreads the old items first.
 */
const changeOrder = (state: KivState, fields: Partial<OrderDetails>): KivState => ({
  ...state,
  orderDetails: { ...state.orderDetails, ...fields },
});

const changeReader = (state: KivState, fields: Partial<CardReaderSettings>): KivState => ({
  ...state,
  squareSettings: { ...state.squareSettings, ...fields },
});

/**
 * Only the products go. The buyer's receipt details and the processing fee stay.
 */
const emptyCart = (state: KivState): KivState => changeOrder(state, { items: NO_ITEMS });

export const kivReducer = digestReducerObject<KivState>(
  {
    'kiv/FETCH_SCOUT_FUNDRAISERS_SUCCESS': (state, { payload }) => ({ ...state, fundraisers: payload.fundraisers }),
    'kiv/SELECT_FUNDRAISER': (state, { payload }) => emptyCart({ ...state, fundraiser: payload.fundraiser }),
    'kiv/FETCH_FUNDRAISER_PRODUCTS_SUCCESS': (state, { payload }) =>
      changeOrder(
        { ...state, products: { ...state.products, [payload.fundraiserId]: payload.products } },
        { processingFee: payload.fundraiser.processingFee ?? DEFAULT_PROCESSING_FEE },
      ),

    'kiv/UPDATE_PRODUCT_QUANTITY': (state, { payload }) => {
      // The quantity is the new total, not a step: with 2 in the cart, 3 gives 3, not 5. Zero or
      // less removes the product.
      const { product, quantity } = payload;
      const { items } = state.orderDetails;
      if (quantity > 0) return changeOrder(state, { items: { ...items, [product.id]: { quantity, product } } });
      // Removing a product that isn't in the cart returns the same state object, so a comparison
      // by reference sees no change.
      const { [product.id]: removed, ...others } = items;
      return removed ? changeOrder(state, { items: others }) : state;
    },
    'kiv/UPDATE_ORDER_DETAILS': (state, { payload }) => changeOrder(state, payload),
    'kiv/SET_ROUNDUP': (state, { payload }) => changeOrder(state, payload),
    'kiv/RESET_ORDER': emptyCart,
    // The paid products leave the cart. A cart that has been filled for another scout in the meantime stays.
    'square/CHECKOUT_SUCCESS': (state, { payload }) => (state.orderDetails.items === payload.items ? emptyCart(state) : state),
    'kiv/PAID_SALE_CHANGED': (state, { payload }) => ({
      ...state,
      paidSales: state.paidSales.some(({ id }) => id === payload.id)
        ? state.paidSales.map((paidSale) => (paidSale.id === payload.id ? payload : paidSale))
        : [...state.paidSales, payload],
    }),
    'kiv/PAID_SALE_TOLD': (state, { payload }) => ({
      ...state,
      paidSales: state.paidSales.filter(({ id }) => id !== payload.id),
    }),

    'kiv/LOAD_USER_DATA_SUCCESS': (state, { payload }) => ({
      ...state,
      ...payload,
    }),

    'kiv/UPDATE_SQUARE_SETTINGS': (state, { payload }) => changeReader(state, payload),
    'square/AUTHORIZE_SUCCESS': (state, { payload }) =>
      changeReader(state, { authorizedLocation: payload.authorizedLocation, authCode: payload.mobileAuthCode, isAuthorized: true }),
    'square/AUTHORIZE_FAILURE': (state) => changeReader(state, { isAuthorized: false }),
    'kiv/FETCH_SQUARE_LOCATIONS_SUCCESS': (state, { payload }) => changeReader(state, { locations: payload.locations }),
  },
  initialState,
);
