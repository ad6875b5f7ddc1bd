import { ensureInstalled, run } from './prepare.mjs';

ensureInstalled();
process.exit(run('npx', ['expo', 'start', '--web'], { TREVANA_ENTRY: 'gallery' }));
