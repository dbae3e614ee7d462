import { Linking } from 'react-native';
import { isSafeLink } from './isSafeLink';

/** Links out of the app and into it. */
export interface Links {
  canOpen(url: string): Promise<boolean>;
  /** Opens a link. Rejects if no app can open it. */
  open(url: string): Promise<void>;
  /** Returns the link that started the app, or null. */
  initial(): Promise<string | null>;
  /**
   * Calls the listener with each link that is opened while the app runs. Returns a function that unsubscribes
   * it.
   */
  onOpened(listener: (url: string) => void): () => void;
}

export const links: Links = {
  canOpen: async (url) => isSafeLink(url) && Linking.canOpenURL(url),
  async open(url) {
    if (!isSafeLink(url)) throw new Error('This kind of link is never opened');
    await Linking.openURL(url);
  },
  initial: () => Linking.getInitialURL(),
  onOpened(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
