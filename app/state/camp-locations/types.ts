export interface Camp {
  id: number;
  campName: string;
  orgType?: string;
  addressLine1?: string;
  city?: string;
  state?: string;
  latitude?: number;
  longitude?: number;
  distance?: number;
  email?: string;
  phone?: string;
  zip: { code?: string | null; ext?: string | null };
}

/** The result of the last search for camps. */
export interface CampLocationsState {
  loading?: boolean;
  error?: unknown;
  entries?: Camp[];
}
