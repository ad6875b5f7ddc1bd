export interface PickedDocument {
  uri: string;
  name: string;
  mimeType?: string;
  /** In bytes, where the device tells it. */
  size?: number;
}

/** One document of the given MIME types; nothing when the user cancels. */
export type PickDocument = (types?: readonly string[]) => Promise<PickedDocument | undefined>;
