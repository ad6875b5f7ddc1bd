import { buildWeb, ensureInstalled, run } from './prepare.mjs';

ensureInstalled();
// Against the local services everything is open to see, features that aren't released yet too.
buildWeb('dist/web', { EXPO_PUBLIC_ENVIRONMENT: process.env.EXPO_PUBLIC_ENVIRONMENT ?? 'development' });
process.exit(run(process.execPath, ['--import', 'tsx', 'dev-services/main.ts', 'dist/web']));
