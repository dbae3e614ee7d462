import type { InstalledApp } from '../lib/InstalledAppModel';

interface Known {
  /** Seconds that the phone counted; undefined when it has none for the app. */
  onPhone(app: InstalledApp): number | undefined;
  canToday(app: InstalledApp): boolean;
  /** Whether the server was told of this total and did not take it over: nothing new to tell. */
  isReported(app: InstalledApp, total: number): boolean;
  /** Seconds that make a day. */
  target: number;
}

interface Use<App> {
  app: App;
  total: number;
}

interface FoundUse<App> {
  /** All apps that were ever used. */
  used: App[];
  /** A day of use, or use of an app that can earn nothing today. */
  found: Use<App>[];
  /** Totals of the server that are wrong. */
  wrong: Use<App>[];
}

/** Compares how long apps were used with what the server knows. Changes nothing. */
export function findUsage<App extends InstalledApp>(
  apps: readonly App[],
  { onPhone, canToday, isReported, target }: Known,
): FoundUse<App> {
  const running = apps.filter(
    ({ completed_at, campaign_type }) => !completed_at && campaign_type === 'ongoing_usage',
  );
  const uses = running
    .map((app) => ({ app, total: onPhone(app) ?? 0 }))
    .filter(({ total }) => total > 0);
  const news = uses.filter(({ app, total }) => !isReported(app, total));
  return {
    used: uses.map(({ app }) => app),
    wrong: news.filter(isWrongOnServer),
    found: news.filter((use) => {
      const growth = use.total - (use.app.total_usage ?? 0);
      return !isWrongOnServer(use) && growth > 0 && (growth >= target || !canToday(use.app));
    }),
  };
}

/** More than the phone has counted, or nothing after two paid days. */
const isWrongOnServer = ({ app: { total_usage, step_count }, total }: Use<InstalledApp>) =>
  total_usage ? total_usage > total : (step_count ?? 0) > 1;
