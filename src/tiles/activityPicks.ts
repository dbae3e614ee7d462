/*
 * Turns the bonuses of installed apps into activities. `bonusesOf` pairs each bonus with its app,
 * the two selections filter those pairs, and `activityOf` converts what is left. Apps are compared
 * by identity, so the pairs must carry the same objects that came in.
 */
import { Lib } from '../lib/Lib';
import type { ActivityModel } from '../lib/records/ActivityModel';
import type { InstalledApp } from '../lib/records/InstalledAppModel';
import type { OfferBonus } from '../lib/records/offerRecords';
import { textOf } from '../lib/records/textOf';
import { usageRow } from '../offers/activityRows';

interface Candidate {
  app: InstalledApp;
  bonus: OfferBonus;
}

/** Picks at most one day of use, one goal and one purchase, each in another app if possible. */
export function pickActivities(apps: readonly InstalledApp[]): ActivityModel[] {
  const used = apps.find((app) => usageRow(app).some(({ is_completed }) => !is_completed));
  const bonuses = bonusesOf(apps);
  // A completed goal still counts if it is available again. With three or more apps it can't share
  // the app of the day's use.
  const goal = bonuses.find(
    ({ app, bonus }) =>
      bonus.bonus_type === 'goal' &&
      bonus.daily_cap === 1 &&
      (!bonus.completed || bonus.available) &&
      (apps.length <= 2 || app !== used),
  );
  // Sought only once there is a goal, and without the exception for two apps.
  const purchase =
    goal &&
    bonuses.find(
      ({ app, bonus }) =>
        textOf(bonus.bonus_type).includes('purchase') &&
        !bonus.completed &&
        app !== goal.app &&
        app !== used,
    );
  return [
    ...(used ? usageRow(used) : []),
    ...[goal, purchase].flatMap((pick) => (pick ? activityOf(pick) : [])),
  ];
}

/** Returns the activities that earn points several times a day. */
export const dailyActivities = (apps: readonly InstalledApp[]): ActivityModel[] =>
  bonusesOf(apps)
    .filter(({ bonus }) => (bonus.daily_cap ?? 0) > 1)
    .map(activityOf);

/**
 * Keeps the order of apps and their bonuses, so `find` takes the earliest match.
 */
export const bonusesOf = (apps: readonly InstalledApp[]): Candidate[] =>
  apps
    .filter(({ has_postback }) => has_postback)
    .flatMap((app) => (app.bonuses ?? []).map((bonus) => ({ app, bonus })));

export const activityOf = ({ app, bonus }: Candidate): ActivityModel =>
  Lib.Orbexa.Network.convertBonusToActivity(bonus, app);
