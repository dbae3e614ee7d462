// Packages that ship modern modules, which Jest has to translate.
const modern = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  'expo(nent)?',
  '@expo(nent)?/.*',
  '@expo-google-fonts/.*',
  'react-navigation',
  '@react-navigation/.*',
  'react-native-svg',
  '(react-)?redux',
];

module.exports = {
  preset: 'jest-expo/android',
  testMatch: ['<rootDir>/(src|sandbox|scripts)/**/*.test.ts?(x)'],
  setupFiles: ['react-native-gesture-handler/jestSetup'],
  setupFilesAfterEnv: ['<rootDir>/test/setup.ts'],
  // In a new clone, the first tests wait until their modules are translated.
  testTimeout: 30_000,
  transformIgnorePatterns: [`node_modules/(?!(${modern.join('|')}))`],
};
