const { readFileSync } = require('fs');
const path = require('path');
const { getDefaultConfig } = require('expo/metro-config');
const { makeIconFonts } = require('./tools/icon-fonts');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('webp', 'lottie');

// Phones name their stored copies by the full fingerprint.
if (process.argv.includes('web')) config.transformer.assetPlugins = [require.resolve('./tools/plugins/short-fingerprints.js')];

// Modules contain the settings and the marks of the async context: when either changes, cached modules are out of date.
const settings = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort();
config.cacheVersion = JSON.stringify([settings, readFileSync(require.resolve('./tools/plugins/async-context.js'), 'utf8')]);

// The gallery of components and the page of the measurements are applications of their own: no other build contains them.
const ownEntry = { gallery: 'gallery/app.tsx', bench: 'tools/bench/app.tsx' }[process.env.TREVANA_ENTRY];
// Builds for browser tests are the exception: with the gallery beside the application, one export serves all tests.
const entry = ownEntry ?? (process.env.EXPO_PUBLIC_TEST_HOOK === '1' ? 'gallery/beside-app.tsx' : undefined);

const start = path.join(__dirname, 'index.ts');
const resolve = (context, name, platform) => {
  const { originModulePath: origin } = context;
  if (entry && name === 'app/app' && origin === start) return { type: 'sourceFile', filePath: path.join(__dirname, entry) };
  // Gestures ask for the animation library in case a page has it. In the browser they do without: it was a fifth of the first script.
  if (platform === 'web' && name === 'react-native-reanimated' && origin.endsWith('reanimatedWrapper.js')) return { type: 'empty' };
  return context.resolveRequest(context, name, platform);
};

// A module runs when first used, not all of them before the first screen.
config.transformer.getTransformOptions = async () => ({ transform: { experimentalImportSupport: false, inlineRequires: true } });

module.exports = async () => {
  // While somebody develops, every icon is there to be tried.
  const icons = process.env.NODE_ENV === 'production' ? await makeIconFonts() : {};
  const swap = (file) => icons[file] ?? file;
  config.resolver.resolveRequest = (context, name, platform) => {
    const found = resolve(context, name, platform);
    if (found.type === 'assetFiles') return { ...found, filePaths: found.filePaths.map(swap) };
    return found.type === 'sourceFile' ? { ...found, filePath: swap(found.filePath) } : found;
  };
  return config;
};
