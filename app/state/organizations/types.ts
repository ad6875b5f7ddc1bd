export interface OrganizationPeople {
  byOrganization: Record<string, unknown>;
  loading: boolean;
  error: unknown;
}

export interface OrganizationsState {
  council: Record<string, unknown>;
  unitLeaders: OrganizationPeople;
  unitParents: OrganizationPeople;
  [key: string]: unknown;
}
