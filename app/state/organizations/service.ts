/*
 * Requests a unit's profile, leaders, parents, youth roster and sub-units from the API, and loads
 * the copies held on the device. Each read creates a `keep` function for its record before it
 * sends the request, then passes the answer through it. The load function for the same data looks
 * under the same record, so the two sides must agree on what is kept. The youth roster is kept as
 * raw records and transformed on both paths.
 */
import * as api from 'app/api/organizations';
import { PROGRAM_CODES_BY_ID, SUB_UNITS_SUPPORT_BY_PROGRAM } from 'app/config/programs';
import { StorageKey } from 'app/config/storage-keys';
import { isApiError, withErrorCode } from 'app/services/http-errors';
import { storage } from 'app/services/storage';
import { saving } from '../offline/fresh-reads';
import { keepAnswers } from '../offline/keep-answers';
import { transformYouthRoster } from './transforms';
import type { OrganizationProfile, RosterMember, SubUnit, UnitLeader, UnitParent, YouthRecord } from './types';

type Stored = 'organizationProfile' | 'unitLeaders' | 'unitParents' | 'youthRoster' | 'subUnits';

/**
 * Reads and loads both build a record's address here, so they can't drift apart. The guid as id
 * keeps the records of different units separate.
 */
const recordOf = (name: Stored, guid: string) => ({ key: StorageKey[name].key, id: guid });

const load = <Data>(name: Stored, guid: string, message: string): Promise<Data> =>
  withErrorCode(message, () => storage.loadRecord<Data>(recordOf(name, guid)), 'storageError');

/**
 * The id is looked up as text, so null and undefined become 'null' and 'undefined'. They give
 * false as long as the table has no such keys.
 */
export const hasSubUnits = (programId?: number | null): boolean => {
  const code = PROGRAM_CODES_BY_ID[String(programId)];
  return code !== undefined && SUB_UNITS_SUPPORT_BY_PROGRAM[code];
};

/** Shared by the saves and reads of a unit's profile: see `readAfterSaves`. */
export const organizationSaves = (guid: string): string => `organization-${guid}`;

export const getOrganizationProfile = (guid: string) =>
  withErrorCode('getOrganizationProfileFailed', async () => {
    // The second argument is the key that `putOrganizationProfile` hands to `saving`, which ties
    // this answer to saves of the same unit. The other reads pass none.
    const keep = keepAnswers(recordOf('organizationProfile', guid), organizationSaves(guid));
    return keep(await api.requestProfile<OrganizationProfile>(guid));
  });

export const putOrganizationProfile = (guid: string, fields: object) =>
  saving(organizationSaves(guid), () => api.sendProfile(guid, fields));

export const getUnitLeaders = (guid: string) =>
  withErrorCode('getUnitLeadersFailed', async () => {
    const keep = keepAnswers(recordOf('unitLeaders', guid));
    // Only the inner list is kept, so `loadUnitLeaders` gets a plain array back without the
    // `members` wrapper.
    return keep((await api.requestAdults<{ members: UnitLeader[] }>(guid)).members);
  });

export const getUnitParents = (guid: string) =>
  withErrorCode('getUnitParentsFailed', async () => {
    const keep = keepAnswers(recordOf('unitParents', guid));
    return keep(await api.requestParents<UnitParent[]>(guid));
  });

/**
 * A body that is missing, null or without an error code gives false, so `getUnitYouthRoster`
 * passes such errors on.
 */
const hasNoSubUnits = (error: unknown): boolean =>
  isApiError(error) && (error.response.body as { errorCode?: string } | null | undefined)?.errorCode === 'C404';

export const getUnitYouthRoster = (guid: string, programId: number | undefined): Promise<RosterMember[]> => {
  const keep = keepAnswers(recordOf('youthRoster', guid));
  // `keep` must get the raw records, because `loadUnitYouthRoster` transforms them again. A member
  // transformed twice would get its list of position names as `unitPositions` and lose its den or
  // patrol.
  const receive = (records: YouthRecord[]) => transformYouthRoster(keep(records), programId);
  const getYouths = async () => receive((await api.requestYouths<{ members: YouthRecord[] }>(guid)).members);
  return withErrorCode('getYouthRosterFailed', async () => {
    if (!hasSubUnits(programId)) return getYouths();
    try {
      return receive((await api.requestYouthsWithSubUnits<{ users: YouthRecord[] }>(guid)).users);
    } catch (error) {
      // The programme supports sub-units but this unit has none, so the plain list answers
      // instead. A failure of that second request leaves through `withErrorCode` too.
      if (hasNoSubUnits(error)) return getYouths();
      throw error;
    }
  });
};

export const getSubUnits = (guid: string) =>
  withErrorCode('getSubUnitsFailed', async () => {
    const keep = keepAnswers(recordOf('subUnits', guid));
    const subUnits = await api.requestSubUnits<SubUnit[]>(guid);
    // Entries without `isApproved` are dropped as well. Filtering before `keep` means that
    // `loadSubUnits` needs no filter of its own.
    return keep(subUnits.filter(({ isApproved }) => isApproved === true));
  });

export const loadOrganizationProfile = (guid: string) =>
  load<OrganizationProfile>('organizationProfile', guid, 'loadOrganizationProfileFailed');
export const loadUnitLeaders = (guid: string) => load<UnitLeader[]>('unitLeaders', guid, 'loadUnitLeadersFailed');
export const loadUnitParents = (guid: string) => load<UnitParent[]>('unitParents', guid, 'loadUnitParentsFailed');
/**
 * The transform runs inside the wrapper, so its errors get the same code as a failed load. The
 * programme isn't part of the record: without `programId`, no rank matches and
 * `highestRankApproved` stays undefined.
 */
export const loadUnitYouthRoster = (guid: string, programId?: number) =>
  withErrorCode(
    'loadYouthRosterFailed',
    async () => transformYouthRoster(await storage.loadRecord<YouthRecord[]>(recordOf('youthRoster', guid)), programId),
    'storageError',
  );
export const loadSubUnits = (guid: string) => load<SubUnit[]>('subUnits', guid, 'loadSubUnitFailed');
