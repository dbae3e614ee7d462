import type { Activity } from '../../lib/ActivityModel';
import { handles } from '../../lib/handles';
import type { Challenge } from '../../lib/offerRecords';
import { Store } from '../../lib/Store';
import { TimeHelper } from '../../lib/TimeHelper';

interface TrackedActivity {
  pab?: Activity | Challenge;
  /** When to ask how it went. */
  check_at?: Date | string;
}

declare module '../../lib/handles' {
  interface Handles {
    /** The activity that the member has just begun. */
    trackedPABDetails?: { pab: Activity | Challenge; check_at: Date } | null;
  }
}

declare module '../../lib/Store' {
  interface StoredValues {
    /** The activity that a new member has begun. */
    trackedPAB: TrackedActivity;
  }
}

const begun = <Begun extends Activity | Challenge>(pab: Begun) => ({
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
export const storeTrackedActivity = (activity: Activity | Challenge) =>
  Store.set('trackedPAB', begun(activity));
