import { Lib } from '../lib/Lib';
import type { InstalledApp } from '../lib/records/InstalledAppModel';

interface InstalledAppState {
  /** The text of the main button. */
  label: string;
  theme: 'primary' | 'secondary' | 'blue';
  /** What the main button does: open the help desk, close the screen, or open the app. */
  press: 'support' | 'finish' | 'launch';
  /** False when the sponsor hasn't approved the install, so that the app can't earn any more points. */
  isUsable: boolean;
  /** Whether the screen shows today's use. */
  hasProgress: boolean;
  hasActivities: boolean;
  hasDailyActivities: boolean;
}

/** What the member can do with an installed app. `isRemoved` says that it is no longer on the phone. */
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

/** Whether a challenge requires more use of the app than a day does. */
const isExtended = ({ bundle }: InstalledApp) =>
  Boolean(Lib.Orbexa.Challenge.getExtendedUsage(bundle));
