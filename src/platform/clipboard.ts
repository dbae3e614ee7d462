import { setStringAsync } from 'expo-clipboard';

export const clipboard = {
  /** Rejects when the browser refuses. */
  async copy(text: string) {
    await setStringAsync(text);
  },
};
