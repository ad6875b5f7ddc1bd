/*
 * Tests that a queue of offline writes survives being disturbed while it is sent.
 * `replayInterrupted` signs in a second user, fills the queue of the first one offline, and then
 * alternates between waiting for progress and causing one interruption. Afterwards, it judges the
 * result by the log and the state of the services, not by the page. Chance comes from a seed,
 * which the messages about order, repeats and names include, so that a failed run can be tried
 * again with the same choices.
 */
import assert from 'node:assert/strict';
import type { TestDevice } from '../app/platform/test-hook';
import { eventually, signIn, press, type Journey } from './harness';

declare const __trevanaDevice: TestDevice;

const WRITES = /\/youth\/ranks\/7\/requirements$/;
const HIKES = /\/scoutLogs\/hikingLogs$/;
/** One hike is written for this many ticks. */
const TICKS_PER_HIKE = 10;
const [AVERY, TOBY] = ['user-203', 'user-207'];

/** The same seed gives the same moments again. */
const makeRandom = (seed: number) => (): number => {
  // Each value follows from the last: seed 1 gives 48271, then 48271 times 48271 modulo
  // 2147483647. The products stay far below 2^53, so they are exact. A seed of 0 would give 0 for
  // ever.
  seed = (seed * 48271) % 2147483647;
  return seed / 2147483647;
};

const pause = (time: number): Promise<void> => new Promise((resolve) => setTimeout(resolve, time));

interface Run {
  writes: number;
  interruptions: number;
  seed: number;
  /** The kinds of interruption. All of them if absent. */
  ways?: readonly string[];
}

/**
 * Puts writes into the queue of the signed-in youth 203 and sends them. At random moments, users switch, the page closes or
 * reloads, the network fails, or the service causes trouble. Every tick must arrive, and none before an earlier one. Every
 * hike must arrive once, and nothing may be sent as another person.
 */
export const replayInterrupted = async (journey: Journey, { writes, interruptions, seed, ways: chosen }: Run) => {
  const { context, control, origin } = journey;
  const random = makeRandom(seed);
  // The `close` interruption replaces the page, so the helpers read this variable at each use
  // instead of keeping a page of their own.
  let { page } = journey;

  const sentWrites = () => journey.calls('POST', WRITES);
  // In the order of the log, with repeats. Only writes answered with 200 count, so one that was
  // refused must show up again.
  const arrived = async (): Promise<number[]> =>
    (await sentWrites()).filter(({ status }) => status === 200).map(({ body }) => (body as { sequence: number }[])[0]?.sequence ?? -1);
  const isDone = (list: number[]): boolean => new Set(list).size === writes;

  const enter = async (person = AVERY): Promise<void> => {
    await page.getByTestId(person).click();
    await page.getByTestId('Settings-tab').first().waitFor();
  };
  // Clicks without the mouse, because the dialog after the replay covers the row.
  const leave = async (): Promise<void> => {
    await page.getByTestId('Settings-tab').first().dispatchEvent('click');
    await page
      .getByText(/^switch user$/i)
      .last()
      .dispatchEvent('click');
  };
  const fault = (fields: object) => control('faults', [{ method: 'POST', path: `${WRITES.source}|${HIKES.source}`, ...fields }]);
  const storedHikes = async (): Promise<string[]> => {
    const { scoutLogs } = (await control('state')) as { scoutLogs: Record<string, { hikingLogs?: { location: string }[] }> };
    // Hikes that the youth had before the run don't begin with 'Trail ' and are left out.
    return (scoutLogs[203]?.hikingLogs ?? []).map(({ location }) => location).filter((location) => location.startsWith('Trail '));
  };

  const ways: Record<string, () => Promise<unknown>> = {
    reload: async () => {
      await page.reload();
      await enter();
    },
    close: async () => {
      const next = await context.newPage();
      await page.close();
      page = next;
      await page.goto(origin);
      await enter();
    },
    cut: async () => {
      await context.setOffline(true);
      await pause(800 * random());
      await context.setOffline(false);
    },
    drop: () => fault({ drop: true }),
    // While Toby is signed in, the queue of Avery may still hold writes. If they went out now,
    // they would bear the wrong name.
    changePlaces: async () => {
      await leave();
      await enter(TOBY);
      await pause(1000 * random());
      await leave();
      await enter();
    },
    session: () => fault({ status: 401 }),
    patience: () => fault({ status: 429, headers: { 'Retry-After': '1' } }),
    silence: () => fault({ delayMs: 40_000 }),
  };
  const names = chosen ?? Object.keys(ways);

  // Toby signs in once beforehand, so that his row is there to be clicked whenever users change
  // places.
  await leave();
  await press(page, /other account/i);
  await signIn(page, 'toby');
  await leave();
  await enter();

  // Offline first, so that the whole queue exists before any of it is sent.
  await context.setOffline(true);
  // This function runs in the page and can't see the constants of this module, so the two numbers
  // are handed over.
  await page.evaluate(
    async ([count = 0, perHike = 1]) => {
      for (let sequence = 0; sequence < count; sequence += 1) {
        const requirements = [{ id: 1518, completed: true, started: true, dateCompleted: '2024-03-10', dateStarted: '2024-03-10' }];
        await __trevanaDevice.writeOffline?.(`${location.origin}/esb/advancements/v2/youth/ranks/7/requirements`, [
          { userId: 203, sequence, requirements },
        ]);
        // With 10 ticks per hike, the ticks 0, 10 and 20 bring a hike. 25 writes therefore make 3
        // hikes, the rounded-up number expected below.
        if (sequence % perHike > 0) continue;
        const hike = { miles: '3', location: `Trail ${sequence}`, completedDate: '2024-03-10', comments: '' };
        await __trevanaDevice.writeOffline?.(`${location.origin}/esb/advancements/youth/203/scoutLogs/hikingLogs`, hike);
      }
    },
    [writes, TICKS_PER_HIKE],
  );
  await context.setOffline(false);

  const done: string[] = [];
  for (let sent = await arrived(); done.length < interruptions && !isDone(sent);) {
    const before = sent.length;
    // Each interruption waits for at least one new tick, so the queue has to move on between them.
    // The limit is long because a held-back answer alone can take 40 seconds.
    sent = await eventually(arrived, (list) => list.length > before || isDone(list), 120);
    await pause(300 * random());
    const way = names[Math.floor(random() * names.length)] ?? 'cut';
    done.push(way);
    await ways[way]?.();
  }
  const sent = await eventually(arrived, isDone, 300);
  // A tick may arrive twice if its answer was lost. The set keeps the first arrival of each: 0, 1,
  // 1, 2 passes, while 0, 2, 1 fails.
  const order = [...new Set(sent)];
  assert.deepEqual(
    order,
    order.toSorted((one, other) => one - other),
    `out of order with seed ${seed}`,
  );
  const hikes = await eventually(storedHikes, (list) => new Set(list).size === Math.ceil(writes / TICKS_PER_HIKE), 60);
  // Unlike a tick, a hike that is sent twice would be stored twice, so here no repeat is allowed.
  assert.equal(hikes.length, new Set(hikes).size, `a hike stored twice with seed ${seed}`);
  const inAnothersName = [...(await sentWrites()), ...(await journey.calls('POST', HIKES))].filter(({ status }) => status === 403);
  assert.equal(inAnothersName.length, 0, `sent in another person's name with seed ${seed}`);
  // `twice` counts the extra arrivals: 12 answers with 200 for 10 writes give 2.
  return { interruptions: done, twice: sent.length - writes };
};
