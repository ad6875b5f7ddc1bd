import * as api from 'app/api/organizations';
import { PROGRAM_CODES_BY_ID, SUB_UNITS_SUPPORT_BY_PROGRAM } from 'app/config/programs';
import { StorageKey } from 'app/config/storage-keys';
import { isApiError } from 'app/services/http-errors';
import { storage } from 'app/services/storage';
import { saving, watchSaves } from '../offline/fresh-reads';
import { transformYouthRoster } from './transforms';
import type { OrganizationProfile, RosterMember, SubUnit, UnitLeader, UnitParent, YouthRecord } from './types';

type Stored = 'organizationProfile' | 'unitLeaders' | 'unitParents' | 'youthRoster' | 'subUnits';

/** Nobody waits for the copy: without it the list is only missing offline. */
const keep = <Data>(name: Stored, guid: string, data: Data): Data => {
  void storage.saveRecord({ key: StorageKey[name].key, id: guid, data }).catch(() => undefined);
  return data;
};

const orFail = async <Result>(message: string, read: () => Promise<Result>): Promise<Result> => {
  try {
    return await read();
  } catch (apiError) {
    throw { message, apiError };
  }
};

const load = async <Data, Result = Data>(
  name: Stored,
  guid: string,
  message: string,
  transform?: (data: Data) => Result,
): Promise<Result> => {
  try {
    const data = await storage.loadRecord<Data>({ key: StorageKey[name].key, id: guid });
    return transform ? transform(data) : (data as unknown as Result);
  } catch (storageError) {
    throw { message, storageError };
  }
};

export const hasSubUnits = (programId?: number | null): boolean => {
  const code = PROGRAM_CODES_BY_ID[String(programId)];
  return code !== undefined && SUB_UNITS_SUPPORT_BY_PROGRAM[code];
};

/** Names the changes of a unit's profile for the reads beside them. */
export const organizationSaves = (guid: string): string => `organization-${guid}`;

export const getOrganizationProfile = (guid: string) =>
  orFail('getOrganizationProfileFailed', async () => {
    const isFresh = watchSaves(organizationSaves(guid));
    const profile = await api.requestProfile<OrganizationProfile>(guid);
    return isFresh() ? keep('organizationProfile', guid, profile) : profile;
  });

export const putOrganizationProfile = (guid: string, fields: object) =>
  saving(organizationSaves(guid), () => api.sendProfile(guid, fields));

export const getUnitLeaders = (guid: string) =>
  orFail('getUnitLeadersFailed', async () => keep('unitLeaders', guid, (await api.requestAdults<{ members: UnitLeader[] }>(guid)).members));

export const getUnitParents = (guid: string) =>
  orFail('getUnitParentsFailed', async () => keep('unitParents', guid, await api.requestParents<UnitParent[]>(guid)));

const hasNoSubUnits = (error: unknown): boolean =>
  isApiError(error) && (error.response.body as { errorCode?: string } | null | undefined)?.errorCode === 'C404';

export const getUnitYouthRoster = (guid: string, programId: number | undefined): Promise<RosterMember[]> => {
  const receive = (records: YouthRecord[]) => transformYouthRoster(keep('youthRoster', guid, records), programId);
  const getYouths = async () => receive((await api.requestYouths<{ members: YouthRecord[] }>(guid)).members);
  return orFail('getYouthRosterFailed', async () => {
    if (!hasSubUnits(programId)) return getYouths();
    try {
      return receive((await api.requestYouthsWithSubUnits<{ users: YouthRecord[] }>(guid)).users);
    } catch (error) {
      if (hasNoSubUnits(error)) return getYouths();
      throw error;
    }
  });
};

export const getSubUnits = (guid: string) =>
  orFail('getSubUnitsFailed', async () => {
    const subUnits = await api.requestSubUnits<SubUnit[]>(guid);
    return keep(
      'subUnits',
      guid,
      subUnits.filter(({ isApproved }) => isApproved === true),
    );
  });

export const loadOrganizationProfile = (guid: string) =>
  load<OrganizationProfile>('organizationProfile', guid, 'loadOrganizationProfileFailed');
export const loadUnitLeaders = (guid: string) => load<UnitLeader[]>('unitLeaders', guid, 'loadUnitLeadersFailed');
export const loadUnitParents = (guid: string) => load<UnitParent[]>('unitParents', guid, 'loadUnitParentsFailed');
export const loadUnitYouthRoster = (guid: string, programId?: number) =>
  load<YouthRecord[], RosterMember[]>('youthRoster', guid, 'loadYouthRosterFailed', (records) => transformYouthRoster(records, programId));
export const loadSubUnits = (guid: string) => load<SubUnit[]>('subUnits', guid, 'loadSubUnitFailed');
