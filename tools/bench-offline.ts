/*
 * Builds the application, signs in one user and replays a long series of offline writes with
 * interruptions, then prints how many there were.
 */
import { signInFirstTime, startJourney } from '../e2e/harness';
import { replayInterrupted } from '../e2e/interrupted-replay';
import { buildForTests } from './prepare.mjs';

const WRITES = 1000;
const INTERRUPTIONS = 60;

/** Usage: bench-offline.ts [seed]. The seed of an earlier run repeats its interruptions at the same moments. */
const main = async () => {
  // Without a usable seed, the clock picks one from 1 to 100000. A seed of 0 counts as none.
  const seed = Number(process.argv[2]) || (Date.now() % 100_000) + 1;
  buildForTests();
  const journey = await startJourney();
  try {
    await signInFirstTime(journey.page, journey.origin, 'avery');
    console.log(`${WRITES} writes made offline, interrupted up to ${INTERRUPTIONS} times (seed ${seed})`);
    const { interruptions, twice } = await replayInterrupted(journey, { writes: WRITES, interruptions: INTERRUPTIONS, seed });
    console.log(`All arrived in order, every hike once, after ${interruptions.length} interruptions; ${twice} came twice.`);
  } finally {
    // Also runs when the replay fails, before the error reaches the handler below.
    await journey.close();
  }
};

main().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
