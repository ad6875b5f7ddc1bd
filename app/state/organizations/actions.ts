/*
 * Maps each action type of the organisations state to the fields that it carries. The families of
 * read actions are put together from type prefixes, the fields that name the organisation and the
 * fields of the result, while the three profile-fetching actions of the saga are written out.
 */
import type { ErrorFields, NoFields, ReadActions } from '../read-actions';
import type { OrganizationProfile, RosterMember, SubUnit, UnitLeader, UnitParent } from './types';

/**
 * Leaders and parents have to use `guid`, since their reducer looks at no other field. The
 * handlers for single entries also accept `organizationGuid`.
 */
interface OfOrganization {
  guid: string | null | undefined;
}

interface OfUnit {
  organizationGuid: string | null | undefined;
}

/** These reads report a failure as `…_ERROR`. */
type UnitRead<Type extends string, Result> = ReadActions<Type, OfUnit, Result> & Record<`${Type}_ERROR`, OfUnit & ErrorFields>;

export interface OrganizationActions
  extends
    ReadActions<'LOAD_ORGANIZATION_PROFILE' | 'GET_ORGANIZATION_PROFILE', OfOrganization, { profile: OrganizationProfile }>,
    ReadActions<'PUT_ORGANIZATION_PROFILE', OfUnit, NoFields>,
    ReadActions<'LOAD_UNIT_LEADERS' | 'GET_UNIT_LEADERS', OfOrganization, { members: UnitLeader[]; updateExpirationDate?: boolean }>,
    ReadActions<'LOAD_UNIT_PARENTS' | 'GET_UNIT_PARENTS', OfOrganization, { parents: UnitParent[]; updateExpirationDate?: boolean }>,
    UnitRead<'LOAD_UNIT_YOUTH_ROSTER' | 'GET_UNIT_YOUTH_ROSTER', { roster: RosterMember[] }>,
    UnitRead<'LOAD_SUB_UNITS' | 'GET_SUB_UNITS', { subUnits: SubUnit[] }> {
  'organizations/FETCH_ORGANIZATION_PROFILES': NoFields;
  'organizations/FETCH_ORGANIZATION_PROFILES_SUCCESS': NoFields;
  'organizations/FETCH_ORGANIZATION_PROFILES_FAILURE': { payload: { error: unknown; errorType: string; message?: string } };
}
