import { existsSync, mkdirSync, readFileSync, readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { buildForTests, ensureInstalled, root, run } from './prepare.mjs';
import { provideChromium } from './provide-chromium.mjs';

ensureInstalled();
const results = join(root, 'test-results');
rmSync(results, { recursive: true, force: true });
mkdirSync(results);

let passed = 0;
let failed = 0;
const count = (good, bad) => {
  passed += good;
  failed += bad;
};
const check = (title, command, args) => {
  console.log(`\n== ${title}`);
  const ok = run(command, args) === 0;
  count(ok ? 1 : 0, ok ? 0 : 1);
};

check('Types', 'npx', ['tsc', '--noEmit']);
check('Lint', 'npm', ['run', 'lint']);

console.log('\n== Unit tests');
const report = join(results, 'unit.json');
const unitCode = run('npx', ['jest', '--silent', '--json', `--outputFile=${report}`]);
if (existsSync(report)) {
  const unit = JSON.parse(readFileSync(report, 'utf8'));
  count(unit.numPassedTests, unit.numFailedTests + unit.numRuntimeErrorTestSuites);
} else {
  count(0, 1);
}
if (unitCode !== 0 && failed === 0) count(0, 1);

console.log('\n== Browser tests');
const browser = provideChromium();
if (!browser) {
  console.error('Please install Chrome, Chromium or Edge, or name one in the setting CHROMIUM.');
  count(0, 1);
} else {
  buildForTests();
  const journeys = readdirSync(join(root, 'e2e'))
    .filter((name) => name.endsWith('.test.ts'))
    .map((name) => `e2e/${name}`);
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
      ...journeys,
    ],
    { CHROMIUM: browser },
  );
  const number = (name) => Number(readFileSync(tap, 'utf8').match(new RegExp(`^# ${name} (\\d+)`, 'm'))?.[1] ?? 0);
  const bad = number('fail') + number('cancelled');
  count(number('pass'), code !== 0 && bad === 0 ? 1 : bad);
}

console.log(`\n${passed} passed, ${failed} failed`);
process.exit(failed === 0 && passed > 0 ? 0 : 1);
