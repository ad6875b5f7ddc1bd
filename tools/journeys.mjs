import { mkdirSync, readFileSync, readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { buildForTests, root, run } from './prepare.mjs';
import { provideChromium } from './provide-chromium.mjs';

/** Holds the reports of the tests and the screenshots of failed journeys. */
export const results = join(root, 'test-results');
export const emptyResults = () => {
  rmSync(results, { recursive: true, force: true });
  mkdirSync(results);
};

/** Selects the files by their name. If none matches, it selects the tests with a matching title and runs only those. */
const select = (wanted) => {
  const files = readdirSync(join(root, 'e2e'))
    .filter((name) => name.endsWith('.test.ts'))
    .map((name) => `e2e/${name}`);
  const named = files.filter((file) => file.includes(wanted));
  if (named.length > 0) return named;
  const titled = files.filter((file) => readFileSync(join(root, file), 'utf8').includes(wanted));
  return titled.length > 0 ? [`--test-name-pattern=${wanted.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')}`, ...titled] : [];
};

/** Runs the matching browser tests, all by default. Returns how many passed and failed. */
export const runJourneys = (wanted = '') => {
  const selected = select(wanted);
  const browser = selected.length > 0 && provideChromium();
  if (!browser) {
    console.error(
      selected.length > 0
        ? 'Please install Chrome, Chromium or Edge, or name one in the setting CHROMIUM.'
        : `No browser test has "${wanted}" in its file name or title.`,
    );
    return { passed: 0, failed: 1 };
  }
  buildForTests();
  const tap = join(results, 'browser.tap');
  const code = run(
    process.execPath,
    [
      '--import',
      'tsx',
      '--test',
      '--test-concurrency=3',
      '--test-reporter=spec',
      '--test-reporter-destination=stdout',
      '--test-reporter=tap',
      `--test-reporter-destination=${tap}`,
      ...selected,
    ],
    { CHROMIUM: browser },
  );
  const number = (name) => Number(readFileSync(tap, 'utf8').match(new RegExp(`^# ${name} (\\d+)`, 'm'))?.[1] ?? 0);
  const failed = number('fail') + number('cancelled');
  return { passed: number('pass'), failed: code !== 0 && failed === 0 ? 1 : failed };
};
