import type { BrowserContext, Page } from 'playwright-core';
import { median } from './report';
import type { Figure } from './report';
import { scroll, untilAtRest, workOf, workOfEvent } from './work';
import type { Work } from './work';

const RUNS = 9;
/** Milliseconds of one frame at 60 a second. */
const FRAME = 1000 / 60;

const repeat = async (measure: (run: number) => Promise<Work>): Promise<Work[]> => {
  const works: Work[] = [];
  for (let run = 0; run <= RUNS; run += 1) works.push(await measure(run));
  // Leaves out the first run, because the browser still compiles the code.
  return works.slice(1);
};

const own = (works: readonly Work[]): number => median(works.map((work) => work.own));
const droppedFrames = ({ tasks }: Work): number => tasks.reduce((sum, task) => sum + Math.floor(task / FRAME), 0);

/** Measures from the press on a scout in the list to their record, which is stored on the device. */
export const benchScout = async (context: BrowserContext, origin: string): Promise<Figure[]> => {
  const page = await context.newPage();
  await page.goto(origin);
  await page.getByRole('tab', { name: 'My Scouts' }).click();
  const scout = page.getByTestId('scout-202');
  const open = (isReady: string) => workOfEvent(page, 'click', () => scout.click(), isReady);
  const works = await repeat(async () => {
    const work = await open(`return document.querySelector('[data-testid="open-passbook"]') !== null`);
    await page.getByRole('button', { name: 'go back' }).last().click();
    await page.getByTestId('open-passbook').waitFor({ state: 'detached' });
    return work;
  });
  await page.close();
  return [{ name: 'press on a scout to the readable record, own work', value: own(works), unit: 'ms', limit: 100 }];
};

/**
 * Measures from the press on a checkbox to the drawn tick, and from sending a comment to seeing it, on the rank with the
 * most requirements.
 */
export const benchTick = async (context: BrowserContext, origin: string): Promise<Figure[]> => {
  const page = await context.newPage();
  await page.goto(origin);
  await page.getByRole('tab', { name: 'Advancements' }).click();
  await page.getByTestId('see-all-ranks-button').click();
  await page.getByRole('button', { name: /^Ridge Scout/ }).click();
  await page.getByText(/^Be the cook of your patrol/).click();
  const box = page.getByRole('checkbox').first();
  const works = await repeat((run) => {
    const isReady = `return document.querySelector('[role="checkbox"]').getAttribute('aria-checked') === '${run % 2 === 0}'`;
    return workOfEvent(page, 'click', () => box.click(), isReady);
  });
  const comments = await repeat(async (run) => {
    await page.getByLabel('Comment', { exact: true }).last().fill(`Bench ${run}.`);
    return workOfEvent(
      page,
      'click',
      () => page.getByText('Add Comment').last().click(),
      `return document.body.textContent.includes('Bench ${run}.')`,
    );
  });
  await page.close();
  return [
    { name: 'press on a tick box to the drawn tick, own work', value: own(works), unit: 'ms', limit: FRAME },
    { name: 'press on "Add Comment" to the drawn comment, own work', value: own(comments), unit: 'ms', limit: 50 },
  ];
};

const openList = async (context: BrowserContext, address: string, list: string): Promise<Page> => {
  const page = await context.newPage();
  await page.goto(address);
  await page.locator(list).waitFor();
  return page;
};

/** The elements that scroll. */
const LISTS = {
  rows: '[data-testid="bench-list-testId"]',
  roster: '[data-testid="bench-list-testId"]',
  badges: '[data-testid="bench-list-testId"]',
  events: '[data-testid="events-list"]',
};

/** Measures a fast scroll and a search in the application's list with many rows. */
export const benchList = async (context: BrowserContext, origin: string, kind: keyof typeof LISTS, rows: number): Promise<Figure[]> => {
  const list = LISTS[kind];
  const page = await openList(context, `${origin}/#${kind}`, list);
  const scrolls = await repeat(() => workOf(page, () => scroll(page, list)));
  const field = page.getByRole('searchbox');
  const searches = await repeat(async (run) => {
    const number = String(rows - run);
    const work = await workOfEvent(
      page,
      'input',
      () => field.fill(number),
      `return document.querySelector('${list}').textContent.includes(' ${number}')`,
    );
    await field.fill('');
    await page.getByText(/ 1$/).first().waitFor();
    // The long list still renders rows ahead. That must not count as work of the next search.
    await untilAtRest(page, list);
    return work;
  });
  await page.close();
  return [
    { name: `${rows} ${kind}: frames dropped in a scroll of 120`, value: median(scrolls.map(droppedFrames)), unit: 'frames', limit: 2 },
    { name: `${rows} ${kind}: search, own work`, value: own(searches), unit: 'ms', limit: 50 },
  ];
};
