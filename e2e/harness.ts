import assert from 'node:assert/strict';
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';
import { chromium, type Browser, type BrowserContext, type Page } from 'playwright-core';
import type { TestDevice } from '../app/platform/test-hook';
import { findChromium } from '../tools/chromium.mjs';
import { startServer } from '../dev-services/server';

const BUILD = process.env.TEST_BUILD ?? 'dist/test';

export interface Call {
  at: number;
  method: string;
  path: string;
  query: string;
  headers: Record<string, string>;
  body: unknown;
  status: number;
}

/** The services and the browser of one journey. Parallel journeys share nothing. */
export interface Journey {
  origin: string;
  page: Page;
  context: BrowserContext;
  /** Warnings and errors of the page so far. */
  complaints: string[];
  control: (call: string, body?: unknown) => Promise<unknown>;
  calls: (method: string, path: RegExp) => Promise<Call[]>;
  /** A second device: its own storage, the same services. */
  otherDevice: () => Promise<Page>;
  close: () => Promise<void>;
}

/**
 * Lets the switch for the network also tell the pages. The browser doesn't, on a computer without any network. Elsewhere, it
 * may do so a moment before it stops their requests, which then still reach the services.
 */
const reportSwitch = (context: BrowserContext): void => {
  const setOffline = context.setOffline.bind(context);
  const tell = (isOffline: boolean) => {
    const { __trevanaDevice: device } = window as { __trevanaDevice?: TestDevice };
    if (device) device.online = isOffline ? false : undefined;
    window.dispatchEvent(new Event(isOffline ? 'offline' : 'online'));
  };
  context.setOffline = async (isOffline) => {
    await setOffline(isOffline);
    await Promise.all(context.pages().map((page) => page.evaluate(tell, isOffline)));
  };
};

const EXPECTED = /Failed to load resource|net::ERR_/;

export const startJourney = async ({ width = 412, height = 860, timezoneId = 'America/Chicago' } = {}): Promise<Journey> => {
  const server = await startServer({ port: 0, control: true, staticFolder: BUILD });
  const browser: Browser = await chromium.launch({ executablePath: findChromium() });
  const complaints: string[] = [];
  const newDevice = async (): Promise<{ context: BrowserContext; page: Page }> => {
    const context = await browser.newContext({ viewport: { width, height }, locale: 'en-US', timezoneId });
    // The smallest builds of the browser have no PDF viewer. Journeys only look at the document that the viewer would get.
    await context.addInitScript(() => Object.defineProperty(navigator, 'pdfViewerEnabled', { value: true }));
    reportSwitch(context);
    const page = await context.newPage();
    page.setDefaultTimeout(30_000);
    page.on('console', (message) => {
      if (['error', 'warning'].includes(message.type()) && !EXPECTED.test(message.text())) complaints.push(message.text());
    });
    page.on('pageerror', (error) => complaints.push(error.message));
    return { context, page };
  };
  const { context, page } = await newDevice();
  const control = async (call: string, body?: unknown): Promise<unknown> => {
    const answer = await fetch(`${server.origin}/__control/${call}`, {
      method: body === undefined ? 'GET' : 'POST',
      ...(body === undefined ? {} : { body: JSON.stringify(body), headers: { 'Content-Type': 'application/json' } }),
    });
    return answer.json();
  };
  return {
    origin: server.origin,
    page,
    context,
    complaints,
    control,
    calls: async (method, path) => ((await control('log')) as Call[]).filter((call) => call.method === method && path.test(call.path)),
    otherDevice: async () => (await newDevice()).page,
    close: async () => {
      await browser.close();
      await server.close();
    },
  };
};

