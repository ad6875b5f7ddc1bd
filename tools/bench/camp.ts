/*
 * Measures the application under poor conditions and returns one figure with a limit for each
 * result. The server is first filled with many comments, photos and notifications; then come a
 * first visit over a slow line, idle tabs, a first scout, a long comment list, clearing the
 * notifications and, at the end, starts without answers. Two signed-in contexts, a parent and a
 * youth, are shared by the later measurements, so each of these opens and closes its own page.
 * Times come either from a page that is really slowed down or from a full-speed page, multiplied
 * afterwards.
 */
import type { Browser, BrowserContext, Page } from 'playwright-core';
import { notificationSeed } from '../../dev-services/seed/notifications';
import type { RunningServer } from '../../dev-services/server';
import { median } from './report';
import type { Figure } from './report';
import { signIn } from './sign-in';
import { startSlowLine } from './slow-line';
import { workOfEvent } from './work';
import type { Work } from './work';

/** How much slower an old phone is than this machine. */
const SLOWER = 4;
const RUNS = 5;
/** The shortest time counts, because other programs can only make it longer. */
const best = (values: readonly number[]): number => Math.min(...values);
/**
 * For pages that run at full speed: a median longest task of 50 ms is reported as 200 ms. Don't
 * use it with `openSlowed`, which would count the slowdown twice.
 */
const longestTask = (works: readonly Work[]): number => SLOWER * median(works.map(({ tasks }) => Math.max(...tasks)));

const VIEW = { viewport: { width: 412, height: 860 }, locale: 'en-US' };
const EVENTS = '[data-testid="events-list"] [data-testid^="event"], [data-testid="events-list"] [role="button"]';

/**
 * Waits for each run before it starts the next, so that runs don't compete for the processor.
 */
const repeat = async <Result>(measure: () => Promise<Result>, times = RUNS): Promise<Result[]> => {
  const results: Result[] = [];
  for (let run = 0; run < times; run += 1) results.push(await measure());
  return results;
};

/**
 * The browser itself slows this page down, so times measured on it are used as they are.
 */
const openSlowed = async (context: BrowserContext): Promise<Page> => {
  const page = await context.newPage();
  const device = await context.newCDPSession(page);
  await device.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  return page;
};

const control = (server: RunningServer, call: string, body: unknown): Promise<unknown> =>
  fetch(`${server.origin}/__control/${call}`, { method: 'POST', body: JSON.stringify(body) });

/** Measures from the first request to the login form, with nothing stored yet. */
const benchFirstVisit = async (browser: Browser, server: RunningServer): Promise<Figure[]> => {
  const line = await startSlowLine(server.port);
  const visits = await repeat(async () => {
    // A new context has no cache or storage, which makes every run a first visit.
    const context = await browser.newContext(VIEW);
    const page = await openSlowed(context);
    const start = Date.now();
    // Returns as soon as the navigation is committed. The wait for the form then covers loading
    // and rendering.
    await page.goto(line.origin, { waitUntil: 'commit' });
    await page.getByTestId('password').last().waitFor();
    const form = Date.now() - start;
    // The browser counts this time from the start of the navigation, not from `start`.
    const picture = (await page.evaluate(`performance.getEntriesByName('first-contentful-paint')[0].startTime`)) as number;
    await context.close();
    return { form, picture };
  });
  line.close();
  return [
    { name: 'first visit on a slow line: name and emblem', value: best(visits.map(({ picture }) => picture)), unit: 'ms', limit: 1000 },
    { name: 'first visit on a slow line: sign-in form', value: best(visits.map(({ form }) => form)), unit: 'ms', limit: 6000 },
  ];
};

