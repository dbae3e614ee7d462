import { isSafeLink } from './isSafeLink';
import type { Links } from './links';
import { simulatedPhone } from './simulatedPhone';

const storeLink =
  /^(market:|itms-apps:|https?:\/\/(play\.google|apps\.apple|itunes\.apple)\.com\/)/i;
const browserLink = /^(https?|mailto|tel|sms):/i;

/**
 * The simulated phone has the store; everything else opens beside the app. The page's own address is
 * no link into the app.
 */
export const links: Links = {
  canOpen: async (url) =>
    isSafeLink(url) && (storeLink.test(url) ? !!simulatedPhone() : browserLink.test(url)),

  async open(url) {
    if (!(await links.canOpen(url))) throw new Error('Nothing here opens this link');
    if (storeLink.test(url)) simulatedPhone()?.openStore(url);
    else window.open(url, '_blank', 'noopener');
  },

  // No phone answers at once.
  initial: () =>
    new Promise((resolve) => setTimeout(resolve, 30, simulatedPhone()?.initialLink ?? null)),
  onOpened: (listener) => simulatedPhone()?.onLink(listener) ?? (() => {}),
};
