import { AppAvailability } from '../../platform/appAvailability';
import { platformName } from '../../platform/platformName';

/** Checks whether the apps that sponsors rely on are installed. iPhones don't reveal this. */
export const SponsorGuard = {
  isFacebookInstalled(onInstalled: () => void, onMissing: () => void) {
    if (platformName === 'ios') onMissing();
    else AppAvailability.checkInstalled('com.facebook.katana', onInstalled, onMissing);
  },
};
