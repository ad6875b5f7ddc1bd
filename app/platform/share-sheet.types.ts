export interface ShareContent {
  title: string;
  message: string;
  subject: string;
  url?: string;
  urls?: readonly string[];
}

/** Fails when the user dismisses the sheet or it cannot open. */
export type OpenShareSheet = (content: ShareContent) => Promise<unknown>;
