import { handles } from '../../lib/handles';
import { onAccountSwitch } from '../../lib/onAccountSwitch';
import type { Activity } from '../../lib/records/ActivityModel';
import type { Challenge } from '../../lib/records/offerRecords';
import { Store } from '../../lib/Store';
import { TimeHelper } from '../../lib/time/TimeHelper';

interface TrackedActivity {
  pab?: Activity | Challenge;
  /** When to ask the member about it. After a restart, this is a text. */
  check_at?: Date | string;
}

declare module '../../lib/handles' {
  interface Handles {
    /** The activity that the member has just started. */
    trackedPABDetails?: TrackedActivity | null;
  }
}

declare module '../../lib/Store' {
  interface StoredValues {
    /** The activity for which a new member has opened its app. */
    trackedPAB: TrackedActivity;
  }
}

const begun = (pab: Activity | Challenge): TrackedActivity => ({
  pab,
  check_at: TimeHelper.after(5, 'minutes'),
});

/** Remembers the activity that the member opens, so that the feed can ask about it later. */
export function trackActivity(activity: Activity | Challenge) {
  const { pab } = Store.get('trackedPAB', {});
  const isTracked = pab && pab.challenge_title === activity.challenge_title;
  if (!isTracked) handles.trackedPABDetails = begun(activity);
}

/** Stores the activity whose app the member opens. */
export const storeTrackedActivity = (activity: Activity | Challenge) => store(begun(activity));

/** Stores the activity that the member has started, now that its app was opened. */
export function storeBegunActivity() {
  const tracked = handles.trackedPABDetails;
  handles.trackedPABDetails = null;
  if (tracked) store(tracked);
}

/** Returns the activity to ask the member about, and removes it, so that the member is asked only once. */
export function takeTrackedActivity(): TrackedActivity | undefined {
  const tracked = Store.get('trackedPAB', {});
  if (!tracked.pab) return undefined;
  forget();
  return tracked;
}

/** Days of use are counted automatically, so the member isn't asked about them. */
function store(tracked: TrackedActivity) {
  const { challenge_type, incremental_usage } = tracked.pab ?? {};
  if (challenge_type !== 'app_usage' || incremental_usage) Store.set('trackedPAB', tracked);
}

function forget() {
  Store.rm('trackedPAB');
  handles.trackedPABDetails = null;
}

onAccountSwitch('trackedActivity', forget);
