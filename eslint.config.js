const expo = require('eslint-config-expo/flat');

/** Which folders a folder must not import from: imports point down the list of CONTRIBUTING.md only. */
const order = [
  ['kit', ['app', 'catalogue', 'dev-services']],
  ['catalogue', ['app', 'kit', 'dev-services']],
  ['app/platform', ['app/config', 'app/utils', 'app/services', 'app/api', 'app/state', 'app/components', 'app/views', 'app/navigation', 'kit', 'catalogue']],
  ['app/config', ['app/utils', 'app/services', 'app/api', 'app/state', 'app/components', 'app/views', 'app/navigation', 'kit', 'catalogue']],
  ['app/utils', ['app/services', 'app/api', 'app/state', 'app/components', 'app/views', 'app/navigation', 'kit', 'catalogue']],
  ['app/services', ['app/api', 'app/state', 'app/components', 'app/views', 'app/navigation', 'kit', 'catalogue']],
  ['app/api', ['app/state', 'app/components', 'app/views', 'app/navigation', 'kit', 'catalogue']],
  ['app/state', ['app/components', 'app/views', 'app/navigation', 'kit']],
  ['app/components', ['app/api', 'app/views', 'app/navigation']],
  ['app/views', ['app/navigation']],
  ['dev-services', ['app', 'kit']],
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
  ...order.map(([folder, banned]) => ({
    files: [`${folder}/**/*.{ts,tsx}`],
    ignores: ['**/*.test.{ts,tsx}'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          patterns: banned.map((name) => ({
            // The kit's pure helpers and constants are open to every folder.
            regex: name === 'kit' ? '^kit($|/(?!utils|constants))' : `^${name}($|/)`,
            message: `${folder}/ stands below ${name}/.`,
          })),
        },
      ],
    },
  })),
];
