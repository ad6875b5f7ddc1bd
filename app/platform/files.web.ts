/*
 * Gives browsers the same file functions without a folder. A download becomes a data URL that
 * carries its content, so `locate` returns it unchanged and `remove` has nothing to delete.
 */
import type { Files } from './files.types';

const toDataAddress = (blob: Blob): Promise<string> =>
  new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });

/**
 * `fetch` also resolves for answers such as 404, so the status must be checked here.
 */
const expectSuccess = (answer: Response): Response => {
  if (!answer.ok) throw Object.assign(new Error(`The file was refused with status ${answer.status}`), { status: answer.status });
  return answer;
};

export const files: Files = {
  // Browsers offer no folder for files, so the result is a data URL with the whole content.
  download: async ({ url, headers }) => toDataAddress(await expectSuccess(await fetch(url, { headers, credentials: 'omit' })).blob()),
  locate: (localUri) => Promise.resolve(localUri),
  remove: () => Promise.resolve(),
  // A blob URL doesn't show its type, so the blob itself is read.
  typeOf: async (localUri) => (localUri.startsWith('blob:') ? (await (await fetch(localUri)).blob()).type : ''),
  put: async (url, localUri, headers) => {
    const body = await (await fetch(localUri)).blob();
    expectSuccess(await fetch(url, { method: 'PUT', body, headers, credentials: 'omit' }));
  },
};
