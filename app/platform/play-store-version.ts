import { platformName } from './platform-name';

const fetchVersion = async (appId: string): Promise<string> => {
  const page = await fetch(`https://play.google.com/store/apps/details?id=${encodeURIComponent(appId)}&hl=en`, {
    credentials: 'omit',
  });
  // The store has no lookup service; its page carries the version in a list of its own.
  const version = /\[\[\["(\d+(?:\.\d+)+)"\]\]/.exec(await page.text())?.[1];
  if (!version) throw new Error('The store names no version');
  return version;
};

/** Asks the Play store for the newest version; absent where that store doesn't serve the device. */
export const getPlayStoreVersion: ((appId: string) => Promise<string>) | undefined = platformName === 'android' ? fetchVersion : undefined;
