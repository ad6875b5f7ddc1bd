import { STORE_LOOKUP_URL, serviceAddresses } from 'app/config/environments';
import { httpClient } from 'app/services/http-client';

export type LookupTables = Record<string, Record<string, unknown>[]>;

/** The portal sends a list of objects with one table each. A later table replaces an earlier one of the same name. */
export const requestLookups = async (path: 'address' | 'communications'): Promise<LookupTables> => {
  const headers = { Accept: 'application/json; version=1' };
  const { body } = await httpClient.get<LookupTables[]>(`${serviceAddresses().core}/lookups/${path}`, {}, { headers });
  return Object.assign({}, ...body) as LookupTables;
};

export interface StoreDetails {
  version?: string;
  releaseNotes?: string;
}

/** The newest version in the App Store and its release notes. Undefined if the store doesn't know the id. */
export const requestStoreDetails = async (id: number): Promise<StoreDetails | undefined> => {
  const { body } = await httpClient.get<{ results: StoreDetails[] }>(STORE_LOOKUP_URL, { id }, {}, false);
  if (!Array.isArray(body.results)) throw new Error('The store sent no results');
  return body.results[0];
};
