import { testDevice } from './test-hook';

const inPage = /^(mailto|tel|sms):/i;
const allowed = /^(https?|mailto|tel|sms|blob):/i;

/** A page hands links of other applications to nobody it could ask, so only the common ones count. */
export const canOpenUrl = async (url: string): Promise<boolean> => allowed.test(url);

export const openUrl = async (url: string): Promise<void> => {
  // A "javascript:" link in a service's text would otherwise run inside this page.
  if (!allowed.test(url)) throw new Error('Provided URL can not be handled');
  if (testDevice) testDevice.opened.push(url);
  else if (inPage.test(url)) location.href = url;
  else window.open(url, '_blank', 'noopener,noreferrer');
};

export const phoneUrl = (number: string): string => `tel:${number}`;
