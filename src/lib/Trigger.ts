import { Debug } from './Debug';
import { changes } from './rendering/changes';
import { attempt } from './report';
import { TimeHelper } from './time/TimeHelper';

/**
 * The names of all events with the data they carry. Each subsystem adds its own beside its code:
 * `declare module '../lib/Trigger' { interface Events { 'Prize.chosen': undefined } }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the subsystems
export interface Events {}

export type EventName = keyof Events;
type Callback<Name extends EventName> = (data?: Events[Name]) => void;

interface Handler {
  callback?: (data?: never) => void;
  context?: unknown;
  once: boolean;
}

const handlers = new Map<EventName, Map<string, Handler>>();

/**
 * The event bus. A listener that is added after its event has fired is called at once. If a listener throws,
 * the error is reported, and the other listeners and the caller of `fire` continue.
 */
export const Trigger = {
  /** When each event last fired, in seconds since the app started. */
  fired: {} as Partial<Record<EventName, number>>,

  on<Name extends EventName>(
    events: Name | readonly Name[],
    key: string,
    callback?: Callback<Name>,
    context?: unknown,
    once = false,
    skipIfFired = false,
  ) {
    for (const name of asList(events)) {
      let listeners = handlers.get(name);
      if (!listeners) {
        listeners = new Map();
        handlers.set(name, listeners);
      }
      const handler: Handler = { callback, context, once };
      listeners.set(key, handler);
      if (Trigger.fired[name] && !skipIfFired) run(name, key, handler);
    }
  },

  /** Calls back once: now if the event has already fired, otherwise when it fires. */
  once<Name extends EventName>(
    events: Name | readonly Name[],
    key: string,
    callback?: Callback<Name>,
    context?: unknown,
  ) {
    Trigger.on(events, key, callback, context, true);
  },

  /** Calls back once, when the event fires the next time. */
  next<Name extends EventName>(
    events: Name | readonly Name[],
    key: string,
    callback?: Callback<Name>,
    context?: unknown,
  ) {
    Trigger.on(events, key, callback, context, true, true);
  },

  remove(events: EventName | readonly EventName[], key: string) {
    for (const name of asList(events)) handlers.get(name)?.delete(key);
  },

  fire<Name extends EventName>(name: Name, data?: Events[Name]) {
    // 0 would mean that the event has not fired.
    const at = Math.max(TimeHelper.time_since_loaded(), 0.001);
    Trigger.fired[name] = at;
    const listeners = handlers.get(name);
    Debug.log('trigger', `Fire: ${name}${listeners?.size ? '' : ' (no callbacks)'}`, at);
    for (const key of [...(listeners?.keys() ?? [])]) {
      const handler = listeners?.get(key);
      if (handler) run(name, key, handler, data);
    }
    changes.notify();
  },

  reset() {
    Trigger.fired = {};
  },
};

function asList<Name>(events: Name | readonly Name[]): readonly Name[] {
  return Array.isArray(events) ? events : [events as Name];
}

function run(name: EventName, key: string, handler: Handler, data?: unknown) {
  // The callback may register for the next time, so this one is removed first.
  if (handler.once) handlers.get(name)?.delete(key);
  attempt(() => handler.callback?.call(handler.context, data as never));
}
