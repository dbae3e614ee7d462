import { intents } from './intents';
import { simulatedPhone } from './simulatedPhone';
import type { UsageStats } from './usageStats';

export const usageStats: UsageStats = {
  isSupported: () => simulatedPhone()?.countsUse() ?? false,
  async needPermission() {
    const phone = simulatedPhone();
    return phone?.countsUse() === true && !phone.usageAccess();
  },
  grantPermission: () => intents.start('android.settings.USAGE_ACCESS_SETTINGS'),

  async usage(days, packageNames) {
    const phone = simulatedPhone();
    if (!phone?.countsUse() || !phone.usageAccess()) return [];
    return Object.entries(phone.usage(days))
      .filter(([packageName]) => packageNames.includes(packageName))
      .map(([packageName, totalTimeInForeground]) => ({ packageName, totalTimeInForeground }));
  },

  // The simulated phone stores no usage events.
  events: async () => [],
};
