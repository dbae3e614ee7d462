import { Debug } from '../Debug';
import { Lib } from '../Lib';
import { limit } from '../limit';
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

/** Our own events service: one request for each event that it wants to hear of. */
export const OmEvent = {
  /** The names that the service accepts. Until they are known it gets every event. */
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

  /** Answers whether the service has heard of it. */
  send: async (name: string, properties?: EventProperties): Promise<boolean> =>
    isAcknowledged(await remote.post('/track.json', { name, properties })),

  /** Of all ads only interstitials count, and not those of every network. */
  rejectEvent(name: string, { ad_type, ad_network }: EventProperties = {}) {
    const isAd = name === 'ad_presented' || name === 'ad_clicked';
    const isRejected = isAd && (ad_type !== 'interstitial' || refusedNetworks.includes(ad_network));
    if (isRejected) Debug.log('events:service', 'Event filtered:', name);
    return isRejected;
  },
};

Trigger.on('Member.set', 'OmEvent.init', () => OmEvent.init());
