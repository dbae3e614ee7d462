import { requireNativeModule } from 'expo';
import { getCalendars, getLocales } from 'expo-localization';

export interface LocaleInfo {
  /** Such as "en-US". */
  languageTag: string;
  [detail: string]: unknown;
}

/** Language, region and clock of this phone. */
export interface Localization {
  /** In the member's order. */
  locales(): LocaleInfo[];
  /** Currency codes, such as "USD". */
  currencies(): string[];
  /** Such as "US"; empty when unknown. */
  country(): string;
  /** Such as "America/New_York". */
  timeZone(): string;
  hasAutomaticDate(): boolean;
  hasAutomaticTimeZone(): boolean;
  /** Calls back when language, region or time zone change; returns how to stop it. */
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

  // No package of ours tells it; phones come with both turned on.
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
