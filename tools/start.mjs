import { buildWeb, ensureInstalled, run } from './prepare.mjs';

ensureInstalled();
buildWeb();
process.exit(run(process.execPath, ['--import', 'tsx', 'dev-services/main.ts', 'dist/web']));
