/** Android's numbers for the types of usage events. */
export const usageEventType = { resumed: 1, paused: 2, shutdown: 26, startup: 27 } as const;

/** A screen of an app moved to the foreground or background, or the phone was turned off or on. */
export interface UsageEvent {
  type: (typeof usageEventType)[keyof typeof usageEventType];
  /** The time in Unix milliseconds. */
  time: number;
  packageName: string;
  screen?: string | null;
}

interface AppInFront {
  packageName: string;
  /** The screen that came to the foreground last. The event for leaving the previous one may follow later. */
  screen?: string | null;
  since: number;
}

/**
 * Returns how long each app was in the foreground between two times, in milliseconds. The events must be in
 * order. Earlier ones show which app was already open at the first time.
 */
export function timeInFront(events: readonly UsageEvent[], from: number, until: number) {
  const times: Record<string, number> = {};
  let front: AppInFront | undefined;

  const leave = (time: number) => {
    const spent = front ? Math.min(time, until) - Math.max(front.since, from) : 0;
    if (front && spent > 0) times[front.packageName] = (times[front.packageName] ?? 0) + spent;
    front = undefined;
  };

  for (const { type, time, packageName, screen } of events) {
    const isInFront = front?.packageName === packageName;
    if (type === usageEventType.resumed) {
      // A crashed app has no event for leaving, so the next app ends its time.
      if (!isInFront) leave(time);
      front = { packageName, screen, since: front?.since ?? time };
    } else if (type === usageEventType.paused) {
      if (isInFront && front?.screen === screen) leave(time);
    } else if (type === usageEventType.shutdown) {
      leave(time);
    } else {
      // Without a shutdown event, the time when the phone went off is unknown.
      front = undefined;
    }
  }
  leave(until);
  return times;
}
