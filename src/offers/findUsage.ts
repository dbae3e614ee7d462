import type { InstalledApp } from '../lib/InstalledAppModel';

interface Known {
  /** Seconds that the phone counted; undefined when it has none for the app. */
  onPhone(app: InstalledApp): number | undefined;
  /** Whether today's use can still earn a day. */
  canOweDay(app: InstalledApp): boolean;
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
  /** A day of use, the time that a challenge asks for, or use of an app whose day is paid. */
  found: Use<App>[];
  /** Totals of the server that are wrong. */
  wrong: Use<App>[];
}

/** Compares how long apps were used with what the server knows. Changes nothing. */
export function findUsage<App extends InstalledApp>(
  apps: readonly App[],
  { onPhone, canOweDay, goal, isReported, target }: Known,
): FoundUse<App> {
  const uses = apps
    .filter((app) => !app.completed_at || goal(app))
    .map((app) => ({ app, total: onPhone(app) ?? 0 }))
    .filter(({ total }) => total > 0);
  const news = uses.filter(({ app, total }) => !isReported(app, total));
  return {
    used: uses.map(({ app }) => app),
    wrong: news.filter(isWrongOnServer),
    found: news.filter((use) => {
      const { app, total } = use;
      const growth = total - (app.total_usage ?? 0);
      const isNew = !isWrongOnServer(use) && growth > 0;
      return isNew && (growth >= target || !canOweDay(app) || hasReached(use, goal(app)));
    }),
  };
}

/** The server does not know it yet. What a challenge asks for is a day of use, too. */
export const hasReached = (
  { app: { total_usage }, total }: Use<InstalledApp>,
  goal = Number.POSITIVE_INFINITY,
) => total >= goal && (total_usage ?? 0) < goal;

/** More than the phone has counted, or nothing after two paid days. */
const isWrongOnServer = ({ app: { total_usage, step_count }, total }: Use<InstalledApp>) =>
  total_usage ? total_usage > total : (step_count ?? 0) > 1;
