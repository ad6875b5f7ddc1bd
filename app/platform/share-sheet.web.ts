/*
 * Turns blob and data URLs into named files and joins the message and remaining links into text.
 * The browser's share sheet gets both if it accepts them. Otherwise the files are downloaded, and
 * the text is copied only when there are no files.
 */
import type { OpenShareSheet } from './share-sheet.types';

const isFile = (url: string): boolean => /^(blob|data):/.test(url);

const toFile = async (url: string, title: string, position: number): Promise<File> => {
  const blob = await (await fetch(url)).blob();
  // A blob of type "image/png" gives "png", and one without a type gives "bin".
  const ending = blob.type.split('/')[1] ?? 'bin';
  // A title such as "Week 3: Pain" becomes "week-3-pain".
  const name = (title || 'trevana').replace(/[^\w-]+/g, '-').toLowerCase();
  // The first file has no number, and the second ends in "-2".
  return new File([blob], `${name}${position ? `-${position + 1}` : ''}.${ending}`, { type: blob.type });
};

const download = (file: File): void => {
  const address = URL.createObjectURL(file);
  const link = document.createElement('a');
  link.href = address;
  link.download = file.name;
  link.click();
  // Revoking the address at once could break a download that is still starting.
  setTimeout(() => URL.revokeObjectURL(address), 60000);
};

/** Most desktop browsers have no share sheet. Files are then downloaded, and text is copied to the clipboard. */
export const openShareSheet: OpenShareSheet = async ({ title, message, url, urls }) => {
  const links = urls ?? (url ? [url] : []);
  const files = await Promise.all(links.filter(isFile).map((link, position) => toFile(link, title, position)));
  const text = [message, ...links.filter((link) => !isFile(link))].filter(Boolean).join('\n');
  const content = { title, text, ...(files.length > 0 ? { files } : {}) };
  if (typeof navigator.canShare === 'function' && navigator.canShare(content)) return navigator.share(content);
  if (files.length > 0) files.forEach(download);
  else await navigator.clipboard.writeText(text);
  return undefined;
};
