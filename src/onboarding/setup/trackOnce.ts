import { Lib } from '../../lib/Lib';

/** Counts an event once a phone, however often the step shows. */
export function trackOnce(name: string) {
  if (!Lib.Event.has_tracked(name)) Lib.Event.track(name);
}
