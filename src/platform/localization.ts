import { requireNativeModule } from 'expo';
import { getCalendars, getLocales } from 'expo-localization';

export interface LocaleInfo {
  /** The language and region, such as "en-US". */
  languageTag: string;
  [detail: string]: unknown;
}

/** The language, region and time settings of this phone. */
export interface Localization {
  /** The preferred locales in the member's order. */
  locales(): LocaleInfo[];
  /** The currency codes, such as "USD". */
  currencies(): string[];
  /** The country code, such as "US". Empty if unknown. */
  country(): string;
  /** The time zone, such as "America/New_York". */
  timeZone(): string;
  hasAutomaticDate(): boolean;
  hasAutomaticTimeZone(): boolean;
  /**
   * Calls the listener when the language, region or time zone changes. Returns a function that unsubscribes
   * it.
   */
  onChange(listener: () => void): () => void;
}

interface Notices {
  addListener(event: string, listener: () => void): { remove(): void };
}

export const localization: Localization = {
  locales: getLocales,
  currencies: () => [...new Set(getLocales().flatMap(({ currencyCode }) => currencyCode ?? []))],
  country: () => getLocales()[0].regionCode ?? '',
  timeZone: () => getCalendars()[0].timeZone ?? 'UTC',

  // None of our packages can read these settings. Phones have both turned on by default.
  hasAutomaticDate: () => true,
  hasAutomaticTimeZone: () => true,

  onChange(listener) {
    const notices = requireNativeModule<Notices>('ExpoLocalization');
    const subscriptions = [
      notices.addListener('onLocaleSettingsChanged', listener),
      notices.addListener('onCalendarSettingsChanged', listener),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  },
};
