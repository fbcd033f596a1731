const shared = {
  testMatch: ['<rootDir>/src/**/*.phone.test.tsx'],
  modulePathIgnorePatterns: ['<rootDir>/dist/'], // another test copies package.json there
  setupFilesAfterEnv: ['<rootDir>/jest.setup.ts'],
  // The package's stand-ins for a phone's own modules know nothing of notifications, and compute no digest.
  moduleNameMapper: {
    '^(\\..*/platform)/notifications$': '$1/testing/notifications',
    '^expo-crypto$': '<rootDir>/src/platform/testing/expoCrypto',
  },
  transformIgnorePatterns: [
    '/node_modules/(?!(@?react-native|@?expo|@react-navigation|@noble|@scure|standard-navigation))',
  ],
};

/** Pages drawn with the files of each phone. */
export default {
  testTimeout: 60_000,
  projects: [
    { ...shared, preset: 'jest-expo/android' },
    { ...shared, preset: 'jest-expo/ios' },
  ],
};
