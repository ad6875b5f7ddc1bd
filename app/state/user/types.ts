import type { SignInState } from '../authentication/types';

export interface UserProgram {
  code?: string;
  id?: string;
  name?: string;
}

/** The signed-in user and the viewing context. */
export interface UserState extends SignInState {
  personGuid?: string;
  memberId?: string | number;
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
