// Any zone but the coast's own: a test that passes only on the coast is a wrong one.
process.env.TZ = process.env.TZ || 'Pacific/Auckland';

const common = {
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^@test/(.*)$': '<rootDir>/test/$1',
    '^@assets/(.*)$': '<rootDir>/assets/$1',
  },
};

const native = {
  testEnvironment: '<rootDir>/scripts/jest-environment.js',
  setupFiles: ['<rootDir>/scripts/jest-setup.ts'],
  resolver: '<rootDir>/scripts/jest-resolver.js',
  ...common,
  transformIgnorePatterns: [
    '/node_modules/(?!(.pnpm|react-native|@react-native|@react-native-community|expo|@expo|@expo-google-fonts|react-navigation|@react-navigation|sentry-expo|native-base|standard-navigation))',
    '/node_modules/react-native-reanimated/plugin/',
  ],
};

/** The whole app as one system's phones run it, against the local backend. */
const phone = (system) => ({
  displayName: system,
  preset: `jest-expo/${system}`,
  testMatch: ['<rootDir>/test/phones/*.test.ts'],
  ...native,
  testEnvironment: '<rootDir>/test/phones/environment.js',
  setupFilesAfterEnv: ['<rootDir>/test/phones/stand-ins.tsx'],
  // The toolkit’s stand-ins remember each call, and with it a whole screen.
  clearMocks: true,
});

module.exports = {
  // The first run on a new machine compiles everything on the way.
  testTimeout: 30_000,
  testSequencer: '<rootDir>/scripts/jest-sequencer.js',
  // Jest gives a worker half a second to end, which is too short for one that has gathered gigabytes.
  workerIdleMemoryLimit: '400MB',
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo',
      testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}'],
      ...native,
    },
    phone('ios'),
    phone('android'),
    {
      displayName: 'backend',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/backend/**/*.test.ts', '<rootDir>/scripts/**/*.test.ts'],
      transform: { '\\.tsx?$': 'babel-jest' },
      ...common,
    },
  ],
};
