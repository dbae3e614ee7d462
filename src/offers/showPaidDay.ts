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
    /** When the member last saw that a day of use of this installed app was paid. */
    [shown: `UsageChange.${number}`]: string;
  }
}

/** Paid days of use that the member hasn't seen yet. */
let unseen: FoundUsage[] = [];

/**
 * Tells the member that a day of use was paid, once a day for each app. Several days share one modal if
 * another modal is open first.
 */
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
