/*
 * Turns the raw role entries of a person into the roles that the app shows, with their rights.
 * Entries are first merged per organisation, with youth and parent entries also kept on their own.
 * Then records without a known right and duplicates are dropped, and finally the rights are
 * computed and unusable roles filtered out. The order matters: rights depend on the highest role
 * and on the role types collected during the merge.
 */
import { isEnabled } from 'app/config/feature-flags';
import { isNilOrEmpty } from 'app/utils/records';
import { removeLeadingZeros } from 'app/utils/leading-zeros';
import { getUnitGender } from '../organizations/unit-gender';
import * as rights from './role-rights';
import { PROGRAM_TYPE_ID_BY_NAME, UNIT_TYPE_ID_BY_PROGRAM_TYPE_ID } from './role-tables';
import type { MergedRole, RoleEntry, UserRole } from './role-types';

/**
 * Adds one entry to the record of its organisation. Fields not named below come from the latest
 * entry, while name, program and gender keep the first value that isn't empty.
 */
const mergeRole = (before: MergedRole, entry: RoleEntry): MergedRole => {
  const isFamily = rights.isYouthRole(entry) || rights.hasParentGuardianRights(entry);
  // One such entry marks the whole organisation for good. Otherwise undefined is stored, not
  // false, because `??` would keep false and a later chair entry could no longer set the mark.
  const isMembershipChair = rights.hasAdvancementsCoordinatorRights(entry) && entry.isMarklogRole !== true;
  const denDetailsArr = before.denDetailsArr ?? [];
  return {
    ...before,
    ...entry,
    organizationName: before.organizationName || entry.organizationName,
    isOrrinAdvChair: before.isOrrinAdvChair ?? (isMembershipChair || undefined),
    // Parents and youth members have no rights as a leader of the organisation.
    role: isFamily ? before.role : rights.getHighestRole(before.role, entry.role, entry.roleTypes),
    roleTypes: isFamily ? (before.roleTypes ?? []) : [...(before.roleTypes ?? []), ...(entry.roleTypes ?? [])],
    programTypeId: before.programTypeId || entry.programTypeId,
    programType: before.programType || entry.programType,
    unitGender: before.unitGender || getUnitGender(entry.acceptGender),
    denDetailsArr: entry.denDetails && !isNilOrEmpty(entry.denDetails) ? [...denDetailsArr, entry.denDetails] : denDetailsArr,
  };
};

/** Returns the youth and parent entries, followed by one merged record per organisation. */
export const dedupeRoleTypes = (entries: readonly RoleEntry[]): MergedRole[] => {
  // Sorts a copy, so the caller's list keeps its order. Entries flagged `isMarklogRole` go last,
  // and since equal levels keep the first role, 'Mate' wins over a flagged 'Den Leader'.
  const sorted = [...entries].sort((one, other) => Number(one.isMarklogRole === true) - Number(other.isMarklogRole === true));
  const family = sorted
    .filter((entry) => rights.hasYouthMemberRights(entry) || rights.hasParentGuardianRights(entry))
    .map((entry) => ({ ...entry, unitGender: getUnitGender(entry.acceptGender) }));
  const organizations = new Map<string | undefined, MergedRole>();
  for (const entry of sorted) {
    // Null and undefined become the same key, so all entries without an organisation merge into
    // one record.
    const guid = entry.organizationGuid ?? undefined;
    organizations.set(guid, mergeRole(organizations.get(guid) ?? {}, entry));
  }
  return [...family, ...organizations.values()];
};

const RIGHTS = [
  rights.hasAdminRights,
  rights.hasAdvancementsCoordinatorRights,
  rights.hasCouncilRights,
  rights.hasMeritBadgeCounselRights,
  rights.hasYouthMemberRights,
  rights.hasParentGuardianRights,
] as const;

