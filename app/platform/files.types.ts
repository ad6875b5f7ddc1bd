export interface Download {
  url: string;
  /** An older file of this name is replaced. */
  name: string;
  headers?: Record<string, string>;
}

export interface Files {
  /** Resolves with the local address of the file, for `locate` to find again later. */
  download: (file: Download) => Promise<string>;
  /** Where a downloaded file lies today, or undefined when it is gone: an update moves the application's folder. */
  locate: (localUri: string) => Promise<string | undefined>;
  /** Removes those of the downloaded files whose names are meant. */
  remove: (isMeant: (name: string) => boolean) => Promise<void>;
  /** The media type of a local file whose address has no ending; empty where the ending tells it. */
  typeOf: (localUri: string) => Promise<string>;
  /** Sends the bytes of a local file to a foreign address with exactly these headers. */
  put: (url: string, localUri: string, headers: Record<string, string>) => Promise<void>;
}
