import {
  appOffers,
  findOffer,
  findOfferOf,
  isInCategories,
  type Offer,
  shownOffer,
  webOffers,
} from '../catalog/offers';
import type { Routes } from '../routes';
import { simplePage } from '../simplePage';
import { isToday } from '../world';
import { caller } from './caller';
import { edition } from './configuration';
import { installsOf, shownInstall } from './installedApps';

const DAILY_INSTALLS = 5;

/** The offers of advertisers, and the links to the store pages of their apps. */
export function register(routes: Routes): void {
  const network = routes.under('/orbexa/api');

  network.get('/v2/offers.json', (call) => {
    const { params } = call;
    const member = caller(call);
    const { active, inactive, hidden } = installsOf(member);
    const apps = [...active, ...inactive];
    const search = params.text('search', '').toLowerCase();
    const categories = params.list('categories', []);
    // Uninstalled apps can't earn points again, so they aren't offered.
    const known = [...hidden, ...apps.map(({ offer_id }) => offer_id)];
    const isWanted = (offer: Offer) =>
      !known.includes(offer.id) &&
      offer.display_title.toLowerCase().includes(search) &&
      (!categories.length || isInCategories(offer, categories));

    const installedToday = apps.filter(({ created_at }) => isToday(member, created_at)).length;
    const offers = params.text('campaign_type', '') === 'web' ? webOffers : appOffers;
    return {
      status: 'ok',
      result: offers.filter(isWanted).slice(0, params.number('limit', 20)).map(shownOffer),
      fill_status: installedToday < DAILY_INSTALLS ? 'filled' : 'daily_ongoing_usage_capped',
    };
  });

  network.get('/v2/offers/:id.json', (call) => {
    const { hidden } = installsOf(caller(call));
    const offer = findOffer(Number(call.path.id));
    return offer
      ? { ...shownOffer(offer), available: !hidden.includes(offer.id) }
      : { status: 'invalid request' };
  });

  // A page that links to the store. The app follows it as a browser would.
  network.get('/v1/offers/:id/c', ({ path, params }) => {
    const link = storeLink(findOffer(Number(path.id)), params.text('platform', 'android'));
    return link
      ? simplePage('One moment', `<a href="${link}">Continue</a>`)
      : simplePage('Sorry', 'This offer is no longer available');
  });

  network.post('/v1/offers/:id/click.json', (call) => {
    caller(call);
    const platform = call.params.text('platform', 'android');
    const destination = storeLink(findOffer(Number(call.path.id)), platform);
    return destination
      ? { destination, redirects: [destination] }
      : { destination: null, redirects: [] };
  });

  network.get('/v1/offers/:id/track_blacklist', (call) => {
    call.params.text('reason');
    installsOf(caller(call)).hidden.push(Number(call.path.id));
  });

  for (const report of ['track_impression', 'lc']) {
    network.get(`/v1/offers/:id/${report}`, (call) => {
      caller(call);
    });
  }
  network.post('/v1/offers/:id/track_click', (call) => {
    caller(call);
    call.params.record('click');
  });

  network.get('/v1/offers/:id/offer_bonuses/available.json', (call) => {
    const id = Number(call.path.id);
    const member = caller(call);
    const app = installsOf(member).active.find(({ offer_id }) => offer_id === id);
    return app ? shownInstall(member, app).bonuses.filter(({ available }) => available) : [];
  });

  network.get('/v1/devices.json', (call) => {
    const { advertisingId } = caller(call);
    return [{ id: 1, advertising_id: advertisingId, confirmation_rate: 85 }];
  });

  network.get('/v1/store_apps/itunes/:id.json', (call) => {
    const offer = findOfferOf(call.path.id ?? '');
    return { bundleId: offer?.app.android_package_name ?? null };
  });

  // Leads members of a retired edition to the one that replaces it.
  routes.get('/install/:slug', ({ path }) => {
    const { package_name } = edition(path.slug).build;
    return simplePage('One moment', `<a href="market://details?id=${package_name}">Continue</a>`);
  });

  routes.get('/orbexa/pages/:id', ({ path }) => {
    const offer = webOffers.find(({ id }) => id === Number(path.id));
    return offer
      ? simplePage(offer.display_title, offer.display_description)
      : simplePage('Sorry', 'This offer is no longer available.');
  });
}

function storeLink(offer: Offer | undefined, platform: string) {
  const { android_package_name, itunes_id } = offer?.app ?? {};
  if (!android_package_name) return undefined;
  return platform === 'ios'
    ? `https://apps.apple.com/app/id${itunes_id}`
    : `market://details?id=${android_package_name}`;
}
