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
  /** Processor time of the page's main thread, in ms. Other programs on the machine hardly change it. */
  own: number;
  /** The same for each task. */
  tasks: number[];
  /** The elapsed time, including waiting. */
  clock: number;
}

const CATEGORIES = ['toplevel', 'blink.user_timing'];
const BEGIN = 'bench-begin';
const END = 'bench-end';
/** Runs in the page. The current frame counts as drawn once the task after it runs. */
const MARK_END = `requestAnimationFrame(() => setTimeout(() => { performance.mark('${END}'); globalThis.isBenchDone = true; }));`;
export const IS_DONE = 'globalThis.isBenchDone === true';

/** Prepares each new page to set the end mark when the first frame in which `isReady` holds has been drawn. */
export const watchFor = (page: Page, isReady: string): Promise<unknown> =>
  page.addInitScript(`{
    performance.mark('${BEGIN}');
    const isReady = () => { ${isReady} };
    const watch = new MutationObserver(() => {
      if (!document.body || !isReady()) return;
      watch.disconnect();
      ${MARK_END}
    });
    watch.observe(document, { childList: true, subtree: true, attributes: true });
  }`);

/** Measures the work of the main thread between the two marks that `act` sets. */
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
    .filter(
      ({ name, pid, tid, ts, dur = 0 }) =>
        name === 'ThreadControllerImpl::RunTask' && pid === end.pid && tid === end.tid && ts + dur > begin.ts && ts < end.ts,
    )
    .map(({ dur = 0, tdur = dur }) => tdur / 1000);
  return {
    own: tasks.reduce((sum, task) => sum + task, 0),
    tasks,
    clock: (end.ts - begin.ts) / 1000,
  };
};

/** Measures from an event that `act` causes to the first drawn frame in which `isReady` holds. */
export const workOfEvent = (page: Page, event: 'click' | 'input', act: () => Promise<unknown>, isReady: string): Promise<Work> =>
  workOf(page, async () => {
    await page.evaluate(`{
      globalThis.isBenchDone = false;
      const isReady = () => { ${isReady} };
      const watch = new MutationObserver(() => {
        if (!isReady()) return;
        watch.disconnect();
        ${MARK_END}
      });
      addEventListener('${event}', () => {
        performance.mark('${BEGIN}');
        watch.observe(document.body, { childList: true, subtree: true, attributes: true, characterData: true });
      }, { capture: true, once: true });
    }`);
    await act();
    await page.waitForFunction(IS_DONE);
  });

/** Scrolls a list by 60 points in each of 120 frames, like a fast finger. */
export const scroll = async (page: Page, selector: string): Promise<void> => {
  await page.evaluate(`{
    globalThis.isBenchDone = false;
    const list = document.querySelector('${selector}');
    list.scrollTop = 0;
    let frames = 120;
    const move = () => {
      list.scrollTop += 60;
      frames -= 1;
      if (frames > 0) requestAnimationFrame(move);
      else { ${MARK_END} }
    };
    requestAnimationFrame(() => { performance.mark('${BEGIN}'); move(); });
  }`);
  await page.waitForFunction(IS_DONE);
};

/** Resolves once nothing has changed in an element for 200 ms. */
export const untilAtRest = (page: Page, selector: string): Promise<unknown> =>
  page.evaluate(`new Promise((resolve) => {
    const finish = () => { watch.disconnect(); resolve(); };
    let timer = setTimeout(finish, 200);
    const watch = new MutationObserver(() => {
      clearTimeout(timer);
      timer = setTimeout(finish, 200);
    });
    watch.observe(document.querySelector('${selector}'), { childList: true, subtree: true });
  })`);
