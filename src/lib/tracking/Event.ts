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

/** The property that says what an event earned, in dollars. */
const revenue = new Map([
  ['orbexa_install', 'payout'],
  ['waterfall_ad_impression', 'amount'],
]);

/** Events from before there was a member. */
const waiting: [name: string, properties?: EventProperties][] = [];

/** Counts what the member does, for our own events service and for those of partners. */
export const Event = {
  /** Each name that this installation has ever tracked. */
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
    attempt(() => Lib.FullStory.event(name, shared));
    attempt(() => analytics.logEvent(name, shared));
    attempt(() => crashReports.log(name));
  },

  /** Only what members do while they are led through their first steps. */
  onboarding_track(name: string, properties?: EventProperties) {
    if (Lib.Member.onboarding) Event.track(`onboarding_${name}`, properties);
  },

  has_tracked: (name: string): 1 | undefined => Event.tracked[name],

  /** Purchases go to no service; offers report theirs here all the same. */
  logPurchase(price?: number | null, _attributes?: EventProperties) {
    if (price == null) Lib.Developer.warn('events', 'logPurchase missing price!');
  },

  /** The properties with the screen that the member came from, and the time. */
  set_default_properties: (properties?: EventProperties): EventProperties => ({
    ...properties,
    source: properties?.source || previousScreen(),
    client_ts: new Date().toISOString(),
  }),

  /** As partners take them: nothing empty, and lists as text. */
  cleanProperties: (properties: EventProperties): EventProperties =>
    Object.fromEntries(
      Object.entries(properties)
        .filter(([, value]) => value != null)
        .map(([key, value]) => [key, Array.isArray(value) ? JSON.stringify(value) : value]),
    ),
};

function remember(name: string) {
  Event.tracked[name] = 1;
  // The store forgets the names when the member signs out; this installation does not.
  if (!Store.get('Event.tracked', {})[name]) Store.set('Event.tracked', { ...Event.tracked });
}

/** A partner that fails stops neither the others nor what the member is doing. */
function attempt(tell: () => void) {
  try {
    tell();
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
