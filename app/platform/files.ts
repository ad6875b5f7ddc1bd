/*
 * Keeps downloads in the application's documents folder, and uploads local files. Only the last
 * part of a stored URI is used to find a file, so the path before it may be outdated.
 */
import { File, Paths } from 'expo-file-system';
import type { Files } from './files.types';

export const files: Files = {
  download: async ({ url, name, headers }) => {
    const target = new File(Paths.document, name);
    if (target.exists) target.delete();
    return (await File.downloadFileAsync(url, target, { headers, idempotent: true })).uri;
  },
  locate: (localUri) => {
    const file = new File(Paths.document, localUri.split('/').pop() ?? '');
    return Promise.resolve(file.exists ? file.uri : undefined);
  },
  remove: (isMeant) => {
    // The list can also contain folders, which stay even if their names match.
    for (const entry of Paths.document.list()) if (entry instanceof File && isMeant(entry.name)) entry.delete();
    return Promise.resolve();
  },
  typeOf: () => Promise.resolve(''),
  put: async (url, localUri, headers) => {
    const { status } = await new File(localUri).upload(url, { httpMethod: 'PUT', headers });
    if (status < 200 || status > 299) throw Object.assign(new Error(`The file was refused with status ${status}`), { status });
  },
};
