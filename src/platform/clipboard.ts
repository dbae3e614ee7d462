import { setStringAsync } from 'expo-clipboard';

export const clipboard = {
  /** Copies a text. Rejects if the browser refuses. */
  async copy(text: string) {
    await setStringAsync(text);
  },
};
