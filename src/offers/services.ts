import type { Loaded } from '../lib/Lib';
import type {
  ActivitySkipTrackerService,
  AppInstallService,
  AppUsageService,
  InstallUsageService,
  OrbexaServices,
} from './contracts';
import type { OrbexaUpcoming } from './upcoming';

/** Each loads its module when it is first used. */
export const services = {};

/** These load at the start, because they listen from then on. */
export const listeners = {};

declare module '../lib/Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {
    Orbexa: OrbexaServices & Partial<OrbexaUpcoming>;
    AppInstall: AppInstallService;
    ActivitySkipTracker: ActivitySkipTrackerService;
    AppUsage: AppUsageService;
    InstallUsage: InstallUsageService;
  }
}
