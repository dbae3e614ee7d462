import type { InstalledApp } from '../lib/records/InstalledAppModel';

interface Known {
  /** Seconds that the phone counted; undefined when it has none for the app. */
  onPhone(app: InstalledApp): number | undefined;
  /** Whether today's use can still earn a day. */
  canReportDay(app: InstalledApp): boolean;
  /** The total that a challenge waits for. */
  goal(app: InstalledApp): number | undefined;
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
  /** A day of use, or use of an app that can earn none today. */
  found: Use<App>[];
  /** Where the total of the server is wrong, or a challenge waits for the new one. */
  outdated: Use<App>[];
}

/** Compares how long apps were used with what the server knows. Changes nothing. */
export function findUsage<App extends InstalledApp>(
  apps: readonly App[],
  { onPhone, canReportDay, goal, isReported, target }: Known,
): FoundUse<App> {
  const uses = apps
    .filter((app) => !app.completed_at || goal(app))
    .map((app) => ({ app, total: onPhone(app) ?? 0 }))
    .filter(({ total }) => total > 0);
  const news = uses.filter(({ app, total }) => !isReported(app, total));
  const isFound = (use: Use<App>) => {
    const growth = use.total - (use.app.total_usage ?? 0);
    return !isWrongOnServer(use) && growth >= (canReportDay(use.app) ? target : 1);
  };
  return {
    used: uses.map(({ app }) => app),
    found: news.filter(isFound),
    outdated: news.filter(
      (use) => isWrongOnServer(use) || (!isFound(use) && hasReached(use, goal(use.app))),
    ),
  };
}

/** A challenge is done, and the server does not know it yet. */
export const hasReached = (
  { app: { total_usage }, total }: Use<InstalledApp>,
  goal = Number.POSITIVE_INFINITY,
) => total >= goal && (total_usage ?? 0) < goal;

/** More than the phone has counted, or nothing after two paid days. */
const isWrongOnServer = ({ app: { total_usage, step_count }, total }: Use<InstalledApp>) =>
  total_usage ? total_usage > total : (step_count ?? 0) > 1;
