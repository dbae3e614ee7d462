import { Linking } from 'react-native';
import { isSafeLink } from './isSafeLink';

/** Links out of the app and into it. */
export interface Links {
  canOpen(url: string): Promise<boolean>;
  /** Rejects when nothing on this phone opens it. */
  open(url: string): Promise<void>;
  /** The link that started the app, or null. */
  initial(): Promise<string | null>;
  /** Calls back with each link opened while the app runs; returns how to stop it. */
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
