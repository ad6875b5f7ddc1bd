export interface ShareContent {
  title: string;
  message: string;
  subject: string;
  url?: string;
  urls?: readonly string[];
}

/** Rejects if the user dismisses the share sheet, or if it can't open. */
export type OpenShareSheet = (content: ShareContent) => Promise<unknown>;
