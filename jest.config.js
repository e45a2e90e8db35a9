const { resolver, ...preset } = require('jest-expo/android/jest-preset');

module.exports = {
  ...preset,
  ...(resolver ? { resolver } : {}),
  // `@/platform/x` is `x.memory.ts` in unit tests: one phone in memory that can fail at any step.
  moduleFileExtensions: ['memory.ts', ...preset.moduleFileExtensions],
  testMatch: ['<rootDir>/(src|sandbox|scripts)/**/*.test.{ts,tsx}'],
  moduleNameMapper: {
    ...preset.moduleNameMapper,
    '^@/(.*)$': '<rootDir>/src/$1',
    '^@sandbox/(.*)$': '<rootDir>/sandbox/$1',
  },
};
