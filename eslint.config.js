const expo = require('eslint-config-expo/flat');

/** From top to bottom, as in the table of CONTRIBUTING.md. */
const layers = ['navigation', 'views', 'components', 'state', 'i18n', 'api', 'services', 'utils', 'config', 'platform'].map(
  (name) => `./app/${name}`,
);
const aroundTheApplication = ['./dev-services', './e2e', './gallery', './tools'];

const below = (target, from, except) => ({
  target,
  from,
  ...(except && { except }),
  message: `${target.slice(2)}/ stands below it in the list of folders.`,
});

/** Imports may only point down the list, whichever way the path is written. */
const zones = [
  ...layers.map((layer, place) => below(layer, ['./app/app.tsx', ...layers.slice(0, place), ...aroundTheApplication])),
  // Every folder may import the parts of the kit that draw nothing.
  ...layers.slice(layers.indexOf('./app/state')).map((layer) => below(layer, './kit', ['./constants', './texts.ts', './utils'])),
  ...layers.slice(layers.indexOf('./app/i18n')).map((layer) => below(layer, './catalogue')),
  below('./app/components', './app/api'),
  below('./kit', ['./app', './catalogue', ...aroundTheApplication]),
  below('./catalogue', ['./app', './kit', ...aroundTheApplication]),
  below('./dev-services', ['./app', './kit', './e2e', './gallery', './tools']),
];

module.exports = [
  ...expo,
  { ignores: ['dist/**', 'node_modules/**', '.expo/**', 'tools/offline-worker.js'] },
  {
    files: ['**/*.{ts,tsx}'],
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      'import/no-cycle': ['error', { ignoreExternal: true }],
    },
  },
  {
    files: ['**/*.{ts,tsx}'],
    ignores: ['**/*.test.{ts,tsx}'],
    rules: { 'import/no-restricted-paths': ['error', { zones }] },
  },
  {
    files: ['{app,kit,dev-services}/**/*.{ts,tsx}'],
    ignores: ['**/*.test.{ts,tsx}'],
    languageOptions: { parserOptions: { projectService: true } },
    rules: { '@typescript-eslint/no-floating-promises': 'error' },
  },
];
