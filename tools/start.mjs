import { buildWeb, endWithNpm, ensureInstalled, root, unreleased } from './prepare.mjs';

endWithNpm();
ensureInstalled();
// With the local services, features that aren't released yet are on too.
buildWeb('dist/web', {
  EXPO_PUBLIC_ENVIRONMENT: process.env.EXPO_PUBLIC_ENVIRONMENT ?? 'development',
  EXPO_PUBLIC_FEATURES: process.env.EXPO_PUBLIC_FEATURES ?? unreleased,
  EXPO_PUBLIC_PUSH_GATEWAY: '/push',
});
// The services run in this process, so they end with it.
process.chdir(root);
process.argv[2] = 'dist/web';
await import('tsx');
await import('../dev-services/main.ts');
