export interface KivState {
  fundraisers: unknown[];
  fundraiser: unknown;
  products: Record<string, unknown>;
  orderDetails: Record<string, unknown>;
  loading: boolean;
  loadingSuccess: boolean;
  squareSettings: Record<string, unknown>;
}
