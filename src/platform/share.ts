import { Share } from 'react-native';

export interface Shared {
  title?: string;
  message: string;
  url?: string;
}

/** Opens the phone's share sheet; rejects where there is none. */
export async function share(content: Shared) {
  await Share.share(content);
}
