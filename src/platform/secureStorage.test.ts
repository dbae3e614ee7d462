const { secureStorage } = jest.requireActual<typeof import('./secureStorage')>('./secureStorage');

const mockKeychain = new Map<string, string>();

jest.mock('expo-secure-store', () => ({
  getItem: (name: string) => mockKeychain.get(name) ?? null,
  setItem: (name: string, secret: string) => mockKeychain.set(name, secret),
}));

test('forgets one secret, or all of them', () => {
  mockKeychain.set('device', 'stays');
  secureStorage.set('jwt', 'one');
  secureStorage.set('other', 'two');

  secureStorage.remove('jwt');
  expect(secureStorage.get('jwt')).toBeUndefined();
  expect(secureStorage.get('other')).toBe('two');

  secureStorage.set('jwt', 'three');
  secureStorage.clear();
  expect([secureStorage.get('jwt'), secureStorage.get('other')]).toEqual([undefined, undefined]);
  expect(mockKeychain.get('device')).toBe('stays');
});
