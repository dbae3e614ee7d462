import type { InstalledApp } from '../lib/InstalledAppModel';
import { Lib } from '../lib/Lib';

/** Seconds that the phone has counted in 90 days, by package name, as they were last read. */
export const phoneTotals: Record<string, number> = {};

export const phoneTotalOf = ({ bundle }: InstalledApp) => phoneTotals[bundle ?? ''];

/** Answers whether the phone has told them. */
export async function readPhoneTotals(apps: readonly InstalledApp[]): Promise<boolean> {
  const offers = apps.flatMap(({ offer }) => offer ?? []);
  const usage = await Lib.AppUsage.getUsageStats(offers, 90, 30_000);
  for (const [name, time] of Object.entries(usage ?? {})) {
    phoneTotals[name] = Math.floor(time / 1000);
  }
  return usage !== undefined;
}

/** All seconds of use until now. Where the phone does not tell them, the app has counted by itself. */
export async function totalUntilNow(app: InstalledApp): Promise<number> {
  const isTold = Lib.AppUsage.counts() && (await readPhoneTotals([app]));
  return (isTold && phoneTotalOf(app)) || Lib.InstallUsage.get_total_usage(app);
}
