import { DownloadTask, File, Paths } from 'expo-file-system';

/** Files of the web that stay on the phone until they are removed, by their addresses. */
export interface SavedFiles {
  /** Where it can be opened, once it is there as a whole. */
  find(address: string): string | undefined;
  /** Fetches it, also while the app is in the background. One call at a time for each file. */
  save(address: string): Promise<void>;
  remove(address: string): void;
}

export const savedFiles: SavedFiles = {
  find(address) {
    const file = new File(Paths.document, nameOf(address));
    return file.exists ? file.uri : undefined;
  },
  async save(address) {
    // A fetch that breaks off leaves its part behind.
    const part = new File(Paths.document, `${nameOf(address)}.part`);
    if (part.exists) part.delete();
    await new DownloadTask(address, part).downloadAsync();
    part.rename(nameOf(address));
  },
  remove(address) {
    const file = new File(Paths.document, nameOf(address));
    if (file.exists) file.delete();
  },
};

const nameOf = (address: string) => new URL(address).pathname.split('/').at(-1) ?? '';
