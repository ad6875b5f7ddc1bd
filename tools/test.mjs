/*
 * Runs type check, lint, unit tests and browser tests in turn and adds their results to shared
 * counters. A failed check doesn't stop the later ones; the totals decide the exit code.
 */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { emptyResults, results, runJourneys } from './journeys.mjs';
import { ensureInstalled, run } from './prepare.mjs';

ensureInstalled();
emptyResults();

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
// Jest can exit with an error although its report counts no failure. One is added then, unless
// something has failed already.
if (unitCode !== 0 && failed === 0) count(0, 1);

console.log('\n== Browser tests');
const browser = runJourneys();
count(browser.passed, browser.failed);

console.log(`\n${passed} passed, ${failed} failed`);
process.exit(failed === 0 && passed > 0 ? 0 : 1);
