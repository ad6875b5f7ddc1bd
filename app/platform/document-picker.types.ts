export interface PickedDocument {
  uri: string;
  name: string;
  mimeType?: string;
  /** In bytes, if known. */
  size?: number;
}

/** Lets the user choose one document of the given MIME types. Resolves with undefined if they cancel. */
export type PickDocument = (types?: readonly string[]) => Promise<PickedDocument | undefined>;
