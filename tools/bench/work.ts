import type { Page } from 'playwright-core';

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  ts: number;
  dur?: number;
  tdur?: number;
}

export interface Work {
  /** Processor time of the page's main thread, milliseconds: other programs on the machine hardly change it. */
  own: number;
  /** Longest single task, the same way. */
  longest: number;
  /** By the clock, waiting included. */
  clock: number;
}

const CATEGORIES = ['toplevel', 'blink.user_timing'];
const BEGIN = 'bench-begin';
const END = 'bench-end';

/** Marks a moment; `what` is called in the page when the frame after it has been drawn. */
export const markDrawn = (page: Page): Promise<void> =>
  page.evaluate(
    (name) =>
      new Promise<void>((resolve) => {
        requestAnimationFrame(() =>
          setTimeout(() => {
            performance.mark(name);
            resolve();
          }),
        );
      }),
    END,
  );

/** In each new page: the first moment at which `isReady` holds is marked once its frame is drawn. */
export const watchFor = (page: Page, isReady: string): Promise<unknown> =>
  page.addInitScript(`{
    performance.mark('${BEGIN}');
    const isReady = () => { ${isReady} };
    const watch = new MutationObserver(() => {
      if (!document.body || !isReady()) return;
      watch.disconnect();
      requestAnimationFrame(() => setTimeout(() => { performance.mark('${END}'); globalThis.isBenchDone = true; }));
    });
    watch.observe(document, { childList: true, subtree: true, attributes: true });
  }`);

/** What the main thread did between the two marks that `act` leaves. */
export const workOf = async (page: Page, act: () => Promise<unknown>): Promise<Work> => {
  const browser = page.context().browser();
  if (!browser) throw new Error('The page has no browser.');
  await browser.startTracing(page, { categories: CATEGORIES });
  await act();
  const events = (JSON.parse((await browser.stopTracing()).toString()) as { traceEvents: TraceEvent[] }).traceEvents;
  const end = events.findLast(({ name }) => name === END);
  const begin = events.findLast(({ name, pid }) => name === BEGIN && pid === end?.pid);
  if (!begin || !end) throw new Error('The trace lacks a mark.');
  const tasks = events
    .filter(({ name, pid, tid, ts, dur = 0 }) =>
      name === 'ThreadControllerImpl::RunTask' && pid === end.pid && tid === end.tid && ts + dur > begin.ts && ts < end.ts)
    .map(({ dur = 0, tdur = dur }) => tdur / 1000);
  return {
    own: tasks.reduce((sum, task) => sum + task, 0),
    longest: Math.max(0, ...tasks),
    clock: (end.ts - begin.ts) / 1000,
  };
};

/** From a press to the drawn answer: `answered` is what a locator of the answer waits for. */
export const workOfPress = (page: Page, selector: string, isReady: string): Promise<Work> =>
  workOf(page, async () => {
    await page.evaluate(
      ([begin, end, condition]) => {
        const test = new Function(condition as string) as () => boolean;
        const bench = globalThis as { isBenchDone?: boolean };
        bench.isBenchDone = false;
        const finish = () =>
          requestAnimationFrame(() =>
            setTimeout(() => {
              performance.mark(end as string);
              bench.isBenchDone = true;
            }),
          );
        const watch = new MutationObserver(() => {
          if (!test()) return;
          watch.disconnect();
          finish();
        });
        addEventListener(
          'click',
          () => {
            performance.mark(begin as string);
            watch.observe(document.body, { childList: true, subtree: true, attributes: true, characterData: true });
          },
          { capture: true, once: true },
        );
      },
      [BEGIN, END, isReady],
    );
    await page.locator(selector).last().click();
    await page.waitForFunction(() => (globalThis as { isBenchDone?: boolean }).isBenchDone);
  });
