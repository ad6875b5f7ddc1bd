/*
 * Simulates a card reader in development builds and rejects every call in other builds. Simulated
 * payments and settings each open a modal dialog and wait for the tester's choice. The settings
 * dialog changes a connection flag, which authorizing and paying check first.
 */
import type { CardReader, ReaderLocation } from './card-reader.types';

/**
 * The first entry is the fallback: authorizing without an id, or with one that isn't listed, such
 * as "west", gives "north".
 */
const LOCATIONS: readonly ReaderLocation[] = [
  { id: 'north', name: 'Council office' },
  { id: 'fair', name: 'Harvest fair' },
];
const DAY = 24 * 60 * 60 * 1000;

/** Shows a dialog above everything else on the page, like the payment service's own screens. */
const ask = <Answer extends string>(title: string, answers: readonly Answer[]): Promise<Answer | undefined> =>
  new Promise((resolve) => {
    const dialog = document.createElement('dialog');
    dialog.setAttribute('aria-label', title);
    dialog.style.cssText = 'border:0;border-radius:12px;padding:24px;font:16px sans-serif;max-width:280px;text-align:center';
    const heading = document.createElement('p');
    heading.textContent = title;
    dialog.append(heading);
    for (const answer of answers) {
      const button = document.createElement('button');
      button.textContent = answer;
      button.style.cssText = 'display:block;width:100%;min-height:44px;margin-top:8px;font:inherit';
      // Closing with the label stores it as the dialog's returnValue and triggers onclose, the one
      // place where the promise resolves.
      button.onclick = () => dialog.close(answer);
      dialog.append(button);
    }
    dialog.onclose = () => {
      dialog.remove();
      // After Escape, returnValue matches no label, so the result is undefined.
      resolve(answers.find((answer) => answer === dialog.returnValue));
    };
    document.body.append(dialog);
    dialog.showModal();
  });

const fail = (message: string): never => {
  throw new Error(message);
};

/**
 * Kept only in memory, so a reload connects the reader again.
 */
let isConnected = true;

/** Browsers have no card reader. Test builds simulate one, and the tester chooses the result of each payment. */
const testReader: CardReader = {
  authorize: async (locationId) => {
    // Thrown inside an async method, this reaches the caller as a rejected promise.
    if (!isConnected) fail('The card reader is not connected');
    return {
      location: LOCATIONS.find(({ id }) => id === locationId) ?? LOCATIONS[0]!,
      mobileAuthCode: 'test-mobile-code',
      seller: {
        AuthorizationCode: 'test-code',
        token: 'pay-token-1',
        AuthorizationCodeExpires_at: new Date(Date.now() + DAY).toISOString(),
        councilNumber: '077',
        YouthFullName: '',
      },
    };
  },
  deauthorize: async () => undefined,
  // A copy, so that callers can't change the list that authorize searches.
  listLocations: async () => [...LOCATIONS],
  takePayment: async (amount) => {
    if (!isConnected) fail('The card reader is not connected');
    const title = `Test card reader: $${amount.toFixed(2)}`;
    const answer = await ask(title, ['Accept', 'Refuse', 'Lose the connection', 'Cancel']);
    if (answer === 'Refuse') fail('The card was refused');
    if (answer === 'Lose the connection') fail('The connection to the card reader was lost');
    // Covers Cancel as well as Escape, which gives undefined. Only an explicit Accept counts as
    // paid.
    if (answer !== 'Accept') fail('The payment was cancelled');
    return { transactionId: crypto.randomUUID(), amount };
  },
  openSettings: async () => {
    const answer = await ask(`Test card reader: ${isConnected ? 'connected' : 'not connected'}`, ['Connect', 'Disconnect', 'Close']);
    // Close and Escape leave the flag as it was.
    if (answer === 'Connect' || answer === 'Disconnect') isConnected = answer === 'Connect';
  },
};

const unavailable = (): Promise<never> => Promise.reject(new Error('No card reader is available in the browser'));

/** The released application must never treat a simulated payment as a real one. */
export const cardReader: CardReader =
  process.env.EXPO_PUBLIC_ENVIRONMENT === 'development'
    ? testReader
    : { authorize: unavailable, deauthorize: unavailable, listLocations: unavailable, takePayment: unavailable, openSettings: unavailable };
