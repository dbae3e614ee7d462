import { Debug } from '../../lib/Debug';
import { savedFiles } from '../../platform/savedFiles';

/** Under way, by address: whoever wants the same video waits for the same fetch. */
const fetches = new Map<string, Promise<void>>();

/** Answers where the video can be played from; nothing when it could not be fetched. */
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
