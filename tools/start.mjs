import { buildWeb, ensureInstalled, run, unreleased } from './prepare.mjs';

ensureInstalled();
// With the local services, features that aren't released yet are on too.
buildWeb('dist/web', {
  EXPO_PUBLIC_ENVIRONMENT: process.env.EXPO_PUBLIC_ENVIRONMENT ?? 'development',
  EXPO_PUBLIC_FEATURES: process.env.EXPO_PUBLIC_FEATURES ?? unreleased,
  EXPO_PUBLIC_PUSH_GATEWAY: '/push',
});
process.exit(run(process.execPath, ['--import', 'tsx', 'dev-services/main.ts', 'dist/web']));
