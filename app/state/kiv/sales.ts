/*
 * Builds the request for a sale in two steps. toSale gathers buyer, products, amounts, scout and
 * council from the state, and withPayment adds the transaction once there is one. Neither changes
 * the state.
 */
import type { RootState } from '../types';
import { getSelectedProfile, getViewedOrganizationGuid } from '../user/selectors';
import { getOrderDetails, getSaleTotal } from './selectors';
import type { OrderView, ReceiptInfo, SaleRequest, Transaction } from './types';

/** The order in the format of the donations service, without the payment. */
export const toSale = (
  state: RootState,
  order: OrderView = getOrderDetails(state),
  { firstName, lastName, email, phone }: ReceiptInfo = state.kiv.orderDetails.receiptInfo,
): Omit<SaleRequest, 'paymentReference' | 'transaction'> => {
  const { fundraiser, squareSettings } = state.kiv;
  const { memberId, personGuid, userId } = getSelectedProfile(state);
  if (!fundraiser) throw new Error('No fundraiser is chosen');
  // If an order of 23.40 is rounded up to 24, totalSaleAmount is 24 while feeAmount stays the
  // same.
  return {
    customerFullName: `${firstName} ${lastName}`,
    customerFirstName: firstName,
    customerLastName: lastName,
    paymentsToken: squareSettings.authInfo.token,
    payFees: true,
    customerEmail: email,
    customerPhone: phone,
    fundraiserId: fundraiser.id,
    feeAmount: order.feesAmount,
    totalSaleAmount: getSaleTotal(order),
    saleOrigin: 'TvApp',
    products: order.products,
    youthMemberId: memberId,
    organizationGuid: getViewedOrganizationGuid(state),
    councilNumber: squareSettings.authInfo.councilNumber,
    scoutPersonGuid: personGuid,
    scoutUserId: String(Number(userId)),
  };
};

/**
 * The transaction id also ends the id of the paid sale: seller 15 and transaction T9 give '15-T9',
 * so repeated tries stay one sale.
 */
export const withPayment = (sale: Omit<SaleRequest, 'paymentReference' | 'transaction'>, transaction: Transaction): SaleRequest => ({
  ...sale,
  paymentReference: transaction.transactionId,
  transaction,
});
