/*
 * Fetches the lookup tables for addresses and communications, brings them into one form and hands
 * them to be kept for later loading. Ids are turned into text on the way in, so that entries of
 * different tables can be matched by plain comparison. Each group of tables has its own record in
 * storage, and the load methods read the same record that the get methods fill.
 */
import { requestLookups, requestStoreDetails, type StoreDetails } from 'app/api/lookups';
import { StorageKey } from 'app/config/storage-keys';
import { withErrorCode } from 'app/services/http-errors';
import { storage } from 'app/services/storage';
import { keepAnswers } from '../offline/keep-answers';

interface Entry {
  id: string;
  [field: string]: unknown;
}

/**
 * `name` and `short` are in lower case, whatever the service sent.
 */
export interface CommunicationType {
  id: string;
  classificationId: string;
  name: string;
  short: string;
}

export interface Classification extends Entry {
  name: string;
}

export interface AddressLookups {
  addressTypes: unknown;
  councilZipCodes: unknown;
  countries: Entry[];
  states: Entry[];
}

export interface CommunicationLookups {
  communicationTypes: CommunicationType[];
  classifications: Classification[];
  phoneCountryCodes: Entry[];
}

/**
 * Both groups share a storage key, so only the id keeps them apart.
 */
const ADDRESS = { key: StorageKey.lookups.key, id: 'address' };
const COMMUNICATIONS = { key: StorageKey.lookups.key, id: 'communications' };

/**
 * An id 7 becomes '7'; the other fields stay as they are. A missing table gives an empty list, so
 * callers can go through it without a check.
 */
const withTextIds = <Result extends Entry>(table: Record<string, unknown>[] | undefined): Result[] =>
  (table ?? []).map((entry) => ({ ...entry, id: String(entry.id) }) as Result);

/**
 * Classification names keep the case in which the service sent them, so both sides are put in
 * lower case here. Spaces still count.
 */
const getClassificationByName = (classifications: readonly Classification[], name: string): Classification | undefined =>
  classifications.find((classification) => classification.name.toLowerCase() === name.toLowerCase());

export const lookupsApi = {
  getAddress: (): Promise<AddressLookups> =>
    withErrorCode('getAddressFailed', async () => {
      const keep = keepAnswers(ADDRESS);
      const tables = await requestLookups('address');
      // The first two tables are passed on just as they come, so they may be undefined; the other
      // two are always lists.
      return keep({
        addressTypes: tables['address-types'],
        councilZipCodes: tables['council-zip-codes'],
        countries: withTextIds(tables.countries),
        states: withTextIds(tables.states),
      });
    }),

  loadAddress: () => storage.loadRecord<AddressLookups>(ADDRESS),

  getCommunications: (): Promise<CommunicationLookups> =>
    withErrorCode('getCommunicationsFailed', async () => {
      const keep = keepAnswers(COMMUNICATIONS);
      const tables = await requestLookups('communications');
      // A name ' Mobile ' becomes 'mobile'. The classification's id is made text as well, or the
      // strict comparison with the ids of `classifications` would find no match.
      return keep({
        communicationTypes: (tables['communication-types'] ?? []).map(({ id, classificationId, name, short }) => ({
          id: String(id),
          classificationId: String(classificationId),
          name: String(name).trim().toLowerCase(),
          short: String(short).toLowerCase(),
        })),
        classifications: withTextIds(tables.classifications),
        phoneCountryCodes: withTextIds(tables['phone-country-codes']),
      });
    }),

  loadCommunications: () => storage.loadRecord<CommunicationLookups>(COMMUNICATIONS),

  getClassificationByName,

  getCommunicationsTypesByClassificationName: (
    types: readonly CommunicationType[],
    classifications: readonly Classification[],
    name: string,
  ): CommunicationType[] => {
    // An unknown name gives an empty list and not all types.
    const classification = getClassificationByName(classifications, name);
    return classification ? types.filter(({ classificationId }) => classificationId === classification.id) : [];
  },

  // The answer isn't kept, so each call asks the service again.
  getItunesStoreDetails: (id: number): Promise<StoreDetails | undefined> =>
    withErrorCode('getItunesStoreDetailsFailed', () => requestStoreDetails(id)),
};
