import { testDevice } from './test-hook';

const inPage = /^(mailto|tel|sms):/i;
const allowed = /^(https?|mailto|tel|sms|blob):/i;

/** Browsers can't tell whether an application would open a link, so only common schemes are allowed. */
export const canOpenUrl = async (url: string): Promise<boolean> => allowed.test(url);

export const openUrl = async (url: string): Promise<void> => {
  // Otherwise a "javascript:" link in a service's text would run inside this page.
  if (!allowed.test(url)) throw new Error('Provided URL can not be handled');
  if (testDevice) testDevice.opened.push(url);
  else if (inPage.test(url)) location.href = url;
  else window.open(url, '_blank', 'noopener,noreferrer');
};

export const phoneUrl = (number: string): string => `tel:${number}`;
