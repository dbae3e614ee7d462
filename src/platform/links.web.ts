import { isSafeLink } from './isSafeLink';
import type { Links } from './links';
import { simulatedPhone } from './simulatedPhone';

const storeLink =
  /^(market:|itms-apps:|https?:\/\/(play\.google|apps\.apple|itunes\.apple)\.com\/)/i;
const browserLink = /^(https?|mailto|tel|sms):/i;

/**
 * Store links open on the simulated phone, all others in a new tab. The address of the page itself doesn't
 * count as a link into the app.
 */
export const links: Links = {
  canOpen: async (url) =>
    isSafeLink(url) && (storeLink.test(url) ? !!simulatedPhone() : browserLink.test(url)),

  async open(url) {
    if (!(await links.canOpen(url))) throw new Error('No app can open this link');
    if (storeLink.test(url)) simulatedPhone()?.openStore(url);
    else window.open(url, '_blank', 'noopener');
  },

  // Real phones don't respond at once either.
  initial: () =>
    new Promise((resolve) => setTimeout(resolve, 30, simulatedPhone()?.initialLink ?? null)),
  onOpened: (listener) => simulatedPhone()?.onLink(listener) ?? (() => {}),
};
