/*
 * Builds the application and a separate benchmark page, measures both, and ends with exit code 0
 * only if every report passed. Calculations and file sizes come first, because they need no
 * browser. The browser part then serves both builds from local servers and runs its measurements
 * one after another, so that they don't slow each other down.
 */
import { chromium } from 'playwright-core';
import { startServer } from '../dev-services/server';
import { benchAdvancements } from './bench/advancements';
import { benchCamp } from './bench/camp';
import { report } from './bench/report';
import { benchList, benchScout, benchTick } from './bench/screens';
import { signIn } from './bench/sign-in';
import { benchSize } from './bench/size';
import { benchStart } from './bench/start';
import { findChromium } from './chromium.mjs';
import { buildWeb } from './prepare.mjs';

const APPLICATION = 'dist/web';
const BENCH = 'dist/bench';

const benchBrowser = async (): Promise<boolean[]> => {
  const serve = (staticFolder: string) => startServer({ port: 0, staticFolder, sessionsPerMember: 10 });
  const application = await serve(APPLICATION);
  const bench = await serve(BENCH);
  // Serves the same build, but accepts control calls. The camp benchmark replaces this server's
  // data and makes it stop answering, so the other measurements can't share it.
  const camp = await startServer({ port: 0, staticFolder: APPLICATION, sessionsPerMember: 10, control: true });
  const browser = await chromium.launch({ executablePath: findChromium() });
  const newUser = async (login: string) => {
    // Each user gets a separate browser context, so two sign-ins can exist side by side.
    const context = await browser.newContext({ viewport: { width: 412, height: 860 }, locale: 'en-US' });
    await signIn(context, application.origin, login);
    return context;
  };
  try {
    const adult = await newUser('robin');
    const youth = await newUser('zoe');
    return [
      report('Start', await benchStart({ origin: application.origin, context: adult }, { origin: bench.origin, context: adult })),
      report('Screens', [
        ...(await benchScout(adult, application.origin)),
        ...(await benchTick(youth, application.origin)),
        ...(await benchList(adult, bench.origin, 'rows', 1000)),
        ...(await benchList(adult, bench.origin, 'roster', 500)),
        ...(await benchList(adult, bench.origin, 'badges', 150)),
        ...(await benchList(adult, bench.origin, 'events', 500)),
      ]),
      report('In a camp', await benchCamp(browser, camp)),
    ];
  } finally {
    await browser.close();
    await Promise.all([application.close(), bench.close(), camp.close()]);
  }
};

const main = async () => {
  buildWeb(APPLICATION, { EXPO_PUBLIC_PUSH_GATEWAY: '/push' });
  buildWeb(BENCH, { TREVANA_ENTRY: 'bench' });
  // The size can be measured only after the build above has written its folder.
  const results = [report('Advancement trees', benchAdvancements()), report('Size', benchSize(APPLICATION)), ...(await benchBrowser())];
  process.exit(results.every(Boolean) ? 0 : 1);
};

void main();