/** Starts the installed application alternately offline and on a network that accepts every request but answers none. */
const benchSilence = async (context: BrowserContext, server: RunningServer): Promise<Figure[]> => {
  const startOnce = async (): Promise<number> => {
    const page = await openSlowed(context);
    const start = Date.now();
    await page.goto(server.origin, { waitUntil: 'commit' });
    await page.locator(EVENTS).first().waitFor();
    const time = Date.now() - start;
    await page.close();
    return time;
  };
  // This start isn't timed. It runs while the server still answers, so that the application can
  // store what the later starts need.
  await startOnce();
  // The pattern matches every path except those that begin with `/__control`, so the server can
  // still be controlled. The delay of ten minutes is far longer than any start measured here.
  await control(server, 'faults', [{ path: '^/(?!__control)', status: 500, delayMs: 600_000, times: 1_000_000 }]);
  const starts = await repeat(async () => {
    const silent = await startOnce();
    // Applies to the whole context, so it must be undone before the next round's silent start.
    await context.setOffline(true);
    const offline = await startOnce();
    await context.setOffline(false);
    return { silent, offline };
  });
  // Each kind of start keeps its own shortest time. 1200 ms silent against 1000 ms offline gives a
  // ratio of 1.2.
  const [silent, offline] = [best(starts.map((start) => start.silent)), best(starts.map((start) => start.offline))];
  return [
    { name: 'start on a silent network: known events', value: silent, unit: 'ms', limit: 3000 },
    {
      name: 'start on a silent network against offline',
      value: silent / offline,
      unit: 'times',
      limit: 1.2,
      note: `offline ${offline} ms`,
    },
  ];
};

