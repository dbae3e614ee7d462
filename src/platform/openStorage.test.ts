/** The phone's storage files, with their texts and encryption keys. */
const mockFiles = new Map<string, { encryptionKey?: string; texts: Map<string, string> }>();
const mockOpen = new Set<string>();
const mockKeychain = { secret: '', isLocked: false };
const mockDisk = { isFull: false };

jest.mock('react-native-mmkv', () => ({
  existsMMKV: (id: string) => mockFiles.has(id),
  deleteMMKV: (id: string) => {
    if (mockOpen.has(id)) throw new Error('This storage is still open');
    mockFiles.delete(id);
  },
  createMMKV: ({ id, encryptionKey }: { id: string; encryptionKey?: string }) => {
    const file = mockFiles.get(id) ?? { encryptionKey, texts: new Map<string, string>() };
    if (file.encryptionKey !== encryptionKey) throw new Error('Rubbish');
    mockFiles.set(id, file);
    mockOpen.add(id);
    return {
      getAllKeys: () => [...file.texts.keys()],
      getString: (key: string) => file.texts.get(key),
      set(key: string, text: string) {
        if (mockDisk.isFull && encryptionKey) throw new Error('Failed to set the value');
        file.texts.set(key, text);
      },
      clearAll: () => file.texts.clear(),
    };
  },
}));

const mockRestart = jest.fn();
jest.mock('./liveUpdate', () => ({ liveUpdate: { restart: mockRestart } }));

jest.mock('expo-secure-store', () => {
  const whenUnlocked = <Answer>(answer: Answer) => {
    if (mockKeychain.isLocked) throw new Error('Locked');
    return answer;
  };
  return {
    getItem: () => whenUnlocked(mockKeychain.secret),
    setItem: (_name: string, secret: string) => {
      mockKeychain.secret = whenUnlocked(secret);
    },
  };
});

function start() {
  mockOpen.clear();
  jest.resetModules();
  return (require('./openStorage') as typeof import('./openStorage')).openStorage();
}

beforeEach(() => {
  mockFiles.clear();
  mockKeychain.secret = '';
  mockFiles.set('store', { texts: new Map([['member', 'Robin']]) });
});

test('existing data is encrypted, and then the plain copy is deleted', () => {
  for (let run = 0; run < 3; run += 1) expect(start().getString('member')).toBe('Robin');
  expect([...mockFiles.values()]).toEqual([
    { encryptionKey: expect.stringMatching(/^\w{32}$/), texts: expect.anything() },
  ]);
});

test('on another phone, the app starts empty, as the key is missing', () => {
  start();
  start();
  mockKeychain.secret = '';
  expect(start().getAllKeys()).toEqual([]);
});

test('no data is lost if the key was not saved', () => {
  start();
  mockKeychain.secret = '';
  expect(start().getString('member')).toBe('Robin');
});

test.each([
  ['keeps no secrets', mockKeychain, 'isLocked'],
  ['is full', mockDisk, 'isFull'],
])('a phone that %s still stores data', (_what, part, trouble) => {
  Object.assign(part, { [trouble]: true });
  start().set('points', '70');
  expect(start().getString('points')).toBe('70');
  Object.assign(part, { [trouble]: false });
  const storage = start();
  expect([storage.getString('member'), storage.getString('points')]).toEqual(['Robin', '70']);
});

test('an app that an iPhone started while locked restarts when it is opened', () => {
  start();
  start();
  mockKeychain.isLocked = true;
  jest.doMock('./platformName', () => ({ platformName: 'ios' }));
  let tell = (_state: string) => {};
  jest.doMock('./appState', () => ({
    appState: {
      current: () => 'background',
      onChange(listener: typeof tell) {
        tell = listener;
        return () => {};
      },
    },
  }));
  start();
  mockKeychain.isLocked = false;
  expect(mockRestart).not.toHaveBeenCalled();
  tell('active');
  expect(mockRestart).toHaveBeenCalledTimes(1);
  expect(start().getString('member')).toBe('Robin');
});
