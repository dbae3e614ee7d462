import { Debug } from '../../lib/Debug';
import { Lib } from '../../lib/Lib';
import { redirects, type WebPage } from '../../platform/redirects';
import { secured } from '../../platform/webAddress';
import { isStoreAddress, storeLink } from './storeAddress';

export interface RedirectTrack {
  /** The current address. */
  url: string;
  /** All addresses that were visited, including the first one. */
  redirects: readonly string[];
  /** The text of the last page, or its beginning. */
  text: string;
  /** The current address is the app's page in the store. */
  isStore: boolean;
  /** The last page did not load, or has an error status. */
  hasFailed: boolean;
  /** The server of the last page is down. What the page says is not about the offer. */
  isOutage: boolean;
}

const mostAddresses = 50;
const timeout = 60_000;
const redirectStatuses = [301, 302, 303, 307, 308];

/**
 * Follows an advertiser's link through all its redirects, as a browser would, to the store page of an
 * app, or until `controller` aborts. Never log the addresses: they contain keys and IDs.
 */
export async function trackRedirects(
  start: string,
  app: string,
  onRedirect?: (track: RedirectTrack) => void,
  controller = new AbortController(),
): Promise<RedirectTrack> {
  const track = {
    url: '',
    redirects: [] as string[],
    text: '',
    isStore: false,
    hasFailed: false,
    isOutage: false,
  };
  const arriveAt = (url: string) => {
    track.url = url;
    track.redirects.push(url);
    track.isStore = isStoreAddress(url);
  };
  // A link with unfilled placeholders leads nowhere.
  if (/\[clickid\]|\{advertising_id\}/.test(start)) return { ...track, hasFailed: true };

  const timer = setTimeout(() => controller.abort(), timeout);
  let next: string | undefined = start;
  while (next && track.redirects.length < mostAddresses) {
    arriveAt(completeAddress(next, track.url));
    if (track.isStore || !/^https?:\/\//i.test(track.url)) break;
    if (track.url !== start) onRedirect?.({ ...track });

    const page = await load(track.url, controller.signal);
    track.text = page?.text ?? '';
    track.hasFailed = !page || !(page.status < 300 || redirectStatuses.includes(page.status));
    track.isOutage = !page || page.status >= 500;
    if (!page || track.hasFailed) break;
    if (page.url !== track.url) arriveAt(page.url);
    if (track.isStore) break;
    if (isStorePage(page.text, app)) {
      arriveAt(storeLink(app));
      break;
    }
    next = nextAddress(page);
  }
  clearTimeout(timer);
  Debug.log('redirect_tracker', 'The redirects have ended', track.redirects.length, track.isStore);
  return track;
}

async function load(url: string, signal: AbortSignal): Promise<WebPage | undefined> {
  const headers = { 'User-Agent': Lib.Device.info.user_agent, Accept: 'text/html' };
  try {
    return await redirects.load(url, headers, signal);
  } catch {
    Debug.log('redirect_tracker', 'Url Failed: ', url.split('?', 1)[0]);
    return undefined;
  }
}

/** Turns an address from a header or a page into a complete one. */
function completeAddress(text: string, current: string) {
  let address = text.startsWith('/') && current ? new URL(text, current).href : text;
  // A refresh header looks like "5; url=https://…".
  const hasScheme = /^[a-z][a-z\d+.-]*:/i.test(address);
  if (!hasScheme && address.includes('http')) address = address.slice(address.indexOf('http'));
  address = secured(address.replace('&amp;', '&'));
  return Lib.Build.isIOS() ? escapeForIOS(address) : address;
}

/** iPhones refuse addresses with these characters. */
const escapeForIOS = (address: string) =>
  address.replace(/[\s\\]/g, '').replace(/[|[\]{}#]/g, encodeURIComponent);

const link = `((?:market|itms-apps|http|/)`;

/**
 * The patterns that find the next address in a page, most reliable first. None may be slow, even on a
 * malicious page.
 */
const addressPatterns = [
  new RegExp(`content\\s*=\\s*["'][url=\\d;\\s"']*${link}[^"'>]*)`, 'i'),
  new RegExp(`location(?:.href)?\\s*=\\s*["']${link}[^"']*)`, 'i'),
  new RegExp(`location.replace\\(["']?${link}[^"')]*)`, 'i'),
  new RegExp(`<a[^<>]*href=["']${link}[^"']*)`, 'i'),
  /((?:market|itms-appss?):\/\/[^"'\s]+)/i,
];

function nextAddress({ redirect, text }: WebPage): string | undefined {
  if (redirect && !/^javascript/i.test(redirect)) return redirect;
  for (const pattern of addressPatterns) {
    const address = pattern.exec(text)?.[1];
    if (address) return address;
  }
  return undefined;
}

function isStorePage(text: string, app: string) {
  const title = />([^<>\n]*)<\/title>/i.exec(text)?.[1] ?? '';
  const isStore = Lib.Build.isIOS()
    ? / on the App Store/.test(title)
    : / - (Android )?Apps on Google Play/.test(title);
  return isStore && app !== '' && text.includes(app);
}
