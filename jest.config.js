const { resolver, ...preset } = require('jest-expo/android/jest-preset');
const { START } = require('./scripts/today.cjs');

module.exports = {
  ...preset,
  ...(resolver ? { resolver } : {}),
  // `@/platform/x` is `x.memory.ts` in unit tests: one phone in memory that can fail at any step.
  moduleFileExtensions: ['memory.ts', ...preset.moduleFileExtensions],
  // Without a cache the first drawing compiles what it draws: ten seconds, and more on a busy machine.
  testTimeout: 60_000,
  fakeTimers: { now: START },
  setupFilesAfterEnv: ['<rootDir>/scripts/jestSetup.js'],
  testMatch: ['<rootDir>/(src|sandbox|scripts)/**/*.test.{ts,tsx}'],
  moduleNameMapper: {
    ...preset.moduleNameMapper,
    '^@/(.*)$': '<rootDir>/src/$1',
    '^@sandbox/(.*)$': '<rootDir>/sandbox/$1',
  },
};
