import type { ReaderLocation } from 'app/platform/card-reader.types';

/** A campaign of the unit for which the scout sells. */
export interface Fundraiser {
  id: string;
  title?: string;
  description?: string;
  campaignName?: string;
  /** In dollars. */
  goal?: number;
  pictureUrl?: string | null;
  processingFee?: number | null;
}

export interface Product {
  id: string;
  name?: string;
  /** The price of the product at the door. */
  price?: number;
  sku?: string;
  thumbnail?: string;
  /** The price that is used for the totals. */
  youthSellingPrice?: number;
  trvNationalCommission?: number;
  is_drop_shippable?: boolean;
}

export interface OrderItem {
  quantity: number;
  product: Product;
}

export type OrderItems = Readonly<Record<string, OrderItem>>;

export interface ReceiptInfo {
  email: string;
  firstName: string;
  lastName: string;
  phone: string;
}

/** Whether the buyer rounds the total up to the next dollar. */
export interface RoundUpChoice {
  total?: number;
  roundUp: boolean;
  roundedTotal: number;
  cents?: number;
}

export interface OrderDetails extends RoundUpChoice {
  items: OrderItems;
  includesFees: boolean;
  processingFee: number;
  receiptInfo: ReceiptInfo;
}

/** The seller's account at the payment service. `token` is needed to register a sale. */
export interface SellerInfo {
  AuthorizationCode: string;
  token: string;
  AuthorizationCodeExpires_at: string;
  councilNumber: string;
  YouthFullName: string;
}

export interface CardReaderSettings {
  authInfo: SellerInfo;
  canDeauthorize: boolean;
  locations: readonly ReaderLocation[];
  selectedLocation?: ReaderLocation;
  isAuthorized: boolean;
  authorizedLocation?: ReaderLocation;
  authCode?: string;
}

export interface KivState {
  /** The user, viewed scout and unit to whom this data belongs. */
  owner?: string;
  fundraisers: readonly Fundraiser[];
  fundraiser: Fundraiser | null;
  products: Readonly<Record<string, readonly Product[]>>;
  orderDetails: OrderDetails;
  loading: boolean;
  loadingSuccess: boolean;
  squareSettings: CardReaderSettings;
  /** The sales of everybody who sold in this run. Each seller only sees their own. */
  paidSales: readonly PaidSale[];
}

export interface SaleLine {
  productId: string;
  quantity: number;
  name?: string;
  price: number;
  total: number;
  feeAmount: number;
}

/** The order with its fees, for the cart, the payment and the sale. */
export interface OrderView {
  roundUp: boolean;
  roundedTotal: number;
  feesAmount: number;
  subtotal: number;
  itemsCount: number;
  products: readonly SaleLine[];
  includesFees: boolean;
  orderTotal: number;
}

/** The card reader's answer to a payment. */
export interface Transaction {
  transactionId: string;
  [field: string]: unknown;
}

export interface SaleRequest {
  customerFullName: string;
  customerFirstName: string;
  customerLastName: string;
  paymentsToken?: string;
  payFees: true;
  customerEmail: string;
  customerPhone: string;
  fundraiserId: string;
  feeAmount: number;
  totalSaleAmount: number;
  saleOrigin: 'TvApp';
  products: readonly SaleLine[];
  paymentReference: string;
  transaction: Transaction;
  youthMemberId: string | number;
  organizationGuid?: string;
  councilNumber: string;
  scoutPersonGuid: string;
  scoutUserId: string;
}

/** A paid order that still has to reach the donations service. It doesn't depend on the cart. */
export interface PaidSale {
  id: string;
  sellerId: string;
  sale: SaleRequest;
  /** A sale that the service refused for good stays, but its seller may put it aside. */
  status: 'waiting' | 'sending' | 'registered' | 'refused' | 'aside';
}
