/**
 * Configures Jest on the jest-expo preset, with the packages that must be transformed although
 * they lie in node_modules.
 */
const transformed = [
  '(jest-)?react-native',
  '@react-native(-community)?/',
  'expo(nent)?',
  '@expo(nent)?/',
  '@expo-google-fonts/',
  '@react-navigation/',
  '@sentry/react-native',
  'native-base',
  '@noble/',
  'intl-messageformat',
  '@formatjs/',
  'color',
  'react-redux',
  '@wordpress/',
].join('|');

// The package names match as prefixes: 'color' also lets color-convert be transformed, while
// lodash is ignored. Allowing .pnpm moves the test on to the inner node_modules folder.
module.exports = {
  preset: 'jest-expo',
  setupFiles: ['<rootDir>/tools/phone-intl.js'],
  // Busy machines need several times the usual five seconds.
  testTimeout: 60_000,
  testMatch: ['<rootDir>/{app,kit,catalogue,dev-services,tools}/**/*.test.{ts,tsx}'],
  transformIgnorePatterns: [`/node_modules/(?!(.pnpm|${transformed}))`],
  moduleNameMapper: {
    '^app/(.*)$': '<rootDir>/app/$1',
    '^catalogue/(.*)$': '<rootDir>/catalogue/$1',
    '^kit$': '<rootDir>/kit/index.ts',
    '^kit/(.*)$': '<rootDir>/kit/$1',
    '^shared/(.*)$': '<rootDir>/shared/$1',
  },
};
