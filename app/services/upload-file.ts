import { files } from 'app/platform/files';
import { redrawImage } from 'app/platform/image-picker';
import { withErrorCode } from './http-errors';

export interface LocalFile {
  uri: string;
  /** Shows the media type if the address has no file extension, as in a browser. */
  name?: string;
  mimeType?: string;
}

const MEDIA_TYPES: Readonly<Record<string, string>> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  gif: 'image/gif',
  webp: 'image/webp',
  bmp: 'image/bmp',
  heic: 'image/heic',
  heif: 'image/heif',
  pdf: 'application/pdf',
};

const UNKNOWN_TYPE = 'application/octet-stream';

const toLocalFile = (file: string | LocalFile): LocalFile => (typeof file === 'string' ? { uri: file } : file);

export const getMediaType = (file: string | LocalFile): string => {
  const { mimeType, name, uri } = toLocalFile(file);
  const ending = /\.(\w+)(?:[?#].*)?$/.exec(name || uri)?.[1]?.toLowerCase() ?? '';
  return mimeType || MEDIA_TYPES[ending] || UNKNOWN_TYPE;
};

/** Some phones' browsers can't draw larger pictures. */
const LONGEST_SIDE = 4096;

/**
 * Photos may contain the place where they were taken, often a child's home. Drawing one again makes a new file without it.
 */
export const redrawPhoto = (file: string | LocalFile): Promise<LocalFile> =>
  withErrorCode('photoUnreadable', async () => {
    const { mimeType, uri } = toLocalFile(file);
    // In a browser, the address of a picked photo doesn't show the media type.
    return redrawImage({ uri, mimeType: mimeType || (await files.typeOf(uri)) || getMediaType(file) }, LONGEST_SIDE);
  });

/** Uploads a local file to a pre-signed address, which needs no token. */
export const uploadFileToS3 = async (
  file: string | LocalFile | null | undefined,
  tags: Readonly<Record<string, string | number | boolean>> | null | undefined,
  preSignedUrl: string,
): Promise<void> => {
  try {
    if (!file || !toLocalFile(file).uri) throw { message: 'empty file' };
    const tagging = Object.entries(tags ?? {})
      .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`)
      .join('&');
    await files.put(preSignedUrl, toLocalFile(file).uri, {
      'Content-Type': getMediaType(file),
      ...(tagging && { 'x-amz-tagging': tagging }),
    });
  } catch (apiError) {
    throw { message: 'getPreSignedUrlFailed', apiError };
  }
};