/** The roles that give rights: one per organisation, and another one for parents. */
export const getValidOrganizationRoles = (roles: readonly MergedRole[]): MergedRole[] => {
  // Also removes the merged record of an organisation where the person is only a parent, because
  // `mergeRole` gave it no role.
  const valid = roles.filter((role) => RIGHTS.some((hasRight) => hasRight(role)));
  const isChair = rights.hasAdvancementsCoordinatorRights;
  const seen = new Set<string>();
  // Chairs go last, so that any other role with the same key is kept instead.
  return [...valid.filter((role) => !isChair(role)), ...valid.filter(isChair)].filter((role) => {
    // A parent and a leader of organisation T get the keys 'T|true' and 'T|false', so both stay. A
    // youth entry shares 'T|false' with the merged record and, coming first, takes its place.
    const key = `${role.organizationGuid ?? ''}|${rights.hasParentGuardianRights(role)}`;
    if (seen.has(key)) return false;
    seen.add(key);
    return true;
  });
};

const withoutZeros = (text?: string): string | undefined => (text ? removeLeadingZeros(String(text)) : text);

/**
 * Takes `isOrrinAdvChair` out of the record, so it affects the rights but isn't part of the
 * result.
 */
const toUserRole = ({ isOrrinAdvChair, ...role }: MergedRole, personGuid?: string): UserRole => {
  const programTypeId = role.programTypeId || PROGRAM_TYPE_ID_BY_NAME[role.programType ?? ''];
  const isChair = rights.hasAdvancementsCoordinatorRights(role);
  // Replaces the flag from the service. The chair is not in `marklogRoles` and needs its own
  // check: without the mark from the merge it gets true, with it false. A trio name in the
  // collected `roleTypes` also gives false.
  const isMarklogRole = !rights.isAdminOrrin(role) && isOrrinAdvChair !== true && (rights.isMarklog(role) || isChair);
  const isCouncilAdmin = rights.isCouncilAdmin(role);
  return {
    ...role,
    organizationName: withoutZeros(role.organizationName),
    organizationNumber: withoutZeros(role.organizationNumber),
    programTypeId,
    unitTypeId: UNIT_TYPE_ID_BY_PROGRAM_TYPE_ID[Number(programTypeId)],
    isUnitTrio: rights.isUnitTrio(role),
    isCouncil: rights.hasCouncilRights(role),
    isCouncilAdmin,
    hasCouncilEditRights: isCouncilAdmin,
    isMeritBadgeCounselor: rights.hasMeritBadgeCounselRights(role),
    isYouthMember: rights.hasYouthMemberRights(role),
    isParentGuardian: rights.hasParentGuardianRights(role),
    isMarklogRole,
    canApproveAdvancements: isMarklogRole && (rights.canApprove(role) || isChair),
    canEditSubUnits: rights.hasSubUnitsRights(role),
    personGuid,
  };
};

/** Adds the rights of each role, and leaves out roles that no screen can show. */
export const formatAndFilterRoles = (roles: readonly MergedRole[], personGuid?: string): UserRole[] => {
  // Matters only for counsellors whose program has no unit type. Council and parent roles pass
  // without an organisation or a unit type, while youth members need just the organisation.
  const showCounseledYouth = isEnabled('unitLeader.showCounseledYouth');
  return roles
    .map((role) => toUserRole(role, personGuid))
    .filter(
      ({ isCouncil, isMeritBadgeCounselor, isParentGuardian, isYouthMember, organizationGuid, unitTypeId }) =>
        (isCouncil || isParentGuardian || Boolean(organizationGuid)) &&
        (isCouncil || isParentGuardian || isYouthMember || Boolean(unitTypeId) || (showCounseledYouth && isMeritBadgeCounselor)),
    );
};

/**
 * Any `mkRoleId` other than null or undefined excludes the entry, even 0. This happens before the
 * merge, so such copies can't influence the highest role.
 */
export const transformRoles = (entries: readonly RoleEntry[], personGuid?: string): UserRole[] =>
  formatAndFilterRoles(
    getValidOrganizationRoles(dedupeRoleTypes(entries.filter(({ mkRoleId }) => mkRoleId === undefined || mkRoleId === null))),
    personGuid,
  );
