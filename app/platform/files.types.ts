export interface Download {
  url: string;
  /** An older file of this name is replaced. */
  name: string;
  headers?: Record<string, string>;
}

export interface Files {
  /** Resolves with the local address of the file, which stays valid after a restart. */
  download: (file: Download) => Promise<string>;
  exists: (localUri: string) => Promise<boolean>;
  /** Removes a downloaded file by its name; one that is not there is no failure. */
  remove: (name: string) => Promise<void>;
  /** The media type of a local file whose address has no ending; empty where the ending tells it. */
  typeOf: (localUri: string) => Promise<string>;
  /** Sends the bytes of a local file to a foreign address with exactly these headers. */
  put: (url: string, localUri: string, headers: Record<string, string>) => Promise<void>;
}
