/*
 * Runs the given script with tsx, once packages are installed.
 */
import { ensureInstalled, run } from './prepare.mjs';

ensureInstalled();
process.exit(run(process.execPath, ['--import', 'tsx', ...process.argv.slice(2)]));
