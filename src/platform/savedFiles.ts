import { DownloadTask, File, Paths } from 'expo-file-system';

/** Downloaded files, by their web addresses. They stay on the phone until they are removed. */
export interface SavedFiles {
  /** Returns the local address of a file, once it was downloaded completely. */
  find(address: string): string | undefined;
  /** Downloads a file, also while the app is in the background. Call it only once at a time for each file. */
  save(address: string): Promise<void>;
  remove(address: string): void;
}

export const savedFiles: SavedFiles = {
  find(address) {
    const file = new File(Paths.document, nameOf(address));
    return file.exists ? file.uri : undefined;
  },
  async save(address) {
    // An interrupted download leaves an incomplete file behind.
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
