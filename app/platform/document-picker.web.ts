/*
 * Offers a file choice and returns the chosen file under a blob URL, without a type if it is
 * unknown.
 */
import { chooseFile } from './choose-file.web';
import type { PickDocument } from './document-picker.types';

export const pickDocument: PickDocument = async (types = []) => {
  const file = await chooseFile(types.filter((type) => type !== '*/*').join(','));
  return file && { uri: URL.createObjectURL(file), name: file.name, size: file.size, ...(file.type ? { mimeType: file.type } : {}) };
};
