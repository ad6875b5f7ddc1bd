import { Share } from 'react-native';
import * as Sharing from 'expo-sharing';
import type { OpenShareSheet } from './share-sheet.types';

const isFile = (url: string): boolean => url.startsWith('file:') || url.startsWith('content:');

export const openShareSheet: OpenShareSheet = async ({ title, message, subject, url, urls }) => {
  const links = urls ?? (url ? [url] : []);
  const files = links.filter(isFile);
  if (files.length > 0) {
    // The system sheet takes one file at a time; each is offered in turn.
    for (const file of files) await Sharing.shareAsync(file, { dialogTitle: title });
    return undefined;
  }
  const text = [message, ...links].filter(Boolean).join('\n');
  const answer = await Share.share({ title, message: text }, { subject, dialogTitle: title });
  if (answer.action === Share.dismissedAction) throw new Error('User did not share');
  return answer;
};
