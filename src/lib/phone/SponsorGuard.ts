import { AppAvailability } from '../../platform/appAvailability';
import { platformName } from '../../platform/platformName';

/** Looks for apps that sponsors count on. An iPhone does not tell which are installed. */
export const SponsorGuard = {
  isFacebookInstalled(onInstalled: () => void, onMissing: () => void) {
    if (platformName === 'ios') onMissing();
    else AppAvailability.checkInstalled('com.facebook.katana', onInstalled, onMissing);
  },
};
