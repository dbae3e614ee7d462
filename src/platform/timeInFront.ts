/** By Android's own numbers. */
export const usageEventType = { resumed: 1, paused: 2, shutdown: 26, startup: 27 } as const;

/** A screen of an app came to the front or left it, or the phone was turned off or on. */
export interface UsageEvent {
  type: (typeof usageEventType)[keyof typeof usageEventType];
  /** Unix milliseconds. */
  time: number;
  packageName: string;
  screen?: string | null;
}

interface AppInFront {
  packageName: string;
  /** The screen that came last. The one before it may leave later. */
  screen?: string | null;
  since: number;
}

/**
 * How long each app was in front between two moments, in milliseconds. The events are in order; those
 * before the first moment tell what was in front when it came.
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
      // An app that crashed never says that it left: the next one does.
      if (!isInFront) leave(time);
      front = { packageName, screen, since: front?.since ?? time };
    } else if (type === usageEventType.paused) {
      if (isInFront && front?.screen === screen) leave(time);
    } else if (type === usageEventType.shutdown) {
      leave(time);
    } else {
      // Without a shutdown before it nobody knows when the phone went out.
      front = undefined;
    }
  }
  leave(until);
  return times;
}
