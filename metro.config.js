const { readFileSync } = require('fs');
const path = require('path');
const { getDefaultConfig } = require('expo/metro-config');
const { makeIconFonts } = require('./tools/icon-fonts');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('webp', 'lottie');

// Only for the browser: phones use the full fingerprint in the names of their stored copies.
if (process.argv.includes('web')) config.transformer.assetPlugins = [require.resolve('./tools/plugins/short-fingerprints.js')];

// Modules contain the settings and the marks of the async context: when either changes, cached modules are out of date.
const settings = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort();
config.cacheVersion = JSON.stringify([settings, readFileSync(require.resolve('./tools/plugins/async-context.js'), 'utf8')]);

// The component gallery and the benchmark page are separate applications, which no other build contains.
const ownEntry = { gallery: 'gallery/app.tsx', bench: 'tools/bench/app.tsx' }[process.env.TREVANA_ENTRY];
// Builds for browser tests are the exception: they contain the gallery too, so that one export serves all tests.
const entry = ownEntry ?? (process.env.EXPO_PUBLIC_TEST_HOOK === '1' ? 'gallery/beside-app.tsx' : undefined);

const start = path.join(__dirname, 'index.ts');
const resolve = (context, name, platform) => {
  const { originModulePath: origin } = context;
  if (entry && name === 'app/app' && origin === start) return { type: 'sourceFile', filePath: path.join(__dirname, entry) };
  // The gesture library uses the animation library only if there is one. The browser does without: it was a fifth of the
  // first script.
  if (platform === 'web' && name === 'react-native-reanimated' && origin.endsWith('reanimatedWrapper.js')) return { type: 'empty' };
  return context.resolveRequest(context, name, platform);
};

// Runs each module on its first use, instead of all of them before the first screen.
config.transformer.getTransformOptions = async () => ({ transform: { experimentalImportSupport: false, inlineRequires: true } });

module.exports = async () => {
  // Development builds contain every icon, so that developers can try them.
  const icons = process.env.NODE_ENV === 'production' ? await makeIconFonts() : {};
  const swap = (file) => icons[file] ?? file;
  config.resolver.resolveRequest = (context, name, platform) => {
    const found = resolve(context, name, platform);
    if (found.type === 'assetFiles') return { ...found, filePaths: found.filePaths.map(swap) };
    return found.type === 'sourceFile' ? { ...found, filePath: swap(found.filePath) } : found;
  };
  return config;
};
