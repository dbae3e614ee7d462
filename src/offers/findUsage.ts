import type { InstalledApp } from '../lib/records/InstalledAppModel';

interface Known {
  /** The seconds that the phone counted for an app, if any. */
  onPhone(app: InstalledApp): number | undefined;
  /** Whether today's use can still be paid as a day of use. */
  canCountToday(app: InstalledApp): boolean;
  /** The total seconds that complete the app's challenge, if it has one. */
  goal(app: InstalledApp): number | undefined;
  /** The total that this phone reported last. The server may have that of another phone. */
  reported(app: InstalledApp): number;
  /** The total until the latest day that waits to be paid. */
  pending(app: InstalledApp): number;
  /** The seconds that count as a day of use. */
  target: number;
}

interface Use<App> {
  app: App;
  total: number;
}

interface FoundUse<App> {
  /** The apps that were ever used. */
  used: App[];
  /** Apps with a new day of use or, if today can't be paid any more, with any new use. */
  found: Use<App>[];
  /** Apps whose total on the server is wrong, or whose challenge is complete with the new total. */
  outdated: Use<App>[];
}

/** Compares the totals of the phone with those of the server, to find out what has to be reported. */
export function findUsage<App extends InstalledApp>(
  apps: readonly App[],
  { onPhone, canCountToday, goal, reported, pending, target }: Known,
): FoundUse<App> {
  const uses = apps
    .filter((app) => !app.completed_at || goal(app))
    .map((app) => ({ app, total: onPhone(app) ?? 0 }))
    .filter(({ total }) => total > 0);
  const unreported = uses.filter(({ app, total }) => total !== reported(app));
  const known = (app: App) => Math.max(app.total_usage ?? 0, reported(app));
  /** A known total is wrong if it exceeds the phone's, or is missing after two paid days. */
  const isWrong = ({ app, total }: Use<App>) =>
    known(app) ? known(app) > total : (app.step_count ?? 0) > 1;
  const isFound = (use: Use<App>) =>
    !isWrong(use) &&
    use.total - Math.max(known(use.app), pending(use.app)) >= (canCountToday(use.app) ? target : 1);
  return {
    used: uses.map(({ app }) => app),
    found: unreported.filter(isFound),
    outdated: unreported.filter(
      (use) => isWrong(use) || (!isFound(use) && hasReached(use, goal(use.app))),
    ),
  };
}

/** Whether a challenge is complete and the server doesn't know it yet. */
export const hasReached = (
  { app: { total_usage }, total }: Use<InstalledApp>,
  goal = Number.POSITIVE_INFINITY,
) => total >= goal && (total_usage ?? 0) < goal;
