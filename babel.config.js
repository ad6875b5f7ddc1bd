const path = require('path');

const APP = path.join(module.path, 'app') + path.sep;
const isOwnCode = (file) =>
  file?.startsWith(APP) && !/\.test\.tsx?$|\.d\.ts$/.test(file) && !file.endsWith(path.join('config', 'async-context.ts'));

/** Tests aren't split into bundles, so what the application loads later becomes a plain `require`. */
const requireLater = ({ template }) => {
  const later = template.expression('Promise.resolve().then(() => require(SOURCE))');
  return {
    visitor: {
      CallExpression: (path) => {
        if (path.get('callee').isImport()) path.replaceWith(later({ SOURCE: path.node.arguments[0] }));
      },
    },
  };
};

module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    // Only the application's own code gets the async context. Tests run outside of it, like users.
    overrides: [{ test: isOwnCode, plugins: ['./tools/plugins/async-context'] }],
    // Takes only the material components in use. The library's index would load all of them at every start.
    env: { production: { plugins: ['react-native-paper/babel'] }, test: { plugins: [requireLater] } },
  };
};
