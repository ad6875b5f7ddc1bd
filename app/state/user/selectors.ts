/*
 * Derives from the user and profiles slices what the screens need to know about the signed-in
 * user, the person they view and the units involved. Two ids steer the lookups: `user.id` is the
 * signed-in person, `user.selectedProfile` the viewed one, and both serve as keys into the
 * profiles. Selectors wrapped in `createSelector` keep their last result until an input changes by
 * identity, so those inputs must not build new objects on each call. The credentials are the
 * exception: they are read asynchronously, with the password coming from the keychain instead of
 * the state.
 */
import { StorageKey } from 'app/config/storage-keys';
import { keychain } from 'app/services/keychain';
import { createSelector } from 'app/utils/create-selector';
import { getOwnId } from 'app/utils/own-session';
import { parseBool } from 'kit/utils/text';
import type { PersonProfile, PersonRecord, ProfileEntry, ProfileProgram, ProfilesState } from '../profiles/types';
import type { RootState } from '../types';
import type { UserRole } from './role-types';
import type { UserProgram, UserState } from './types';

/**
 * These shared constants stand in for absent slices and lists. A literal `{}` or `[]` in an input
 * selector would be a new object on each call, so `createSelector` would recompute each time and
 * return a new result although nothing had changed.
 */
const NO_PROFILES: ProfilesState = {};
const NO_SCOUTS: readonly string[] = [];
const NO_ROLES: readonly UserRole[] = [];
const NO_PROGRAM: UserProgram = {};

const userOf = ({ user }: RootState): UserState => user;
const profilesOf = ({ profiles }: RootState): ProfilesState => profiles ?? NO_PROFILES;

export const programSelector = ({ user }: RootState): UserProgram => user.program ?? NO_PROGRAM;
export const getUserProgramId = ({ user }: RootState) => user.program?.id ?? null;
export const getUserProgramCode = ({ user }: RootState) => user.program?.code ?? null;

/** Some sign-ins return no guid. In that case, the profile contains it. */
export const getOwnPersonGuid = ({ user, profiles }: RootState): string | undefined =>
  user.personGuid || profiles[user.id ?? '']?.profile?.personGuid;

/** True if a parent views their own record, which has no advancement. */
export const isParentSelected = createSelector(
  [userOf],
  ({ id, isParent, selectedProfile }) => isParent === true && selectedProfile === id,
);

/**
 * Follows the viewed person, not the signed-in one. The result is undefined while that person's
 * profile isn't in the slice, so callers must handle a missing entry.
 */
const viewedProfile = (user: UserState, profiles: ProfilesState): ProfileEntry | undefined => profiles[user.selectedProfile ?? ''];

/** The details of the viewed person. */
export const getViewedPerson = ({ profiles, user }: RootState): PersonRecord | undefined => viewedProfile(user, profiles)?.profile;

/** Finds the viewed programme by unit, because two units can have the same programme. */
export const findViewedProgram = (user: UserState, profiles: ProfilesState): ProfileProgram | undefined => {
  const programs = viewedProfile(user, profiles)?.programs ?? [];
  // With units 10 and 20 both in the same programme and `unitId` 20, the second entry is found; a
  // search by code would stop at the first. The comparison is strict, so the number 20 doesn't
  // match the text '20'. The code is used only while no unit is known.
  return user.unitId
    ? programs.find(({ unitId }) => unitId === user.unitId)
    : programs.find(({ programCode }) => programCode === user.program?.code);
};

/**
 * Matches by the unit's name, since `user.unit` holds a name and not an id. The result is the
 * whole position, or undefined if no unit is set or no position has that name.
 */
export const getUserUnit = createSelector([userOf, profilesOf], (user, profiles) =>
  user.unit
    ? viewedProfile(user, profiles)?.organizationPositions?.find(({ organizationName }) => organizationName === user.unit)
    : undefined,
);

export const getSelectedProfile = createSelector([userOf, profilesOf], (user, profiles) => {
  const program = findViewedProgram(user, profiles);
  const person: PersonRecord = viewedProfile(user, profiles)?.profile ?? {};
  // Missing unit and person fields become empty strings, while `userId` can still be null and
  // `programCode` undefined. `memberId` uses `||`, so a 0 becomes an empty string as well.
  return {
    userId: user.selectedProfile,
    unitId: user.unitId ?? '',
    programCode: user.program?.code,
    program: program?.program ?? '',
    unitNumber: program?.unitNumber ?? '',
    personGuid: person.personGuid ?? '',
    memberId: person.memberId || '',
  };
});

/** Ids are whole numbers, so JavaScript lists the profiles in ascending order of their ids. */
const allProfiles = (profiles: ProfilesState): ProfileEntry[] => Object.values(profiles);

