import { Lib } from '../../lib/Lib';

const androidStore = /^(market:\/\/|https?:\/\/play\.google\.com\/)/i;
const appleStore = /^(itms-apps|https?:\/\/(apps|itunes)\.apple\.com\/)/i;

/** Whether an address opens this phone's app store. Advertisers may send addresses that lead anywhere. */
export const isStoreAddress = (address: string) =>
  (Lib.Build.isIOS() ? appleStore : androidStore).test(address);

/** The app in a store address: a package name on Android, an App Store ID on iOS. */
export function appIn(address: string): string | undefined {
  const [, name] = /[?&]id=([^&#]+)/.exec(address) ?? /\/id(\d+)/.exec(address) ?? [];
  return name;
}

/** The address that opens an app's page in the store app. */
export const storeLink = (app: string) =>
  Lib.Build.isIOS() ? `itms-appss://apps.apple.com/app/id${app}` : `market://details?id=${app}`;

/** The address of the same page on the web, for phones without the store app. */
export const storeWebPage = (app: string) =>
  Lib.Build.isIOS()
    ? `https://apps.apple.com/app/id${app}`
    : `https://play.google.com/store/apps/details?id=${app}`;
