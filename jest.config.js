// Packages that ship modern modules, which Jest has to translate, by how their names begin.
const modern = [
  '(jest-)?react-native',
  '@react-native',
  '@react-navigation',
  '@?expo',
  '(react-)?redux',
];

module.exports = {
  preset: 'jest-expo/android',
  testMatch: ['<rootDir>/(editions|src|sandbox|scripts)/**/*.test.ts?(x)'],
  setupFiles: ['react-native-gesture-handler/jestSetup'],
  setupFilesAfterEnv: ['<rootDir>/test/setup.ts'],
  // In a new clone, the first tests wait until their modules are translated.
  testTimeout: 30_000,
  // One that holds more begins anew: at the end it would take so long to go that Jest complains.
  workerIdleMemoryLimit: '400MB',
  transformIgnorePatterns: [`node_modules/(?!(${modern.join('|')}))`],
};
