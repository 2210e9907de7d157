const {firstMoment} = require('./src/testing/firstMoment');

module.exports = {
  preset: 'jest-expo/android',
  testEnvironment: './src/testing/phone.js',
  setupFiles: ['./src/testing/jest.setup.ts'],
  setupFilesAfterEnv: ['./src/testing/jest.eachTest.ts'],
  // A test waits for many things, see `src/testing/waits.ts`.
  testTimeout: process.env.CI ? 300_000 : 60_000,
  // A worker that has grown beyond it begins anew: on many cores, the whole run would take all the memory.
  workerIdleMemoryLimit: '800MB',
  fakeTimers: {now: firstMoment},
  // A spy ends with its test.
  restoreMocks: true,
  testMatch: ['<rootDir>/{src,sandbox}/**/*.test.{ts,tsx}'],
  transformIgnorePatterns: [
    'node_modules/(?!(.*react-native.*|@react-native.*|expo.*|@expo.*|@react-navigation/.*|axios|fflate))',
  ],
  moduleNameMapper: {'\\.(ttf|otf)$': '<rootDir>/src/testing/fileStub.js'},
};
