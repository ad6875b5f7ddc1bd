/*
 * Starts Expo with the gallery as its entry and exits with the result.
 */
import { ensureInstalled, run } from './prepare.mjs';

ensureInstalled();
process.exit(run('npx', ['expo', 'start'], { TREVANA_ENTRY: 'gallery' }));
