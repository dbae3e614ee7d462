import { changes } from '../rendering/changes';

/**
 * What the phone does, as it happens: a listener hears only what comes after it has registered.
 * Add names beside the code that sends them, as with the events of `Trigger`.
 */
export interface DeviceEvents {
  onResume: undefined;
}

type Listener = (data: never) => void;

const listeners = new Map<keyof DeviceEvents, Set<Listener>>();

export const deviceEvents = {
  /** Returns the way to stop listening. */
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
    changes.tell();
  },
};
