/** A person's role at one organisation, as the service lists it. */
export interface RoleEntry {
  organizationGuid?: string;
  organizationName?: string;
  organizationNumber?: string;
  role?: string;
  roleTypes?: { roleType?: string }[];
  programTypeId?: string | number;
  programType?: string;
  isMarklogRole?: boolean;
  mkRoleId?: string | number;
  acceptGender?: string;
  denDetails?: Record<string, unknown>;
  [key: string]: unknown;
}

/** All roles of a person at one organisation, reduced to the highest. */
export interface MergedRole extends RoleEntry {
  unitGender?: string;
  denDetailsArr?: Record<string, unknown>[];
  isOrrinAdvChair?: boolean;
}

export interface UserRole extends RoleEntry {
  unitGender?: string;
  denDetailsArr?: Record<string, unknown>[];
  unitTypeId?: number;
  isUnitTrio: boolean;
  isCouncil: boolean;
  isCouncilAdmin: boolean;
  hasCouncilEditRights: boolean;
  isMeritBadgeCounselor: boolean;
  isYouthMember: boolean;
  isParentGuardian: boolean;
  isMarklogRole: boolean;
  canApproveAdvancements: boolean;
  canEditSubUnits: boolean;
  personGuid?: string;
}
