/**
 * Three projects. `core` runs what needs no React in plain Node with the browser's variant of the platform layer: most
 * tests, and fast. `android` and `ios` draw components on the phones' presets; a file `*.ios.test.tsx` or
 * `*.android.test.tsx` on that one alone.
 */
const rootDir = __dirname;

// The operator's own. The tests of rules pass in any: TZ=Asia/Kathmandu npx jest --selectProjects=core
process.env.TZ ??= 'Europe/Oslo';

const transformed = [
  '(jest-)?react-native[^/]*',
  'mixpanel-react-native',
  '@react-native[^/]*',
  '@react-navigation',
  '@?expo[^/]*',
  '@gorhom',
  '@shopify',
  '@noble',
  '@svta',
  '@?redux[^/]*',
  'react-redux',
  'reselect',
  'immer',
].join('|');

const aliases = { '^src/(.*)$': '<rootDir>/src/$1', '^cclib/(.*)$': '<rootDir>/cclib/$1' };

const components = (platform) => ({
  rootDir,
  displayName: platform,
  preset: `jest-expo/${platform}`,
  testMatch: ['<rootDir>/src/**/*.test.tsx'],
  testPathIgnorePatterns: [`\\.${platform === 'ios' ? 'android' : 'ios'}\\.test\\.tsx$`],
  moduleNameMapper: aliases,
  resolver: 'react-native-worklets/jest/resolver',
  transformIgnorePatterns: [`node_modules/(?!(${transformed})/)`],
  setupFilesAfterEnv: ['<rootDir>/tests/setup/components.ts'],
});

module.exports = {
  // On a machine that has never run them, a test that loads code late waits for that code to be compiled.
  testTimeout: 30_000,
  projects: [
    {
      rootDir,
      displayName: 'core',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{src,cclib,demo,tools,tests/browser/support}/**/*.test.ts'],
      moduleNameMapper: { ...aliases, '^react-native$': 'react-native-web' },
      moduleFileExtensions: ['web.ts', 'web.tsx', 'ts', 'tsx', 'js', 'mjs', 'json', 'node'],
      transform: { '\\.[jt]sx?$': ['babel-jest', { caller: { name: 'metro', platform: 'web' } }] },
      transformIgnorePatterns: [`node_modules/(?!(${transformed})/)`],
      setupFiles: ['<rootDir>/tests/setup/core.ts'],
    },
    components('android'),
    components('ios'),
  ],
};
