export interface UserProgram {
  code?: string;
  id?: string;
  name?: string;
}

/** The signed-in user and the viewing context. */
export interface UserState {
  id?: string | null;
  username?: string | null;
  token?: string | null;
  sessionToken?: string | null;
  sessionRefreshDate?: string | Date | null;
  personGuid?: string;
  memberId?: string;
  isAdult?: boolean;
  isYouth?: boolean;
  logging: boolean;
  error: unknown;
  isAuthenticated: boolean;
  masquerade: unknown;
  masqueradeError: unknown;
  selectedProfile: string | null;
  program?: UserProgram;
  unitId?: string;
  unitOrganizationGuid?: string | null;
  loadingData?: boolean;
  loadComplete?: boolean;
  scouts?: string[];
  isParent?: boolean;
  fetchingRoles: boolean;
  roleTypesError: unknown;
  viewYouthAsLeader: boolean;
  roles: unknown[];
  [key: string]: unknown;
}
