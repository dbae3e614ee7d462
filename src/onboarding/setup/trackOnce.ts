import { Lib } from '../../lib/Lib';

/** Tracks an event only once on each phone. */
export function trackOnce(name: string) {
  if (!Lib.Event.has_tracked(name)) Lib.Event.track(name);
}
