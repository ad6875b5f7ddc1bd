import { buildWeb, ensureInstalled } from './prepare.mjs';

// Usage: build-web.mjs [folder] [--test]. In a test build, browser tests can set the answers of the device.
const [folder = 'dist/web'] = process.argv.slice(2).filter((word) => !word.startsWith('--'));
ensureInstalled();
const settings = {
  EXPO_PUBLIC_ENVIRONMENT: process.env.EXPO_PUBLIC_ENVIRONMENT ?? 'production',
  ...(process.argv.includes('--test') ? { EXPO_PUBLIC_TEST_HOOK: '1' } : {}),
};
buildWeb(folder, settings, `${folder}-maps`);
