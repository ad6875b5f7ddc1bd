import type { ProgramCode } from 'app/config/programs';
import { createSelector } from 'app/utils/create-selector';
import type { RootState } from '../types';
import { getUserProgramCode, getUserUnit } from '../user/selectors';
import { PROGRAM_LEADERS_POSITIONS_IDS } from './leader-positions';
import type { Guid, OrganizationEntry, OrganizationProfile, RosterEntry, RosterMember, SubUnit, UnitLeader, UnitParent } from './types';
import { subUnitDenKeys, subUnitPatrolKeys, UNASSIGNED } from './unit-vocabulary';

const NO_ENTRY: OrganizationEntry = {};
const NO_MEMBERS: readonly UnitLeader[] = [];
const NO_PARENTS: readonly UnitParent[] = [];
const NO_ROSTER: RosterEntry[] = [];
const PACK = 1;

/** Everything in the state about one organisation. */
export const getOrganizationEntry = ({ organizations }: RootState, guid?: string | null): OrganizationEntry =>
  (guid ? organizations[guid as Guid] : undefined) ?? NO_ENTRY;

export const getOrganizationProfile = (
  state: RootState,
  { organizationGuid }: { organizationGuid?: string | null } = {},
): OrganizationProfile | null => getOrganizationEntry(state, organizationGuid).data ?? null;

const viewedGuid = (state: RootState): string => getUserUnit(state)?.organizationGuid ?? '';

/** The viewed unit's leaders, once for each leading position in the viewed programme. */
export const getAllUnitLeaders = createSelector(
  [(state: RootState) => state.organizations.unitLeaders.byOrganization[viewedGuid(state)]?.members ?? NO_MEMBERS, getUserProgramCode],
  (members, programCode) => {
    const positions = new Set(PROGRAM_LEADERS_POSITIONS_IDS[programCode as ProgramCode]);
    return members.filter(({ positionId }) => positionId !== undefined && positions.has(positionId));
  },
);

/** The viewed unit's parents. A parent of two youth is listed once. */
export const getAllUnitParents = createSelector(
  [(state: RootState) => state.organizations.unitParents.byOrganization[viewedGuid(state)]?.parents ?? NO_PARENTS],
  (parents) => {
    const known = new Set<unknown>();
    return parents.filter(({ parentUserId }) => !known.has(parentUserId) && known.add(parentUserId));
  },
);

const withSubUnit = (member: RosterMember, isPack: boolean, subUnits?: ReadonlySet<unknown>): RosterEntry => {
  if (!subUnits) return { ...member, subUnitId: -1, subUnitName: '' };
  const keys = isPack ? subUnitDenKeys : subUnitPatrolKeys;
  const position = member.unitPositions?.find((candidate) => candidate[keys.id] !== null);
  const subUnitId = position?.[keys.id];
  if (!position || subUnitId == null || !subUnits.has(subUnitId)) return { ...member, subUnitId: -1, subUnitName: UNASSIGNED };
  const number = 'number' in keys ? position[keys.number] : undefined;
  return { ...member, subUnitId, subUnitName: [position[keys.name] ?? '', ...(number ? [number] : [])].join(' ') };
};

interface KnownRoster {
  subUnits?: readonly SubUnit[];
  roster: RosterEntry[];
}

/**
 * Caches one result per unit, since the roster drop-down shows another unit than the screen behind it. The key is the unit's
 * youth in the state, so the result leaves the memory together with them when the user logs out.
 */
const packRosters = new WeakMap<readonly RosterMember[], KnownRoster>();
const otherRosters = new WeakMap<readonly RosterMember[], KnownRoster>();

/** A unit's youth with their dens or patrols. The viewed programme passes `typeId` as text. */
export const getYouthRoster = (state: RootState, guid?: string | null, typeId?: number | string | null): RosterEntry[] => {
  const { youthRoster: youth, subUnits } = getOrganizationEntry(state, guid);
  if (!youth) return NO_ROSTER;
  const isPack = Number(typeId) === PACK;
  const rosters = isPack ? packRosters : otherRosters;
  const known = rosters.get(youth);
  if (known && known.subUnits === subUnits) return known.roster;
  const ids = subUnits && new Set(subUnits.map(({ subUnitId }) => subUnitId));
  const roster = youth.map((member) => withSubUnit(member, isPack, ids));
  rosters.set(youth, { subUnits, roster });
  return roster;
};
