import type { Localization } from './localization';

const country = () => new Intl.Locale(navigator.language).maximize().region ?? '';

export const localization: Localization = {
  locales: () => navigator.languages.map((languageTag) => ({ languageTag })),
  // Browsers don't know the currency. All editions are American.
  currencies: () => ['USD'],
  country,
  timeZone: () => Intl.DateTimeFormat().resolvedOptions().timeZone,
  hasAutomaticDate: () => true,
  hasAutomaticTimeZone: () => true,
  onChange(listener) {
    window.addEventListener('languagechange', listener);
    return () => window.removeEventListener('languagechange', listener);
  },
};
