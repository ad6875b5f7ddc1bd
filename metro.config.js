const path = require('path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('webp', 'lottie');

// Phones name their stored copies by the full fingerprint.
if (process.argv.includes('web')) config.transformer.assetPlugins = [require.resolve('./tools/plugins/short-fingerprints.js')];

// Settings are written into the modules: a build with others must not take them from the cache.
config.cacheVersion = JSON.stringify(Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')).sort());

// The gallery of components and the page of the measurements are applications of their own: no other build contains them.
const ownEntry = { gallery: 'gallery/app.tsx', bench: 'tools/bench/app.tsx' }[process.env.TREVANA_ENTRY];
// Builds for browser tests are the exception: with the gallery beside the application, one export serves all tests.
const entry = ownEntry ?? (process.env.EXPO_PUBLIC_TEST_HOOK === '1' ? 'gallery/beside-app.tsx' : undefined);
if (entry) {
  const start = path.join(__dirname, 'index.ts');
  config.resolver.resolveRequest = (context, name, platform) =>
    name === 'app/app' && context.originModulePath === start
      ? { type: 'sourceFile', filePath: path.join(__dirname, entry) }
      : context.resolveRequest(context, name, platform);
}

// A module runs when first used, not all of them before the first screen.
config.transformer.getTransformOptions = async () => ({ transform: { experimentalImportSupport: false, inlineRequires: true } });

module.exports = config;
