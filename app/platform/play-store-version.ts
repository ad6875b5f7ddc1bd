import { platformName } from './platform-name';

const fetchVersion = async (appId: string): Promise<string> => {
  const page = await fetch(`https://play.google.com/store/apps/details?id=${encodeURIComponent(appId)}&hl=en`, {
    credentials: 'omit',
  });
  // The Play store has no API for this, but the web page of the application contains its version in a list.
  const version = /\[\[\["(\d+(?:\.\d+)+)"\]\]/.exec(await page.text())?.[1];
  if (!version) throw new Error('The store names no version');
  return version;
};

/** Reads the latest version from the Play store. Undefined on platforms without that store. */
export const getPlayStoreVersion: ((appId: string) => Promise<string>) | undefined = platformName === 'android' ? fetchVersion : undefined;
