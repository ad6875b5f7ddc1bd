import { createContext, useContext } from 'react';
import type { UserRole } from 'app/state/user/role-types';

/** The signed-in leader's role at the unit that the screen shows. */
export type RoleOrganization = Partial<
  Pick<UserRole, 'organizationGuid' | 'unitTypeId' | 'programType' | 'organizationName' | 'unitGender'>
> & {
  sponsorOrgName?: string;
};

export const NO_ROLE: RoleOrganization = { organizationName: '', sponsorOrgName: '', unitGender: '' };

export const UnitContext = createContext<RoleOrganization>(NO_ROLE);
export const useUnit = (): RoleOrganization => useContext(UnitContext);
