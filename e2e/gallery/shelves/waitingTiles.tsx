import { AdTracking } from '../../../src/lib/AdTracking';
import { Lib, provide } from '../../../src/lib/Lib';
import type { Shelf } from '../Shelf';

const services = {
  Adjoe: {
    start: async () => true,
    setProfile() {},
    sendEvent() {},
    canShowOfferwall: async () => true,
    requestRewards: async () => ({ reward: 1200, available_for_payout: 200, already_spent: 1000 }),
    showOfferwall() {},
  },
};

const keys = ['trivia_2', 'extended_play_2'];

/** Stands in for the services that these tiles wait for. */
function show(key: string) {
  for (const [name, service] of Object.entries(services)) {
    if (!(name in Lib)) provide({ [name]: () => service });
  }
  Object.assign(AdTracking, { _adId: 'gallery', _canTrack: true });
  return Lib.TileRegistry.render(key, 'Gallery');
}

export const waitingTiles: Shelf = Object.fromEntries(keys.map((key) => [key, () => show(key)]));
