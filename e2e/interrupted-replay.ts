import assert from 'node:assert/strict';
import type { TestDevice } from '../app/platform/test-hook';
import { eventually, type Journey } from './harness';

declare const __trevanaDevice: TestDevice;

const WRITES = /\/youth\/ranks\/7\/requirements$/;

/** The same seed gives the same moments again. */
const makeRandom = (seed: number) => (): number => {
  seed = (seed * 48271) % 2147483647;
  return seed / 2147483647;
};

const pause = (time: number): Promise<void> => new Promise((resolve) => setTimeout(resolve, time));

interface Run {
  writes: number;
  interruptions: number;
  seed: number;
}

/**
 * Leaves writes in the queue of the signed-in youth 203 and sends them while the page is closed or reloaded and the
 * network cut at random moments. Every write must arrive, and none before those made earlier.
 */
export const replayInterrupted = async (journey: Journey, { writes, interruptions, seed }: Run) => {
  const { context, control, origin } = journey;
  const random = makeRandom(seed);
  let { page } = journey;

  const arrived = async (): Promise<number[]> =>
    (await journey.calls('POST', WRITES)).filter(({ status }) => status > 0).map(({ body }) => (body as { sequence: number }[])[0]?.sequence ?? -1);
  const isDone = (list: number[]): boolean => new Set(list).size === writes;

  const ways: Record<string, () => Promise<unknown>> = {
    reload: () => page.reload(),
    close: async () => {
      const next = await context.newPage();
      await page.close();
      page = next;
      await page.goto(origin);
    },
    cut: async () => {
      await context.setOffline(true);
      await pause(800 * random());
      await context.setOffline(false);
    },
    drop: () => control('faults', [{ method: 'POST', path: WRITES.source, drop: true }]),
  };

  await context.setOffline(true);
  await page.evaluate(async (count) => {
    for (let sequence = 0; sequence < count; sequence += 1) {
      const requirements = [{ id: 1518, completed: true, started: true, dateCompleted: '2024-03-10', dateStarted: '2024-03-10' }];
      await __trevanaDevice.writeOffline?.(`${location.origin}/esb/advancements/v2/youth/ranks/7/requirements`, [{ userId: 203, sequence, requirements }]);
    }
  }, writes);
  await context.setOffline(false);

  const done: string[] = [];
  for (let sent = await arrived(); done.length < interruptions && !isDone(sent); ) {
    const before = sent.length;
    sent = await eventually(arrived, (list) => list.length > before || isDone(list), 60);
    await pause(300 * random());
    const way = Object.keys(ways)[Math.floor(random() * 4)] ?? 'cut';
    done.push(way);
    await ways[way]?.();
  }
  const sent = await eventually(arrived, isDone, 300);
  const order = [...new Set(sent)];
  assert.deepEqual(order, order.toSorted((one, other) => one - other), `out of order with seed ${seed}`);
  return { interruptions: done, twice: sent.length - writes };
};
