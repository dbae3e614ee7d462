import { createElement } from 'react';
import { Lib } from '../lib/Lib';
import { onAccountSwitch } from '../lib/onAccountSwitch';
import type { InstalledApp } from '../lib/records/InstalledAppModel';
import { Store } from '../lib/Store';
import { TimeHelper } from '../lib/time/TimeHelper';
import { whenModalsAreFree } from '../ui/whenModalsAreFree';
import type { FoundUsage } from './activities/AppUsageFound';

declare module '../lib/Store' {
  interface StoredValues {
    /** When the last day of use of an installed app was shown. */
    [shown: `UsageChange.${number}`]: string;
  }
}

/** Days of use that were paid and are still to be shown. */
let unseen: FoundUsage[] = [];

/** Shows a day of use that was paid: each app once a day, and together what comes while another modal is open. */
export function showPaidDay(installedApp: InstalledApp, total_usage: number) {
  const usage = { installedApp, date: TimeHelper.isoWithOffset(), total_usage };
  if (Lib.Member.isOnboarding() || !isFirstToday(usage)) return;
  unseen.push(usage);
  if (unseen.length === 1) setTimeout(whenModalsAreFree, 1000, showUnseen);
}

function showUnseen() {
  Lib.Modals.component(createElement(Lib.AppUsageFound, { usage: unseen }));
  unseen = [];
}

function isFirstToday({ installedApp, date }: FoundUsage) {
  const key = `UsageChange.${installedApp.id ?? 0}` as const;
  const last = Store.get(key, '');
  if (last && TimeHelper.str_date(new Date(last)) >= TimeHelper.str_date()) return false;
  Store.set(key, date);
  return true;
}

onAccountSwitch('showPaidDay', () => {
  unseen = [];
});
