import { openShareSheet } from 'app/platform/share-sheet';

/** Resolves with the result of the share sheet, or with its error, because dismissing the sheet isn't a failure. */
export const share = async (title = '', message = '', links?: string | readonly string[] | null): Promise<unknown> => {
  const content = { title, message, subject: title };
  try {
    if (typeof links === 'string' || !links) return await openShareSheet(links ? { ...content, url: links } : content);
    return await openShareSheet(links.length > 0 ? { ...content, urls: links } : content);
  } catch (error) {
    return error;
  }
};
