const path = require('path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('webp', 'lottie');

// The gallery of components is an application of its own: no other build contains it.
if (process.env.TREVANA_ENTRY === 'gallery') {
  config.resolver.resolveRequest = (context, name, platform) =>
    name === 'app/app'
      ? { type: 'sourceFile', filePath: path.join(__dirname, 'gallery/app.tsx') }
      : context.resolveRequest(context, name, platform);
}

module.exports = config;
