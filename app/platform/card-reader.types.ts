export interface ReaderLocation {
  id: string;
  name: string;
}

/** The seller, as the payment service names its fields. */
export interface ReaderSeller {
  AuthorizationCode: string;
  token: string;
  AuthorizationCodeExpires_at: string;
  councilNumber: string;
  YouthFullName: string;
}

export interface ReaderAuthorization {
  location: ReaderLocation;
  mobileAuthCode: string;
  seller: ReaderSeller;
}

/** Failures are errors whose message the seller reads. */
export interface CardReader {
  /** Lets the reader take payments for this place; without one the service's first. */
  authorize: (locationId?: string) => Promise<ReaderAuthorization>;
  deauthorize: () => Promise<void>;
  listLocations: () => Promise<ReaderLocation[]>;
  /** Takes a payment in dollars; when this rejects, no money has moved. */
  takePayment: (amount: number) => Promise<{ transactionId: string }>;
  /** Pairs and tests readers in the payment service's own screen. */
  openSettings: () => Promise<void>;
}
