const path = require('path');

const APP = path.join(module.path, 'app') + path.sep;
const isOwnCode = (file) =>
  file?.startsWith(APP) && !/\.test\.tsx?$|\.d\.ts$/.test(file) && !file.endsWith(path.join('config', 'async-context.ts'));

/** Tests run in one piece: what the application loads later is simply required. */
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
    // The application's own code; tests run outside of it, like the people who use it.
    overrides: [{ test: isOwnCode, plugins: ['./tools/plugins/async-context'] }],
    // Takes only the material components in use; the library's index would bring all of them into every start.
    env: { production: { plugins: ['react-native-paper/babel'] }, test: { plugins: [requireLater] } },
  };
};
