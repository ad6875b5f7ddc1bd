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
  /** The same of each single task. */
  tasks: number[];
  /** By the clock, waiting included. */
  clock: number;
}

const CATEGORIES = ['toplevel', 'blink.user_timing'];
const BEGIN = 'bench-begin';
const END = 'bench-end';
/** Runs in the page: the frame now being made counts as drawn once the task after it runs. */
const MARK_END = `requestAnimationFrame(() => setTimeout(() => { performance.mark('${END}'); globalThis.isBenchDone = true; }));`;
export const IS_DONE = 'globalThis.isBenchDone === true';

/** In each new page: the first moment at which `isReady` holds is marked once its frame is drawn. */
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

/** From an event that `act` causes to the drawn frame in which `isReady` holds. */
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

/** Moves a list on by 60 points in each of 120 frames: a fast finger. */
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

/** Until nothing has changed in an element for a fifth of a second. */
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
