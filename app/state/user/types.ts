import type { SignInState } from '../authentication/types';
import type { UserRole } from './role-types';

/** A programme of the viewed person. `id` is unchanged from the service. */
export interface UserProgram {
  code?: string;
  id?: string | number;
  name?: string;
}

/** The person, programme and unit that the screens show. */
export interface ViewingContext {
  selectedProfile: string | null;
  program?: UserProgram;
  programHardCoded?: boolean;
  unit?: string;
  unitId?: string | number;
  unitOrganizationGuid?: string | null;
  unitSubscription?: boolean;
  viewYouthAsLeader?: boolean;
}

/** The signed-in user and the viewing context. A stored user record replaces it all, so most fields may be absent. */
export interface UserState extends SignInState, ViewingContext {
  personGuid?: string;
  memberId?: string | number;
  isAdult?: boolean;
  isYouth?: boolean;
  logging: boolean;
  error: unknown;
  isAuthenticated: boolean;
  masquerade: unknown;
  masqueradeError: unknown;
  loadingData?: boolean;
  loadComplete?: boolean;
  scouts?: string[];
  isParent?: boolean;
  myScoutsRequested?: boolean;
  loadingScouts?: boolean;
  errorScouts?: unknown;
  fetchingRoles?: boolean;
  roleTypesError?: unknown;
  roles?: UserRole[];
  loadingPassbook?: boolean;
  passbookError?: unknown;
  /** True if a user has signed out since the start. */
  firstTime?: boolean;
  logout?: boolean;
}
