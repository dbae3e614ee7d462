import { Share } from 'react-native';
import { platformName } from './platformName';

export interface Shared {
  title?: string;
  message: string;
  /** On Android it follows the message, which is all that phones pass on there. */
  url?: string;
}

/** Opens the phone's share sheet; rejects where there is none. */
export async function share({ title, message, url = '' }: Shared) {
  await Share.share(
    platformName === 'android' ? { title, message: message + url } : { title, message, url },
  );
}
