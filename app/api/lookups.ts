import { STORE_LOOKUP_URL, serviceAddresses } from 'app/config/environments';
import { StorageKey } from 'app/config/storage-keys';
import { httpClient, type ActionError } from 'app/services/http-client';
import { storage } from 'app/services/storage';

interface Entry {
  id: string;
  [field: string]: unknown;
}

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

export interface StoreDetails {
  version?: string;
  releaseNotes?: string;
}

type Tables = Record<string, Record<string, unknown>[]>;

const { key } = StorageKey.lookups;

const withTextIds = <Result extends Entry>(table: Record<string, unknown>[] | undefined): Result[] =>
  (table ?? []).map((entry) => ({ ...entry, id: String(entry.id) }) as Result);

const failure = (message: string, apiError: unknown): ActionError => ({ message, apiError });

/** The portal sends a list of one-table records; a later table replaces an earlier one of its name. */
const getTables = async (path: string): Promise<Tables> => {
  const headers = { Accept: 'application/json; version=1' };
  const { body } = await httpClient.get<Tables[]>(`${serviceAddresses().core}/lookups/${path}`, {}, { headers });
  return Object.assign({}, ...body) as Tables;
};

const fetchAndKeep = async <Result>(message: string, path: string, shape: (tables: Tables) => Result): Promise<Result> => {
  try {
    const data = shape(await getTables(path));
    // The tables serve without being kept, so nobody waits for it.
    void storage.saveRecord({ key, id: path, data }).catch(() => undefined);
    return data;
  } catch (error) {
    throw failure(message, error);
  }
};

const getClassificationByName = (classifications: readonly Classification[], name: string): Classification | undefined =>
  classifications.find((classification) => classification.name.toLowerCase() === name.toLowerCase());

export const lookupsApi = {
  getAddress: (): Promise<AddressLookups> =>
    fetchAndKeep('getAddressFailed', 'address', (tables) => ({
      addressTypes: tables['address-types'],
      councilZipCodes: tables['council-zip-codes'],
      countries: withTextIds(tables.countries),
      states: withTextIds(tables.states),
    })),

  loadAddress: () => storage.loadRecord<AddressLookups>({ key, id: 'address' }),

  getCommunications: (): Promise<CommunicationLookups> =>
    fetchAndKeep('getCommunicationsFailed', 'communications', (tables) => ({
      communicationTypes: (tables['communication-types'] ?? []).map(({ id, classificationId, name, short }) => ({
        id: String(id),
        classificationId: String(classificationId),
        name: String(name).trim().toLowerCase(),
        short: String(short).toLowerCase(),
      })),
      classifications: withTextIds(tables.classifications),
      phoneCountryCodes: withTextIds(tables['phone-country-codes']),
    })),

  loadCommunications: () => storage.loadRecord<CommunicationLookups>({ key, id: 'communications' }),

  getClassificationByName,

  getCommunicationsTypesByClassificationName: (
    types: readonly CommunicationType[],
    classifications: readonly Classification[],
    name: string,
  ): CommunicationType[] => {
    const classification = getClassificationByName(classifications, name);
    return classification ? types.filter(({ classificationId }) => classificationId === classification.id) : [];
  },

  /** The newest version in the App Store and what it brings; nothing when the store doesn't know the id. */
  getItunesStoreDetails: async (id: number): Promise<StoreDetails | undefined> => {
    try {
      const { body } = await httpClient.get<{ results: StoreDetails[] }>(STORE_LOOKUP_URL, { id }, {}, false);
      if (!Array.isArray(body.results)) throw new Error('The store sent no results');
      return body.results[0];
    } catch (error) {
      throw failure('getItunesStoreDetailsFailed', error);
    }
  },
};
