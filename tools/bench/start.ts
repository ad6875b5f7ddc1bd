/*
 * Measures how long the application takes to start, as a ratio to an empty application, which
 * cancels out much of the machine's speed. Each start opens a new page in the given context, so
 * stored data carries over, and the medians of alternating runs become the figures.
 */
import type { BrowserContext } from 'playwright-core';
import { median } from './report';
import type { Figure } from './report';
import { IS_DONE, watchFor, workOf } from './work';
import type { Work } from './work';

const RUNS = 9;

/** A screen that only shows a progress indicator doesn't count. */
const HAS_TABS = `
  const tabs = document.querySelectorAll('[role="tab"], [role="tablist"] a');
  return tabs.length > 1 && !document.querySelector('[role="progressbar"]');`;

export interface Start {
  origin: string;
  context: BrowserContext;
}

const startOnce = async ({ origin, context }: Start): Promise<Work> => {
  const page = await context.newPage();
  // Must come before `goto`, because the script only takes effect in documents loaded later.
  await watchFor(page, HAS_TABS);
  const work = await workOf(page, async () => {
    await page.goto(origin);
    // Playwright otherwise checks in every animation frame, which would add to the measured work.
    await page.waitForFunction(IS_DONE, undefined, { polling: 100 });
  });
  await page.close();
  return work;
};

/** Measures from the stored session to the main screen, alternately with an empty application that has the same libraries. */
export const benchStart = async (application: Start, empty: Start): Promise<Figure[]> => {
  // These two results are dropped, so first-time work such as filling caches stays out of the
  // medians.
  await startOnce(application);
  await startOnce(empty);
  const works: Work[] = [];
  const emptyWorks: Work[] = [];
  for (let run = 0; run < RUNS; run += 1) {
    works.push(await startOnce(application));
    emptyWorks.push(await startOnce(empty));
  }
  // With 480 ms against 320 ms the ratio is 1.5, within the limit of 1.6.
  const own = median(works.map((work) => work.own));
  const emptyOwn = median(emptyWorks.map((work) => work.own));
  return [
    {
      name: 'start, own work against an empty application',
      value: own / emptyOwn,
      unit: 'times',
      limit: 1.6,
      note: `${own.toFixed(0)} to ${emptyOwn.toFixed(0)} ms`,
    },
    {
      name: 'start by the clock',
      value: median(works.map((work) => work.clock)),
      unit: 'ms',
      note: `empty ${median(emptyWorks.map((work) => work.clock)).toFixed(0)} ms`,
    },
  ];
};
