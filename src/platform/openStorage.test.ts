/** The files of the phone: the texts of each, and the key without which they can't be read. */
const mockFiles = new Map<string, { encryptionKey?: string; texts: Map<string, string> }>();
const mockOpen = new Set<string>();
const mockKeychain = { secret: null as string | null, isLocked: false };

jest.mock('react-native-mmkv', () => ({
  existsMMKV: (id: string) => mockFiles.has(id),
  deleteMMKV: (id: string) => {
    if (mockOpen.has(id)) throw new Error('Whoever still has it open would crash');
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
      set: (key: string, text: string) => file.texts.set(key, text),
      clearAll: () => file.texts.clear(),
    };
  },
}));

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

const readable = () =>
  [...mockFiles.values()].filter(({ encryptionKey, texts }) => !encryptionKey && texts.size);

beforeEach(() => {
  mockFiles.clear();
  Object.assign(mockKeychain, { secret: null, isLocked: false });
});

test('who has the app already keeps everything, and nothing stays in plain text', () => {
  mockFiles.set('store', { texts: new Map([['member', 'Robin']]) });
  expect(start().getString('member')).toBe('Robin');
  expect(readable()).toEqual([]);
  expect(start().getString('member')).toBe('Robin');
  expect(mockFiles.size).toBe(1);
});

test('another phone gets the file without the key, and begins anew', () => {
  start().set('member', 'Robin');
  mockKeychain.secret = null;
  expect(start().getAllKeys()).toEqual([]);
});

test('a start of the locked phone loses nothing', () => {
  mockFiles.set('store', { texts: new Map([['member', 'Robin']]) });
  for (let run = 0; run < 2; run += 1) {
    mockKeychain.isLocked = true;
    start();
    mockKeychain.isLocked = false;
    expect(start().getString('member')).toBe('Robin');
  }
});
