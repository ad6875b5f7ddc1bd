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
  /** What the product costs at the door. */
  price?: number;
  sku?: string;
  thumbnail?: string;
  /** What the totals count with. */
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

/** Whether the buyer gives the cents up to the next dollar. */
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

/** The seller as the payment service knows it; `token` lets a sale be registered. */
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
  /** User, viewed scout and unit for whom all this was filled. */
  owner?: string;
  fundraisers: readonly Fundraiser[];
  fundraiser: Fundraiser | null;
  products: Readonly<Record<string, readonly Product[]>>;
  orderDetails: OrderDetails;
  loading: boolean;
  loadingSuccess: boolean;
  squareSettings: CardReaderSettings;
  /** Of everybody who sold in this run; each sees his own. */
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

/** The order with its fees, as cart, payment and sale see it. */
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

/** What the card reader tells of a payment. */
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

/** A paid order on its way to the donations service. It is an order of its own, whatever lies in the cart. */
export interface PaidSale {
  id: string;
  sellerId: string;
  sale: SaleRequest;
  /** What the service refused for good stays; its seller may put it aside. */
  status: 'waiting' | 'sending' | 'registered' | 'refused' | 'aside';
}
