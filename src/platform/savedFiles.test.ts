const { savedFiles } = jest.requireActual<typeof import('./savedFiles')>('./savedFiles');

/** The contents of the phone's files by name. */
const mockFiles = new Map<string, string>();
let mockBreaksOff = false;

jest.mock('expo-file-system', () => {
  class File {
    name: string;
    constructor(_folder: string, name: string) {
      this.name = name;
    }
    get exists() {
      return mockFiles.has(this.name);
    }
    get uri() {
      return `file:///documents/${this.name}`;
    }
    delete() {
      mockFiles.delete(this.name);
    }
    rename(name: string) {
      mockFiles.set(name, mockFiles.get(this.name) ?? '');
      this.delete();
    }
  }
  class DownloadTask {
    downloadAsync: () => Promise<void>;
    constructor(address: string, { name }: File) {
      this.downloadAsync = async () => {
        if (mockFiles.has(name)) throw new Error('The file exists already');
        mockFiles.set(name, mockBreaksOff ? 'half' : `whole ${address}`);
        if (mockBreaksOff) throw new Error('The connection was lost');
      };
    }
  }
  return { File, DownloadTask, Paths: { document: '' } };
});

test('a file counts only once it was downloaded completely', async () => {
  const address = 'https://content.example/set_1/sequence_3.mp4?v=2';
  mockBreaksOff = true;
  await expect(savedFiles.save(address)).rejects.toThrow('connection');
  expect(savedFiles.find(address)).toBeUndefined();

  mockBreaksOff = false;
  await savedFiles.save(address);
  expect(savedFiles.find(address)).toBe('file:///documents/sequence_3.mp4');
  expect([...mockFiles]).toEqual([['sequence_3.mp4', `whole ${address}`]]);

  savedFiles.remove(address);
  expect(mockFiles.size).toBe(0);
});
