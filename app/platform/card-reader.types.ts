export interface ReaderLocation {
  id: string;
  name: string;
}

/** The seller, with the field names of the payment service. */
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

/** All methods reject with errors whose message is shown to the seller. */
export interface CardReader {
  /** Lets the reader take payments for this location, or for the payment service's first one. */
  authorize: (locationId?: string) => Promise<ReaderAuthorization>;
  deauthorize: () => Promise<void>;
  listLocations: () => Promise<ReaderLocation[]>;
  /** Takes a payment in dollars. If this rejects, the buyer hasn't been charged. */
  takePayment: (amount: number) => Promise<{ transactionId: string }>;
  /** Opens the payment service's own screen for pairing and testing readers. */
  openSettings: () => Promise<void>;
}
