import { handles } from '../../lib/handles';
import { onAccountSwitch } from '../../lib/onAccountSwitch';
import type { Activity } from '../../lib/records/ActivityModel';
import type { Challenge } from '../../lib/records/offerRecords';
import { Store } from '../../lib/Store';
import { TimeHelper } from '../../lib/time/TimeHelper';

interface TrackedActivity {
  pab?: Activity | Challenge;
  /** When to ask how it went. A text after a restart. */
  check_at?: Date | string;
}

declare module '../../lib/handles' {
  interface Handles {
    /** The activity that the member has just begun. */
    trackedPABDetails?: TrackedActivity | null;
  }
}

declare module '../../lib/Store' {
  interface StoredValues {
    /** The activity for which a new member has left for its app. */
    trackedPAB: TrackedActivity;
  }
}

const begun = (pab: Activity | Challenge): TrackedActivity => ({
  pab,
  check_at: TimeHelper.after(5, 'minutes'),
});

/** The member opens an activity. The feed asks how it went, unless it is about to ask already. */
export function trackActivity(activity: Activity | Challenge) {
  const { pab } = Store.get('trackedPAB', {});
  const isTracked = pab && pab.challenge_title === activity.challenge_title;
  if (!isTracked) handles.trackedPABDetails = begun(activity);
}

/** The member leaves for the app of an activity. */
export const storeTrackedActivity = (activity: Activity | Challenge) => keep(begun(activity));

/** An app was opened: the activity that the member has begun is done there. */
export function storeBegunActivity() {
  const tracked = handles.trackedPABDetails;
  handles.trackedPABDetails = null;
  if (tracked) keep(tracked);
}

/** What to ask the member about. Who takes it is the only one to ask. */
export function takeTrackedActivity(): TrackedActivity | undefined {
  const tracked = Store.get('trackedPAB', {});
  if (!tracked.pab) return undefined;
  forget();
  return tracked;
}

/** A day of use is counted without the app's help. */
function keep(tracked: TrackedActivity) {
  const { challenge_type, incremental_usage } = tracked.pab ?? {};
  if (challenge_type !== 'app_usage' || incremental_usage) Store.set('trackedPAB', tracked);
}

function forget() {
  Store.rm('trackedPAB');
  handles.trackedPABDetails = null;
}

onAccountSwitch('trackedActivity', forget);
