import { Debug } from '../Debug';
import { Lib } from '../Lib';
import { limit } from '../limit';
import { type Outcome, openOutcome } from '../server/outbox';
import { RemoteService } from '../server/RemoteService';
import { isAcknowledged, listOf } from '../server/response';
import { Trigger } from '../Trigger';
import { isCounted } from './countedEvents';
import type { EventProperties } from './Event';

const remote = new RemoteService(
  () => Lib.Build.remote('events', 'api'),
  () => ({ api_key: Lib.Build.get('EVENTS_API_KEY') }),
);

const refusedNetworks: unknown[] = ['adcolony', 'chartboost'];

/** Our own events service. Each accepted event is sent in a request of its own. */
export const OmEvent = {
  /** The names of accepted events. Until the list is loaded, all events are sent. */
  whitelist: undefined as readonly string[] | undefined,

  init: () => OmEvent.getWhitelist(),
  getWhitelist: limit(2000, 'first and latest', async () => {
    if (OmEvent.whitelist) return;
    const names = listOf(await remote.get<string[]>('/whitelist/clean.json'));
    OmEvent.whitelist ??= names;
  }),

  track(name: string, properties?: EventProperties) {
    if (!Lib.Member.ready()) {
      setTimeout(OmEvent.track, 1000, name, properties);
      return;
    }
    const isWanted = OmEvent.whitelist?.includes(name) ?? true;
    if (!isWanted || OmEvent.rejectEvent(name, properties)) return;
    if (isCounted(name)) Lib.DrawingEntries.add(name, properties);
    else OmEvent.send(name, properties);
  },

  /** Returns whether the service has received the event, as far as this is known. */
  async send(name: string, properties?: EventProperties): Promise<Outcome> {
    const response = await remote.post('/track.json', { name, properties });
    return isAcknowledged(response) || openOutcome(response);
  },

  /** Events about ads are only sent for interstitials, and not for all ad networks. */
  rejectEvent(name: string, { ad_type, ad_network }: EventProperties = {}) {
    const isAd = name === 'ad_presented' || name === 'ad_clicked';
    const isRejected = isAd && (ad_type !== 'interstitial' || refusedNetworks.includes(ad_network));
    if (isRejected) Debug.log('events:service', 'Event filtered:', name);
    return isRejected;
  },
};

Trigger.on('Member.set', 'OmEvent.init', () => OmEvent.init());
