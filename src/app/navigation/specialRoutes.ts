import { Lib } from '../../lib/Lib';
import { intents } from '../../platform/intents';
import { platformName } from '../../platform/platformName';

/** Names that open the edition's page in the store, even if the edition is closed. */
export const storeNames = ['upgrade', 'rate', 'appstore'] as const;

/** Names that do something other than open a screen. */
export type SpecialRoute = 'feedback' | 'support' | 'ad_settings' | 'redeem_prize';

const routes: Record<SpecialRoute, () => void> = {
  feedback: () => Lib.Zendesk.startChat('feedback'),
  support: () => Lib.Zendesk.showHelpCenter(),
  ad_settings() {
    if (platformName === 'android') intents.start('com.google.android.gms.settings.ADS_PRIVACY');
    else intents.openAppSettings();
  },
  redeem_prize: () => Lib.Prize.redeem(),
};

export const specialRoutes: ReadonlyMap<string, () => void> = new Map(Object.entries(routes));
