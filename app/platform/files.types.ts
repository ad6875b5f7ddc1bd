export interface Download {
  url: string;
  /** Replaces an existing file with this name. */
  name: string;
  headers?: Record<string, string>;
}

export interface Files {
  /** Resolves with the file's local URI. Pass it to `locate` to find the file later. */
  download: (file: Download) => Promise<string>;
  /**
   * The current URI of a downloaded file, or undefined if it no longer exists. An update of the application moves its
   * folder.
   */
  locate: (localUri: string) => Promise<string | undefined>;
  /** Deletes the downloaded files whose names match. */
  remove: (isMeant: (name: string) => boolean) => Promise<void>;
  /** The media type of a local file without a file extension. Empty if the extension shows the type. */
  typeOf: (localUri: string) => Promise<string>;
  /** Uploads a local file to an external URL with exactly these headers. If it is refused, the error has the `status`. */
  put: (url: string, localUri: string, headers: Record<string, string>) => Promise<void>;
}
