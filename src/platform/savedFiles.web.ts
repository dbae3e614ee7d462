import type { SavedFiles } from './savedFiles';

/** A browser opens the address itself, and keeps what it likes. */
export const savedFiles: SavedFiles = {
  find: (address) => address,
  save: async () => {},
  remove() {},
};
