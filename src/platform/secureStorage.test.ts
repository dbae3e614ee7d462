const { secureStorage } = jest.requireActual<typeof import('./secureStorage')>('./secureStorage');

const mockKeychain = new Map<string, string>();

jest.mock('expo-secure-store', () => ({
  getItem: (name: string) => mockKeychain.get(name) ?? null,
  setItem: (name: string, secret: string) => mockKeychain.set(name, secret),
}));

test('forgets its secrets, and not what the device signs in with', () => {
  mockKeychain.set('device', 'stays');
  for (const forget of [() => secureStorage.remove('jwt'), secureStorage.clear]) {
    secureStorage.set('jwt', 'token');
    expect(secureStorage.get('jwt')).toBe('token');
    forget();
    expect(secureStorage.get('jwt')).toBeUndefined();
  }
  expect(mockKeychain.get('device')).toBe('stays');
});