/** Waits until `read` returns a value that passes, so that a test never sleeps for a fixed time. */
export const eventually = async <T>(read: () => Promise<T>, passes: (value: T) => boolean, seconds = 20): Promise<T> => {
  const end = Date.now() + seconds * 1000;
  for (;;) {
    const value = await read();
    if (passes(value)) return value;
    if (Date.now() > end) throw new Error(`Still not so after ${seconds} s: ${JSON.stringify(value)?.slice(0, 500)}`);
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
};

/** Waits until the browser has stored the application. From then on, it also starts without a network. */
export const installed = (page: Page): Promise<unknown> =>
  eventually(
    () => page.evaluate(async () => (await navigator.serviceWorker.getRegistration())?.active?.state),
    (state) => state === 'activated',
    30,
  );

export const press = (page: Page, name: string | RegExp): Promise<void> => page.getByRole('button', { name }).last().click();

/** Opens a youth from the roster of a unit. Only then do users see the youth as their leader. */
export const openYouthAsLeader = async (page: Page, unit: string, youth: number): Promise<void> => {
  await page.getByTestId('Scouts-tab').click();
  await page.getByTestId(`unit-${unit}`).click();
  await page.getByTestId(`youth-${youth}`).click();
};

/** Lets a test send a request as another device of the user who made this call. */
export const headersOf = (call: Call | undefined): Record<string, string> => ({
  Authorization: call?.headers.authorization ?? '',
  'Content-Type': 'application/json',
});

/**
 * Fills the device, now and after every reload: records can be read and deleted, but not written. `tables` limits this to the
 * general storage ("records") or the keychain ("credentials").
 */
export const fillDevice = async (page: Page, tables = ['records', 'credentials']): Promise<void> => {
  const refuseWrites = (full: string[]): void => {
    const { prototype } = IDBObjectStore;
    for (const name of ['add', 'put'] as const) {
      const write = prototype[name];
      prototype[name] = function (this: IDBObjectStore, ...input) {
        const isFull = full.includes(this.name) && !localStorage.getItem('hasRoom');
        if (isFull) throw new DOMException('The device is full', 'QuotaExceededError');
        return write.apply(this, input);
      };
    }
  };
  await page.addInitScript(refuseWrites, tables);
  await page.evaluate(refuseWrites, tables);
};

/** Ends what `fillDevice` began. */
export const makeRoom = (page: Page): Promise<void> => page.evaluate(() => localStorage.setItem('hasRoom', 'true'));

/** Ends what `makeRoom` began. */
export const useUpRoom = (page: Page): Promise<void> => page.evaluate(() => localStorage.removeItem('hasRoom'));

/** For each subscribed device, the people and topics that it follows. */
export const readFollowed = async ({ control }: Pick<Journey, 'control'>): Promise<object[]> =>
  ((await control('state')) as { subscriptions: { topics: object }[] }).subscriptions.map(({ topics }) => topics);

/** Waits until the first device follows exactly these people and topics. */
export const untilFollowed = (journey: Pick<Journey, 'control'>, topics: object): Promise<unknown> =>
  eventually(
    async () => JSON.stringify((await readFollowed(journey))[0]),
    (found) => found === JSON.stringify(topics),
  );

/** Opens the settings of a youth. */
export const openSettings = (page: Page): Promise<void> => page.getByRole('tab', { name: 'Settings' }).last().click();

export const switchUser = async (page: Page): Promise<void> => {
  await openSettings(page);
  await page
    .getByText(/^switch user$/i)
    .last()
    .click();
};

/** Starts from the settings, of a youth or an adult. */
export const logOut = async (page: Page): Promise<void> => {
  await page
    .getByText(/^log ?out$/i)
    .last()
    .click();
  await page.getByTestId('logout-Modal-Confirm-button-testId').click();
};

/** Signs in a person for the first time on this device, and passes the settings and the tour unless other steps are given. */
export const signIn = async (page: Page, login: string, steps = ['Maybe Later', 'Get Started', 'Skip Tour']): Promise<void> => {
  await page.getByTestId('username').last().fill(login);
  await page.getByTestId('password').last().fill(`${login}-trail`);
  for (const step of ['Log In', ...steps]) await press(page, step);
};

export const signInFirstTime = async (page: Page, origin: string, login: string): Promise<void> => {
  await page.goto(origin);
  await signIn(page, login);
};

/** Saves a screenshot of each page, the complaints of the pages, and the last calls to the services. */
const saveFailure = async (name: string, { complaints, context, control }: Journey): Promise<void> => {
  const folder = join('test-results', name.replace(/\W+/g, '-').slice(0, 80));
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, 'complaints.txt'), complaints.join('\n'));
  writeFileSync(join(folder, 'calls.json'), JSON.stringify(((await control('log')) as Call[]).slice(-30), null, 2));
  const pages =
    context
      .browser()
      ?.contexts()
      .flatMap((device) => device.pages()) ?? [];
  // A page that hangs has no picture, but the others do.
  await Promise.allSettled(pages.map((page, index) => page.screenshot({ path: join(folder, `page-${index + 1}.png`), timeout: 10_000 })));
  console.error(`What "${name}" looked like when it failed is in ${folder}`);
};

/** A test with its own services and browser. It fails if the browser has logged a warning or an error. */
export const journey = (name: string, steps: (journey: Journey) => Promise<void>, options?: Parameters<typeof startJourney>[0]) =>
  test(name, async () => {
    const started = await startJourney(options);
    try {
      await steps(started);
      assert.deepEqual(started.complaints, []);
    } catch (error) {
      await saveFailure(name, started).catch(console.error);
      throw error;
    } finally {
      await started.close();
    }
  });