/** For each unit, the first programme entry that contains it. */
export const getMyScoutsUnits = createSelector([profilesOf], (profiles) => {
  const units: Record<string, ProfileProgram & { organizationGuid?: string }> = {};
  for (const { programs = [], organizationPositions = [] } of allProfiles(profiles)) {
    // Built anew for each profile, so a unit gets its guid from the positions of the same person
    // whose programme entry is kept.
    const guids = new Map(organizationPositions.map(({ organizationId, organizationGuid }) => [organizationId, organizationGuid]));
    for (const program of programs) {
      const { unitId } = program;
      // `??=` lets the first entry win. If two scouts are in unit 10, the entry from the profile
      // with the lower id stays, even if that profile has no guid for the unit and the later one
      // does.
      units[String(unitId)] ??= { ...program, organizationGuid: guids.get(unitId) };
    }
  }
  return units;
});

/**
 * A group without members is left out instead of being an empty array, so check that the field
 * exists before reading it.
 */
export interface ScoutProfiles {
  active?: PersonProfile[];
  inactive?: PersonProfile[];
}

/** The connected youth by name: first those with a programme, then those without. */
export const getMyScoutProfiles = createSelector(
  [({ user }: RootState) => user.scouts ?? NO_SCOUTS, profilesOf],
  (scouts, profiles): ScoutProfiles => {
    const { compare } = new Intl.Collator();
    // Ids whose profile hasn't been loaded are dropped. `flatMap` returns a new array, so the sort
    // doesn't reorder the list in the state. A person without a full name sorts as an empty text.
    const loaded = scouts
      .flatMap((id) => (profiles[id]?.profile ? [profiles[id]] : []))
      .sort((one, other) => compare(one.profile?.fullName ?? '', other.profile?.fullName ?? ''));
    const active = loaded.filter(({ programs }) => programs?.length);
    const inactive = loaded.filter(({ programs }) => !programs?.length);
    // Spreading `false` adds no field, which is how an empty group disappears from the result.
    return { ...(active.length > 0 && { active }), ...(inactive.length > 0 && { inactive }) };
  },
);

export const getProfilesDens = createSelector([profilesOf], (profiles) => {
  const dens: Record<string, { denId: string | number; denNumber?: string }> = {};
  for (const { organizationPositions = [] } of allProfiles(profiles)) {
    for (const { den, denId } of organizationPositions.flatMap(({ positions }) => positions ?? [])) {
      // Positions without a den id are skipped. When several people share a den, the first
      // position found supplies its number.
      if (denId) dens[denId] ??= { denId, denNumber: den };
    }
  }
  return dens;
});

/**
 * Takes just the viewed id from the user slice, so other changes to the user, such as a loading
 * flag, don't cause a new computation.
 */
export const getChurchUnit = createSelector([({ user }: RootState) => user.selectedProfile, profilesOf], (userId, profiles) =>
  parseBool(profiles[userId ?? '']?.profile?.isChurchUnit),
);

/**
 * The council flag takes precedence: a role with both flags is listed under `councilRoles` only. A
 * parent or guardian role without the council flag is in neither list.
 */
export const getLeaderRoles = createSelector([({ user }: RootState) => user.roles ?? NO_ROLES], (roles) => ({
  councilRoles: roles.filter(({ isCouncil }) => isCouncil),
  unitRoles: roles.filter(({ isCouncil, isParentGuardian }) => !isCouncil && isParentGuardian !== true),
}));

/** The ids of the units that the user leads, no matter whose record they view. */
export const getLedUnits = createSelector([getLeaderRoles, profilesOf], ({ unitRoles }, profiles): ReadonlySet<string> => {
  // An empty array in `flatMap` adds nothing, so roles without a guid leave no entry in the set.
  const guids = new Set(unitRoles.flatMap(({ organizationGuid }) => organizationGuid ?? []));
  // Roles carry guids, but the result holds organization ids, so the positions in the loaded
  // profiles translate between them. A led unit that no loaded profile mentions is therefore
  // absent. The ids are converted to text, so look them up with `String(id)`.
  return new Set(
    allProfiles(profiles)
      .flatMap(({ organizationPositions = [] }) => organizationPositions)
      .filter(({ organizationGuid }) => guids.has(organizationGuid ?? ''))
      .map(({ organizationId }) => String(organizationId)),
  );
});

export const getLeaderRoleOrganizationById = (state: RootState, guid?: string): UserRole | undefined => {
  const { councilRoles, unitRoles } = getLeaderRoles(state);
  const hasGuid = ({ organizationGuid }: UserRole): boolean => organizationGuid === guid;
  // If both lists contain the guid, the council role is returned.
  return councilRoles.find(hasGuid) ?? unitRoles.find(hasGuid);
};

/**
 * Rejects if the keychain read fails, so the caller must handle that.
 */
export const getUserCredentials = async ({ user }: RootState) => ({
  username: user.username,
  password: await keychain.get(StorageKey.userCredentials.key, getOwnId(user)),
});

/** The organisation of the viewed unit, from the viewed scout's positions. */
export const getViewedOrganizationGuid = ({ user, profiles }: RootState): string | undefined =>
  viewedProfile(user, profiles)?.organizationPositions?.find(({ organizationId }) => organizationId === (user.unitId ?? ''))
    ?.organizationGuid;
