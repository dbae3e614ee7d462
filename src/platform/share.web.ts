import { showAlert } from './alert';
import { clipboard } from './clipboard';
import type { Shared } from './share';

/** Most desktop browsers have no share sheet, so the text is copied instead. */
export async function share({ title, message, url = '' }: Shared) {
  if (navigator.canShare?.({ title, text: message, url })) {
    await navigator.share({ title, text: message, url });
    return;
  }
  await clipboard.copy(message + url);
  showAlert({ title: 'Copied', message: 'Now you can paste it into a message to your friends.' });
}
