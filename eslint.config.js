/**
 * Configures ESLint and turns the folder order into import rules. Each folder in `layers` gets a
 * zone that forbids `app.tsx`, the folders before it and the folders around the application;
 * `./app/views`, for example, may not import `./app/navigation`. Further zones limit who may use
 * the kit and the catalogue, and what these may import themselves. A new folder in `app/` has no
 * zone of its own until it is added to `layers`, at the place that fits its imports.
 */
const expo = require('eslint-config-expo/flat');

/** From top to bottom, as in the table of CONTRIBUTING.md. */
const layers = ['navigation', 'views', 'components', 'state', 'i18n', 'api', 'services', 'utils', 'config', 'platform'].map(
  (name) => `./app/${name}`,
);
/**
 * Neither the application's layers nor the kit and the catalogue may import from these.
 */
const aroundTheApplication = ['./dev-services', './e2e', './gallery', './tools'];

/** Imports may only point down the list, whichever way the path is written. */
const zones = [
  ...layers.map((target, place) => ({
    target,
    from: ['./app/app.tsx', ...layers.slice(0, place), ...aroundTheApplication],
    message: `${target.slice(2)}/ stands below it in the list of folders.`,
  })),
  ...layers.slice(layers.indexOf('./app/state')).map((target) => ({
    target,
    from: './kit',
    except: ['./constants', './texts.ts', './utils'],
    message: 'Only screens and components may import the parts of the kit that draw something.',
  })),
  ...layers.slice(layers.indexOf('./app/i18n')).map((target) => ({
    target,
    from: './catalogue',
    message: 'The folders below app/state/ may not import the catalogue.',
  })),
  { target: './app/components', from: './app/api', message: 'Components call the services through the thunks of app/state/.' },
  ...['./kit', './catalogue'].map((target) => ({
    target,
    from: ['./app', './kit', './catalogue', ...aroundTheApplication].filter((folder) => folder !== target),
    message: `${target.slice(2)}/ may import only its own files and libraries.`,
  })),
  {
    target: './dev-services',
    from: ['./app', './kit', './e2e', './gallery', './tools'],
    message: 'dev-services/ may import only the catalogue.',
  },
];

// Tests are exempt from the folder zones and the promise rule, so they may import across layers.
// The promise rule needs type information, hence `projectService` in its entry.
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
