import { changes } from '../rendering/changes';

/**
 * Events of the phone. Unlike with `Trigger`, listeners only get events that occur after they were added.
 * Declare the names beside the code that sends them.
 */
export interface DeviceEvents {
  onResume: undefined;
}

type Listener = (data: never) => void;

const listeners = new Map<keyof DeviceEvents, Set<Listener>>();

export const deviceEvents = {
  /** Returns a function that removes the listener. */
  listen<Name extends keyof DeviceEvents>(
    name: Name,
    listener: (data: DeviceEvents[Name]) => void,
  ) {
    const known = listeners.get(name) ?? new Set<Listener>();
    listeners.set(name, known.add(listener as Listener));
    return () => {
      known.delete(listener as Listener);
    };
  },

  send<Name extends keyof DeviceEvents>(name: Name, data: DeviceEvents[Name]) {
    for (const listener of [...(listeners.get(name) ?? [])]) listener(data as never);
    changes.notify();
  },
};
