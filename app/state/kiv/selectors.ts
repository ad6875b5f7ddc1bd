import { createSelector } from 'app/utils/create-selector';
import { getOwnId } from 'app/utils/own-session';
import type { RootState } from '../types';
import { calculateFee, roundUpAmount } from './fees';
import type { CardReaderSettings, Fundraiser, OrderDetails, OrderItem, OrderItems, OrderView, PaidSale, Product, SaleLine } from './types';

const NO_ITEMS: OrderItems = {};
const NO_PRODUCTS: readonly Product[] = [];

export const getActiveOrder = ({ kiv }: RootState): OrderItems => kiv.orderDetails.items ?? NO_ITEMS;

export const getActiveFundraiser = ({ kiv }: RootState): Fundraiser | null => kiv.fundraiser;

const countUnits = (items: OrderItems): number => Object.values(items).reduce((sum, { quantity }) => sum + quantity, 0);

export const getNumItems = (state: RootState): number => countUnits(getActiveOrder(state));

/** An amount that the service left out or sent in a wrong format counts as 0. */
const times = (quantity: number, amount?: number): number => quantity * Number(amount) || 0;

const toLine = ({ quantity, product }: OrderItem): SaleLine => ({
  productId: product.id,
  quantity,
  name: product.name,
  price: product.youthSellingPrice ?? 0,
  total: times(quantity, product.youthSellingPrice),
  feeAmount: roundUpAmount(times(quantity, product.trvNationalCommission)),
});

const EMPTY_ORDER: OrderView = {
  roundUp: false,
  roundedTotal: 0,
  feesAmount: 0,
  subtotal: 0,
  itemsCount: 0,
  products: [],
  includesFees: true,
  orderTotal: 0,
};

const sum = (lines: readonly SaleLine[], field: 'total' | 'feeAmount'): number => lines.reduce((total, line) => total + line[field], 0);

const toOrderView = ({ items = NO_ITEMS, roundUp, roundedTotal }: OrderDetails): OrderView => {
  const products = Object.values(items).map(toLine);
  if (products.length === 0) return EMPTY_ORDER;
  const subtotal = sum(products, 'total');
  const productFees = sum(products, 'feeAmount');
  const fee = calculateFee(roundUpAmount(subtotal + productFees));
  const orderTotal = roundUpAmount(subtotal + fee + productFees);
  return {
    roundUp: Boolean(roundUp),
    roundedTotal: roundedTotal || orderTotal,
    feesAmount: fee + productFees,
    subtotal,
    itemsCount: countUnits(items),
    products,
    includesFees: true,
    orderTotal,
  };
};

export const getOrderDetails = createSelector([({ kiv }: RootState) => kiv.orderDetails], toOrderView);

/** What the buyer pays. */
export const getSaleTotal = ({ roundUp, roundedTotal, orderTotal }: OrderView): number => (roundUp ? roundedTotal : orderTotal);

/** Goods that are shipped to the buyer can't be handed over at the door. */
export const getOfferedProducts = createSelector(
  [({ kiv }: RootState) => kiv.products[kiv.fundraiser?.id ?? ''] ?? NO_PRODUCTS],
  (products) => products.filter((product) => product.is_drop_shippable !== true),
);

/** Identifies for whom the cart is filled: the user shown, the viewed scout and the viewed unit. */
export const getKivOwner = ({ user }: RootState): string => [user.id, user.selectedProfile, user.unitId].map(String).join('-');

/** Whether the user shown has filled the storefront themselves, maybe for another scout. */
export const isSameSeller = ({ kiv, user }: RootState): boolean => kiv.owner?.startsWith(`${String(user.id)}-`) ?? false;

/** The person who took the money, even while they act as another member. Empty if nobody is signed in. */
export const getSellerId = ({ user }: RootState): string => (user.id ? getOwnId(user) : '');

export const getPaidSales = createSelector([({ kiv }: RootState) => kiv.paidSales, getSellerId], (paidSales, seller): PaidSale[] =>
  paidSales.filter(({ sellerId }) => sellerId === seller),
);

export const isStillAuthorized = ({ isAuthorized, authInfo }: CardReaderSettings): boolean =>
  isAuthorized && Boolean(authInfo.token) && !(Date.parse(authInfo.AuthorizationCodeExpires_at) <= Date.now());
