import { StorageKey } from 'app/config/storage-keys';
import { files } from 'app/platform/files';
import { storage } from 'app/services/storage';
import type { ZenithPdf } from './types';

const { key } = StorageKey.zenithApplicationPdf;

/** A document belongs to whoever had it made, and to the scout whom it is about. */
export const documentName = (ownerId: string, scoutId: string, document: 'zenithApplication' | 'lifeStatement'): string =>
  `${ownerId}-${scoutId}-${document}.pdf`;

/** An earlier version gave everybody's documents the same names: there only the record tells whose they are. */
const remove = async (start: string, records: readonly ZenithPdf[]): Promise<void> => {
  const paths = records.flatMap(({ applicationPath, lifeStatementPath }) => [applicationPath, lifeStatementPath]);
  const names = new Set(paths.map((path) => path?.split('/').pop()));
  await files.remove((name) => name.startsWith(start) || names.has(name));
};

/** Whoever has them made anew gets new ones. */
export const removeDocumentsAbout = async (ownerId: string, scoutId: string): Promise<void> => {
  const record = await storage.loadSecure<ZenithPdf>({ key, id: scoutId }).catch(() => undefined);
  await remove(`${ownerId}-${scoutId}-`, record ? [record] : []);
};

/** To be called while the person's records are still there. */
export const removeDocumentsOf = async (ownerId: string): Promise<void> =>
  remove(`${ownerId}-`, await storage.loadRecordsOf<ZenithPdf>(ownerId, key).catch(() => []));