/** Measures the processor time of each main tab while nobody touches it. */
const benchIdle = async (context: BrowserContext, origin: string, who: string): Promise<Figure[]> => {
  const page = await context.newPage();
  await page.goto(origin);
  const tabs = page.locator('[data-testid$="-tab"]');
  await tabs.first().waitFor();
  const device = await context.newCDPSession(page);
  // Counts the time that the thread really worked, so other programs on the machine affect it
  // less.
  await device.send('Performance.enable', { timeDomain: 'threadTicks' });
  // The metric is a running total in seconds, so only the difference between two readings is
  // useful. If it is missing, the share becomes NaN.
  const worked = async (): Promise<number> =>
    (await device.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN;
  const figures: Figure[] = [];
  for (const tab of await tabs.all()) {
    await tab.click();
    // Lets the work of opening the tab finish before the first reading.
    await page.waitForTimeout(4000);
    const before = await worked();
    await page.waitForTimeout(3000);
    // 0.06 seconds of work within the 3 seconds gives 2 percent.
    const share = (100 * ((await worked()) - before)) / 3;
    figures.push({ name: `${who}, ${await tab.getAttribute('aria-label')}: processor while idle`, value: share, unit: '%', limit: 2 });
  }
  await page.close();
  return figures;
};

/** Opens the first scout after a start, when the scout's screens render for the first time. */
const benchFirstScout = async (context: BrowserContext, origin: string): Promise<Figure> => {
  const works = await repeat(async () => {
    // A new page for each run, because the screens would already have rendered once in an old one.
    const page = await context.newPage();
    await page.goto(origin);
    await page.getByRole('tab', { name: 'My Scouts' }).click();
    const scout = page.getByTestId('scout-202');
    await scout.waitFor();
    // Keeps the remaining work of the start out of the click's measurement.
    await page.waitForTimeout(2000);
    const work = await workOfEvent(
      page,
      'click',
      () => scout.click(),
      `return document.querySelector('[data-testid="open-passbook"]') !== null`,
    );
    await page.close();
    return work;
  });
  return { name: 'first scout of a session: longest task, slowed', value: longestTask(works), unit: 'ms', limit: 300 };
};

const PIXEL = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

/**
 * Every third comment has a photo, from the first to the 199th, which makes 67 photos. The two
 * authors take turns.
 */
const comments = Array.from({ length: 200 }, (_, place) => ({
  id: 7001 + place,
  scoutUserId: 202,
  authorUserId: place % 2 ? 100 : 202,
  advancementType: 'ranks',
  advancementId: 5,
  userAwardId: null,
  requirementId: null,
  text: `Remark ${place + 1} about the hike and what is left to do.`,
  dateCreated: '2026-01-02',
  photos: place % 3 ? [] : [{ id: 9001 + place, path: `comments/${place}` }],
}));
const files = Object.fromEntries(comments.flatMap(({ photos }) => photos.map(({ path }) => [path, { type: 'image/png', content: PIXEL }])));
const notifications = Array.from({ length: 150 }, (_, place) => ({ ...notificationSeed()[0], id: `b-${place}` }));

const benchComments = async (context: BrowserContext, origin: string): Promise<Figure[]> => {
  const photos = new Set<string>();
  // Listens before the page opens, so that no request is missed. The set counts a photo once, even
  // though the rank is opened five times.
  context.on('request', (request) => request.url().includes('/files/comments/') && photos.add(request.url()));
  const page = await context.newPage();
  await page.goto(origin);
  await page.getByRole('tab', { name: 'Advancements' }).click();
  await page.getByTestId('see-all-ranks-button').click();
  const works = await repeat(async () => {
    const rank = page.getByRole('button', { name: /^Beacon Scout/ });
    // The space after the number matters: without it, "Remark 10" would match too.
    const work = await workOfEvent(page, 'click', () => rank.click(), `return document.body.textContent.includes('Remark 1 ')`);
    await page.waitForTimeout(1000);
    await page.getByRole('button', { name: 'go back' }).last().click();
    // The old comments must be gone, or the next run would find its text at once and measure
    // nothing.
    await page.getByText('Remark 1 ').waitFor({ state: 'detached' });
    return work;
  });
  await page.close();
  return [
    {
      name: 'rank with 200 comments: photos loaded before a scroll',
      value: photos.size,
      unit: 'photos',
      limit: 6,
      note: `of ${Object.keys(files).length}`,
    },
    { name: 'rank with 200 comments: longest task, slowed', value: longestTask(works), unit: 'ms', limit: 300 },
  ];
};

/** Counts the page's writes to the device storage from now on. */
const COUNT_WRITES = `{
  globalThis.benchWrites = 0;
  const { put } = IDBObjectStore.prototype;
  IDBObjectStore.prototype.put = function (...input) {
    globalThis.benchWrites += 1;
    return put.apply(this, input);
  };
}`;

const benchClearAll = async (context: BrowserContext, server: RunningServer): Promise<Figure[]> => {
  const page = await context.newPage();
  await page.goto(server.origin);
  await page.getByRole('tab', { name: 'Account' }).click();
  await page.getByTestId('open-notifications').click();
  const button = page.getByRole('button', { name: 'Clear All' });
  await button.waitFor();
  await page.waitForTimeout(3000);
  // Installed only after the page has settled, so that writes from the start don't count.
  await page.evaluate(COUNT_WRITES);
  // Starts to wait before the click, because a quick response could otherwise arrive unnoticed.
  const refreshed = page.waitForResponse(
    (response) => response.request().method() === 'GET' && response.url().includes('/notifications/history/'),
  );
  const work = await workOfEvent(page, 'click', () => button.click(), `return document.body.textContent.includes('no new notifications')`);
  await refreshed;
  // Leaves time for the writes that follow the refreshed list.
  await page.waitForTimeout(1000);
  const writes = (await page.evaluate('globalThis.benchWrites')) as number;
  await page.close();
  return [
    { name: '"Clear All" with 150 unread: press to the empty list, slowed', value: SLOWER * work.own, unit: 'ms', limit: 1000 },
    // One write for all the read marks, and one for the list that the service sends afterwards.
    { name: '"Clear All" with 150 unread: writes on the device', value: writes, unit: 'writes', limit: 2 },
  ];
};

/** Measures a slow or silent network, an old phone and years of data. `server` accepts control calls. */
export const benchCamp = async (browser: Browser, server: RunningServer): Promise<Figure[]> => {
  // Must come before the sign-ins and all measurements, which rely on this data.
  await control(server, 'reset', { seed: { comments, files, notifications } });
  const figures = await benchFirstVisit(browser, server);
  const [adult, youth] = [await browser.newContext(VIEW), await browser.newContext(VIEW)];
  await signIn(adult, server.origin, 'robin');
  await signIn(youth, server.origin, 'rowan');
  figures.push(
    ...(await benchIdle(youth, server.origin, 'youth')),
    ...(await benchIdle(adult, server.origin, 'parent')),
    await benchFirstScout(adult, server.origin),
    ...(await benchComments(youth, server.origin)),
    ...(await benchClearAll(adult, server)),
    // Must be last, because the server stops answering.
    ...(await benchSilence(adult, server)),
  );
  await Promise.all([adult.close(), youth.close()]);
  return figures;
};
