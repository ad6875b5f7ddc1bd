import { Share } from 'react-native';
import { File, Paths } from 'expo-file-system';
import * as Sharing from 'expo-sharing';
import type { OpenShareSheet } from './share-sheet.types';

const isFile = (url: string): boolean => url.startsWith('file:') || url.startsWith('content:');
const PICTURE = /^data:image\/(\w+);base64,/;

/**
 * Other applications accept only files. Each picture replaces the previous one, so that none stays on the device for long.
 */
const toFile = (url: string): string => {
  const [start, ending = ''] = PICTURE.exec(url) ?? [];
  if (!start) return url;
  const file = new File(Paths.cache, `shared-picture.${ending}`);
  file.write(url.slice(start.length), { encoding: 'base64' });
  return file.uri;
};

export const openShareSheet: OpenShareSheet = async ({ title, message, subject, url, urls }) => {
  const links = (urls ?? (url ? [url] : [])).map(toFile);
  const files = links.filter(isFile);
  if (files.length > 0) {
    // The system's share sheet accepts one file at a time, so it opens once for each file.
    for (const file of files) await Sharing.shareAsync(file, { dialogTitle: title });
    return undefined;
  }
  const text = [message, ...links].filter(Boolean).join('\n');
  const answer = await Share.share({ title, message: text }, { subject, dialogTitle: title });
  if (answer.action === Share.dismissedAction) throw new Error('User did not share');
  return answer;
};
