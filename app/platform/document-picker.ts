/*
 * Opens the system's document chooser and returns the first chosen document, or undefined if the
 * answer holds none.
 */
import { getDocumentAsync } from 'expo-document-picker';
import type { PickDocument } from './document-picker.types';

export const pickDocument: PickDocument = async (types = ['*/*']) => {
  const { assets } = await getDocumentAsync({ type: [...types], copyToCacheDirectory: true });
  const document = assets?.[0];
  return document && { uri: document.uri, name: document.name, mimeType: document.mimeType, size: document.size };
};
