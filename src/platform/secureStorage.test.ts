const { secureStorage } = jest.requireActual<typeof import('./secureStorage')>('./secureStorage');

const mockKeychain = new Map<string, string>();

jest.mock('expo-secure-store', () => ({
  getItem: (name: string) => mockKeychain.get(name) ?? null,
  setItem: (name: string, secret: string) => mockKeychain.set(name, secret),
}));

test('clears all secrets, but not the id with which the device signs in', () => {
  mockKeychain.set('device', 'stays');
  for (const forget of [() => secureStorage.remove('jwt'), secureStorage.clear]) {
    secureStorage.set('jwt', 'token');
    expect(secureStorage.get('jwt')).toBe('token');
    forget();
    expect(secureStorage.get('jwt')).toBeUndefined();
  }
  expect(mockKeychain.get('device')).toBe('stays');
});
