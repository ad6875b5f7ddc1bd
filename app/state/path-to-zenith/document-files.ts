import { StorageKey } from 'app/config/storage-keys';
import { files } from 'app/platform/files';
import { storage } from 'app/services/storage';
import type { ZenithPdf } from './types';

const { key } = StorageKey.zenithApplicationPdf;

/** A document belongs to the user who generated it and to the scout whom it describes. */
export const documentName = (ownerId: string, scoutId: string, document: 'zenithApplication' | 'lifeStatement'): string =>
  `${ownerId}-${scoutId}-${document}.pdf`;

/** An earlier version gave the documents of all users the same names. Only the stored records say whose they are. */
const remove = async (start: string, records: readonly ZenithPdf[]): Promise<void> => {
  const paths = records.flatMap(({ applicationPath, lifeStatementPath }) => [applicationPath, lifeStatementPath]);
  const names = new Set(paths.map((path) => path?.split('/').pop()));
  await files.remove((name) => name.startsWith(start) || names.has(name));
};

/** Removes the user's documents about this scout. They can be generated again. */
export const removeDocumentsAbout = async (ownerId: string, scoutId: string): Promise<void> => {
  const record = await storage.loadSecure<ZenithPdf>({ key, id: scoutId }).catch(() => undefined);
  await remove(`${ownerId}-${scoutId}-`, record ? [record] : []);
};

/** Call this before the user's records are deleted: they contain the names of the files from the earlier version. */
export const removeDocumentsOf = async (ownerId: string): Promise<void> =>
  remove(`${ownerId}-`, await storage.loadRecordsOf<ZenithPdf>(ownerId, key).catch(() => []));
