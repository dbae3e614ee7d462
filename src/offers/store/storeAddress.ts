import { Lib } from '../../lib/Lib';

const androidStore = /^(market:\/\/|https?:\/\/play\.google\.com\/)/i;
const appleStore = /^(itms-apps|https?:\/\/(apps|itunes)\.apple\.com\/)/i;

/** Whether an address opens the store of this phone. Others come from advertisers and may lead anywhere. */
export const isStoreAddress = (address: string) =>
  (Lib.Build.isIOS() ? appleStore : androidStore).test(address);

/** The app whose page a store address shows, as `packageName` names it. */
export function appIn(address: string): string | undefined {
  const [, name] = /[?&]id=([^&#]+)/.exec(address) ?? /\/id(\d+)/.exec(address) ?? [];
  return name;
}

/** Opens the page of an app in the store itself. */
export const storeLink = (app: string) =>
  Lib.Build.isIOS() ? `itms-appss://apps.apple.com/app/id${app}` : `market://details?id=${app}`;

/** The same page for a phone without the store's app. */
export const storeWebPage = (app: string) =>
  Lib.Build.isIOS()
    ? `https://apps.apple.com/app/id${app}`
    : `https://play.google.com/store/apps/details?id=${app}`;
