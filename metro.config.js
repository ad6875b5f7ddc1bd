const path = require('path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('webp', 'lottie');

// Settings are written into the modules: a build with others must not take them from the cache.
config.cacheVersion = JSON.stringify(Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')).sort());

// The gallery of components is an application of its own: no other build contains it.
if (process.env.TREVANA_ENTRY === 'gallery') {
  config.resolver.resolveRequest = (context, name, platform) =>
    name === 'app/app'
      ? { type: 'sourceFile', filePath: path.join(__dirname, 'gallery/app.tsx') }
      : context.resolveRequest(context, name, platform);
}

module.exports = config;
