import { showAlert } from './alert';
import { clipboard } from './clipboard';
import type { Shared } from './share';

/** Most browsers on a desk have no share sheet: there the text is copied. */
export async function share({ title, message, url = '' }: Shared) {
  if (navigator.canShare?.({ title, text: message, url })) {
    await navigator.share({ title, text: message, url });
    return;
  }
  await clipboard.copy(message + url);
  showAlert({ title: 'Copied', message: 'Now you can paste it into a message to your friends.' });
}
