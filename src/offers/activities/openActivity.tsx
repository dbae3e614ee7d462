import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import type { ActivityModel } from '../../lib/records/ActivityModel';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import { launchInstalledApp } from '../launchInstalledApp';
import { ActivityDetailsModal } from './ActivityDetailsModal';
import { installedAppOf } from './installedAppOf';
import { storeTrackedActivity, trackActivity } from './trackedActivity';
import { UsageAccessModal } from './UsageAccessModal';

declare module '../../lib/handles' {
  interface Handles {
    /** The ID of the installed app that the member has just opened, so that no reminder to use it is shown. */
    skipAppSessionHeaderDisplayFor?: number | null;
  }
}

interface Options {
  isCompleted: boolean;
  isGrouped: boolean;
  /** Opens a card with details instead of the app. */
  hasDetails: boolean;
}

/** Opens the place where an activity of an installed app is done. */
export async function openActivity(activity: ActivityModel, options: Options): Promise<void> {
  const { isCompleted, isGrouped, hasDetails } = options;
  const needsAccess = await Lib.AppUsage.needPermission();
  const app = installedAppOf(activity);
  if (isCompleted && !hasDetails) {
    openApp(activity, app, options);
  } else if (app && (hasDetails || (activity.post_ttc && !isGrouped))) {
    Lib.Modals.component(<ActivityDetailsModal installedApp={app} activity={activity} />);
  } else if (activity.challenge_type === 'app_usage' && needsAccess) {
    Lib.Modals.component(<UsageAccessModal />);
  } else {
    if (isGrouped && Lib.Member.isOnboarding()) {
      if (app) handles.skipAppSessionHeaderDisplayFor = app.id;
      trackActivity(activity);
    }
    openApp(activity, app, options);
  }
}

function openApp(
  activity: ActivityModel,
  app: InstalledApp | undefined,
  { isCompleted, isGrouped }: Options,
) {
  if (!app) {
    Lib.Router.goto('myapps', { source: 'offer_challenge' });
  } else if (
    !Lib.Feed.shouldDirectlyLaunchApp() ||
    isCompleted ||
    Lib.Orbexa.Install.isInactive(app)
  ) {
    // For an uninstalled app, the offer's screen explains why it can't earn points.
    Lib.Router.goto('offer_detail', { offer: app.offer });
  } else {
    if (isGrouped && activity.challenge_type !== 'app_usage') storeTrackedActivity(activity);
    launchInstalledApp(app);
  }
}
