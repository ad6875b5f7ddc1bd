/*
 * Runs the journeys, with the arguments joined into one string, and exits with 1 unless none
 * failed.
 */
import { emptyResults, runJourneys } from './journeys.mjs';
import { ensureInstalled } from './prepare.mjs';

ensureInstalled();
emptyResults();
const { failed } = runJourneys(process.argv.slice(2).join(' '));
process.exit(failed === 0 ? 0 : 1);
