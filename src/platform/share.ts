import { Share } from 'react-native';
import { platformName } from './platformName';

export interface Shared {
  title?: string;
  message: string;
  /** A link. On Android it is appended to the message, as share sheets there take only a text. */
  url?: string;
}

/** Opens the phone's share sheet. Rejects if there is none. */
export async function share({ title, message, url = '' }: Shared) {
  await Share.share(
    platformName === 'android' ? { title, message: message + url } : { title, message, url },
  );
}
