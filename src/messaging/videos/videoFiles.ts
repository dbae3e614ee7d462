import { Debug } from '../../lib/Debug';
import { savedFiles } from '../../platform/savedFiles';

/** The running downloads by address. A second request for the same video waits for the same download. */
const fetches = new Map<string, Promise<void>>();

/** Returns the address of the downloaded video, and undefined if the download failed. */
export async function fetchVideo(address: string): Promise<string | undefined> {
  if (!savedFiles.find(address)) {
    if (!fetches.has(address)) fetches.set(address, save(address));
    await fetches.get(address);
  }
  return savedFiles.find(address);
}

export async function removeVideo(address: string): Promise<void> {
  await fetches.get(address);
  try {
    savedFiles.remove(address);
  } catch (error) {
    Debug.log('dozoverir:manager', 'A video was not removed', error);
  }
}

async function save(address: string) {
  try {
    await savedFiles.save(address);
  } catch (error) {
    Debug.log('dozoverir:manager', 'A video was not fetched', error);
  } finally {
    fetches.delete(address);
  }
}
