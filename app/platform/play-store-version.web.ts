/** A web page is always as new as its server. */
export const getPlayStoreVersion: ((appId: string) => Promise<string>) | undefined = undefined;
