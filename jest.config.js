/**
 * Jest runs three projects. `core` contains the tests that need no React, which are most of the tests. They are fast,
 * because they run in plain Node with the browser's variant of the platform layer. `android` and `ios` test components
 * with the presets for phones. A file `*.ios.test.tsx` or `*.android.test.tsx` only runs in that project.
 *
 * At the end, Jest may report that "a worker process has failed to exit gracefully". This doesn't mean that a test has left
 * something open: the tests use much memory, and Node may need longer to free it than the half second that Jest allows.
 */
const rootDir = __dirname;

// The operator's time zone. The tests in `core` also pass in any other:
// TZ=Asia/Kathmandu npx jest --selectProjects=core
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
  setupFilesAfterEnv: ['<rootDir>/tests/setup/components.ts', '<rootDir>/tests/setup/timers.ts'],
});

module.exports = {
  // Only a test that hangs reaches this limit. On a busy machine, a test may have to wait long until the code that it
  // loads with `import()` is compiled.
  testTimeout: 120_000,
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
      setupFilesAfterEnv: ['<rootDir>/tests/setup/timers.ts'],
    },
    components('android'),
    components('ios'),
  ],
};
