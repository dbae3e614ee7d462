// The beginnings of the names of packages with ES modules, which Jest has to transpile.
const modern = [
  '(jest-)?react-native',
  '@react-native',
  '@react-navigation',
  '@?expo',
  '(react-)?redux',
];

module.exports = {
  preset: 'jest-expo/android',
  testMatch: ['**/*.test.ts?(x)'],
  setupFiles: ['react-native-gesture-handler/jestSetup'],
  setupFilesAfterEnv: ['<rootDir>/test/setup.ts'],
  // In a new clone, the first tests take longer, because all modules are transpiled.
  testTimeout: 30_000,
  // Workers with more memory are restarted. Otherwise, they exit so slowly that Jest prints a warning.
  workerIdleMemoryLimit: '250MB',
  transformIgnorePatterns: [`node_modules/(?!(${modern.join('|')}))`],
};
