export interface PickImageOptions {
  /** Title of the dialog, on devices that show one. */
  title?: string;
  source?: 'library' | 'camera';
  /** Crops the picture to this size. Some devices show a circle as a guide. */
  crop?: { width: number; height: number };
  /** Also returns the picture as Base64. */
  withData?: boolean;
}

/** `cancelled` isn't an error. Every chosen picture has a `uri`. */
export interface PickedImage {
  cancelled?: true;
  error?: Error;
  uri?: string;
  fileName?: string;
  mimeType?: string;
  /** Base64, if requested. */
  data?: string;
}

export type PickImage = (options?: PickImageOptions) => Promise<PickedImage>;

/**
 * Draws a picture again, upright and with its longer side at most this many pixels. The new file lacks what cameras add to
 * pictures, such as the place. A PNG stays a PNG, and everything else becomes a JPEG.
 */
export type RedrawImage = (picture: { uri: string; mimeType?: string }, longestSide: number) => Promise<{ uri: string; mimeType: string }>;
