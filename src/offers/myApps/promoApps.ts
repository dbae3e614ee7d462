import type { InstalledAppModel } from '../../lib/records/InstalledAppModel';

const count = 5;

/** Apps of battles are listed elsewhere. */
export const isNoBattle = ({ campaign_type }: InstalledAppModel) => campaign_type !== 'app_battle';

/** The member's first five apps, which together lead to a gift card. */
export const promoApps = (installed: readonly InstalledAppModel[]) =>
  installed.filter(isNoBattle).slice(0, count);

/** Whether all five apps were used for two days each. */
export const isPromoMet = (apps: readonly InstalledAppModel[]) =>
  apps.length === count && apps.every(({ step_count }) => (step_count ?? 0) >= 2);
