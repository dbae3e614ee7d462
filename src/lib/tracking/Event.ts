import { analytics } from '../../platform/analytics';
import { crashReports } from '../../platform/crashReports';
import { Debug } from '../Debug';
import { Lib } from '../Lib';
import { Store } from '../Store';
import { Trigger } from '../Trigger';
import { isCounted } from './countedEvents';

export type EventProperties = Record<string, unknown>;

declare module '../Store' {
  interface StoredValues {
    'Event.tracked': Record<string, 1>;
  }
}

/** The property with the revenue of an event, in dollars. */
const revenue = new Map([
  ['orbexa_install', 'payout'],
  ['waterfall_ad_impression', 'amount'],
]);

/** Events that wait until there is a member. */
const waiting: [name: string, properties?: EventProperties][] = [];

/** Sends analytics events to our own events service and to those of partners. */
export const Event = {
  /** The names of all events that this installation has ever tracked. */
  tracked: {} as Record<string, 1>,

  init() {
    Event.tracked = { ...Store.get('Event.tracked', {}), ...Event.tracked };
  },

  track(name: string, properties?: EventProperties) {
    if (!name) {
      Lib.Developer.warn('events', 'track called without event name!');
      return;
    }
    remember(name);
    if (!Lib.Member.ready()) {
      waiting.push([name, properties]);
      return;
    }
    const event = Event.set_default_properties(properties);
    Lib.OmEvent.track(name, event);
    if (isCounted(name)) Trigger.fire(name);

    const earned = revenue.get(name);
    const shared = Event.cleanProperties(
      earned ? { ...event, VALUE: event[earned], CURRENCY: 'USD' } : event,
    );
    Lib.Developer.log('events', 'TRACKING EVENT to 3rd Parties', name);
    sendToPartner(() => Lib.FullStory.event(name, shared));
    sendToPartner(() => analytics.logEvent(name, shared));
    sendToPartner(() => crashReports.log(name));
  },

  /** Tracks an event only during the onboarding. */
  onboarding_track(name: string, properties?: EventProperties) {
    if (Lib.Member.onboarding) Event.track(`onboarding_${name}`, properties);
  },

  has_tracked: (name: string): 1 | undefined => Event.tracked[name],

  /** Purchases are not sent to any service so far. */
  logPurchase(price?: number | null, _attributes?: EventProperties) {
    if (price == null) Lib.Developer.warn('events', 'logPurchase missing price!');
  },

  /** Adds the time, and the screen from which the member came. */
  set_default_properties: (properties?: EventProperties): EventProperties => ({
    ...properties,
    source: properties?.source || previousScreen(),
    client_ts: new Date().toISOString(),
  }),

  /** Prepares the properties for partners: without empty ones, and with lists as text. */
  cleanProperties: (properties: EventProperties): EventProperties =>
    Object.fromEntries(
      Object.entries(properties)
        .filter(([, value]) => value != null)
        .map(([key, value]) => [key, Array.isArray(value) ? JSON.stringify(value) : value]),
    ),
};

function remember(name: string) {
  Event.tracked[name] = 1;
  // A sign-out empties the store, but not this list.
  if (!Store.get('Event.tracked', {})[name]) Store.set('Event.tracked', { ...Event.tracked });
}

/** Sends an event to a partner. If that fails, the caller continues. */
function sendToPartner(send: () => void) {
  try {
    send();
  } catch (error) {
    Debug.warn('events', 'A partner refused an event:', error);
  }
}

function previousScreen() {
  const stack = Lib.Router.getNavStack();
  const screen = stack.at(-2) ?? stack.at(-1);
  if (!screen) Debug.log('events', 'set_source:error');
  return screen?.name;
}

Event.init();
Trigger.on('Member.set', 'Event.trackWaiting', () => {
  for (const event of waiting.splice(0)) Event.track(...event);
});
