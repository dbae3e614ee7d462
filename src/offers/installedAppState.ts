import { Lib } from '../lib/Lib';
import type { InstalledApp } from '../lib/records/InstalledAppModel';

interface InstalledAppState {
  /** The text of the main button. */
  label: string;
  theme: 'primary' | 'secondary' | 'blue';
  /** What a press on it does: open the help desk, close the screen, or open the app. */
  press: 'support' | 'finish' | 'launch';
  /** False when its sponsor has not approved: it earns nothing more. */
  isUsable: boolean;
  /** What the screen shows of it. */
  hasProgress: boolean;
  hasActivities: boolean;
  hasDailyActivities: boolean;
}

/** What the member can do with an installed app. `isRemoved`: it is gone from the phone. */
export function installedAppState(app: InstalledApp, isRemoved = false): InstalledAppState {
  const isUsable = (app.step_count ?? 0) < 3 || Boolean(app.confirmed_at);
  const needsSupport = isRemoved || !isUsable;
  const isDone = Boolean(app.completed_at) && !app.has_postback;
  const isFinished = isDone && !isExtended(app);
  return {
    label: needsSupport ? 'Customer Support' : isFinished ? 'Done for Today!' : labelOfUse(app),
    theme: needsSupport ? 'blue' : isDone ? 'secondary' : 'primary',
    press: needsSupport ? 'support' : isFinished ? 'finish' : 'launch',
    isUsable,
    hasProgress: !needsSupport && (isExtended(app) || paysForDays(app)),
    hasActivities: Boolean(app.has_postback),
    hasDailyActivities: Boolean(app.has_postback) && !isRemoved,
  };
}

function labelOfUse(app: InstalledApp) {
  const unlocking = app.bonuses?.find((bonus) => bonus.unlocks_ongoing_usage);
  if (app.has_postback && unlocking && !app.ongoing_usage_unlocked) return unlocking.title ?? '';
  const isOverToday = !app.has_postback && !Lib.Orbexa.Usage.canToday(app.offer);
  return isOverToday && !isExtended(app) ? 'Use again tomorrow.' : 'Use it NOW!';
}

const paysForDays = ({ ongoing_usage_unlocked, completed_at }: InstalledApp) =>
  Boolean(ongoing_usage_unlocked) && !completed_at;

/** A challenge asks for more time in it than a day of use. */
const isExtended = ({ bundle }: InstalledApp) =>
  Boolean(Lib.Orbexa.Challenge.getExtendedUsage(bundle));
