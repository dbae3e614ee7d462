import type { SavedFiles } from './savedFiles';

/** A browser uses the web address itself, with its own cache. */
export const savedFiles: SavedFiles = {
  find: (address) => address,
  save: async () => {},
  remove() {},
};
