export interface PickImageOptions {
  /** Heading of the chooser where the device shows one. */
  title?: string;
  source?: 'library' | 'camera';
  /** Cut to this size; a circle is shown as a guide where the device has one. */
  crop?: { width: number; height: number };
  /** Adds the picture's bytes as Base64 text. */
  withData?: boolean;
}

/** Cancelling is no failure. A picked picture has its `uri`. */
export interface PickedImage {
  cancelled?: true;
  error?: Error;
  uri?: string;
  fileName?: string;
  mimeType?: string;
  /** Base64 text, when asked for. */
  data?: string;
}

export type PickImage = (options?: PickImageOptions) => Promise<PickedImage>;
