import { dispatch } from '../lib/actions';
import { Lib } from '../lib/Lib';
import { OfferModel, type Offer as OfferRecord } from '../lib/records/OfferModel';
import { combinedPoints, toPoints } from '../lib/records/points';
import { newestResponses } from '../lib/server/newestResponses';
import { pathSegment } from '../lib/server/pathSegment';
import { hasClearOutcome, outcomeOf, recordOf, recordWith } from '../lib/server/response';
import { Trigger } from '../lib/Trigger';
import { wait } from '../lib/time/wait';
import { usageDays } from './usageTarget';

declare module '../lib/Trigger' {
  interface Events {
    /** An offer was reported or hidden, so lists no longer show it. */
    'Orbexa.Offer.blacklisted': undefined;
  }
}

/** Why an offer was reported or hidden. */
export type BlacklistReason =
  'wrong_app' | 'incompatible' | 'other' | 'bad_link' | 'hidden_by_user';

export interface OffersReply {
  result: OfferModel[];
  status?: string;
  /** This is "daily_ongoing_usage_capped" when no more installs can earn points today. */
  fill_status?: string;
}

interface OfferParams {
  limit?: number;
  /** The place where the offers are shown. */
  fill_location?: string;
  search?: string;
  /** For example "Games". */
  categories?: string;
  selection_key?: string;
  campaign_type?: string;
  rewarded?: boolean;
  /** A different number forces a new request. */
  cb?: number;
}

interface Click {
  offer_id: number;
  link: string;
  user_agent: string;
}

interface ClickReply {
  destination?: string | null;
  redirects?: string[] | null;
}

/** Equal requests are sent at most once a second. */
const pause = 1000;
const requests = new Map<string, { start: number; reply: Promise<OffersReply | null> }>();
const beginOffers = newestResponses();

/** Loads the offers that the member may see, and reports views, clicks and problems. */
export const Offer = {
  /** Loads offers. Returns null when the request failed, so that callers can keep the offers they have. */
  index(params: OfferParams = {}): Promise<OffersReply | null> {
    const { gender, birth_year } = Lib.Member.current;
    const profiles = Lib.Targeting.allProfiles();
    return Offer.getOffers({ ...params, profiles, gender, birth_year });
  },

  /** Returns only the list of offers; undefined unless the response has the status "ok". */
  async list(params?: OfferParams): Promise<OfferModel[] | undefined> {
    const body = await Offer.index(params);
    return body?.status === 'ok' ? body.result : undefined;
  },

  /** Equal requests within a second share one response. */
  getOffers(params: object): Promise<OffersReply | null> {
    const key = JSON.stringify(params);
    const last = requests.get(key);
    const now = Date.now();
    // A request that isn't sent yet will include everything that happened until now.
    if (last && last.start >= now) return last.reply;
    const start = Math.max(now, (last?.start ?? 0) + pause);
    const body = wait(start - now).then(() => load(params));
    requests.set(key, { start, reply: body });
    return body;
  },

  /**
   * Loads one offer. `available` says whether the member can still install it. Returns null when there is
   * no such offer.
   */
  async get(
    id: number,
    params?: object,
  ): Promise<(OfferRecord & { available?: boolean }) | null | undefined> {
    const response = await remote().get<OfferRecord>(`/v2/offers/${pathSegment(id)}.json`, params);
    return recordWith(response, 'id') ?? (hasClearOutcome(response) ? null : undefined);
  },

  /** Lets the offer network follow a link. Without a `destination` in the response, the link leads nowhere. */
  async click(click: Click): Promise<ClickReply | undefined> {
    const path = `/v1/offers/${pathSegment(click.offer_id)}/click.json`;
    const response = await remote().post<ClickReply>(path, click);
    return (outcomeOf(response).isAccepted && response.body) || undefined;
  },

  trackImpression(offer?: OfferRecord | null) {
    if (!offer) return;
    remote().get(`/v1/offers/${pathSegment(offer.id)}/track_impression`);
    track('orbexa_impression', offer);
  },

  trackClick(offer: OfferRecord, click: Record<string, unknown>) {
    remote().post(`/v1/offers/${pathSegment(offer.id)}/track_click`, {
      click: { ...click, connection: Lib.Network.connectionStatus },
    });
    track('orbexa_click', offer);
  },

  /** Reports or hides an offer. This does nothing in debug builds. */
  async trackBlacklist(offer: OfferRecord, reason: BlacklistReason): Promise<void> {
    if (Lib.Build.isDebug()) return;
    const { Network } = Lib.Orbexa;
    Network.blacklistedOfferIds = [...Network.blacklistedOfferIds, offer.id];
    track('orbexa_blacklist', offer, { reason });
    await remote().get(`/v1/offers/${pathSegment(offer.id)}/track_blacklist`, { reason });
    Trigger.fire('Orbexa.Offer.blacklisted');
  },

  /** Whether an offer has an ID, an app and a campaign type. */
  isWellFormed: (offer?: OfferRecord | null): boolean =>
    Boolean(Lib.Orbexa.Network.packageName(offer) && offer?.id && offer.campaign_type),

  clickid: ({ id }: OfferRecord) => `${Lib.AdTracking.adId()}|${id}|${Date.now()}`,
  /** The first address on the way to the store. Never log it: it contains keys and IDs. */
  click_url: ({ id }: OfferRecord): string => remote().url(`/v1/offers/${pathSegment(id)}/c`),
  /** The points for each step, starting with the install. */
  points(offer?: OfferRecord | null): number[] {
    if (!offer?.rewarded) return [0];
    const app = Lib.Orbexa.Install.forOffer(offer);
    const total = toPoints(app?.points) || combinedPoints(offer.point_potential);
    const daily = toPoints(app?.daily_points);
    switch (offer.campaign_type) {
      case 'ongoing_usage':
        return [0, ...(daily ? Array(usageDays(offer)).fill(daily) : [])];
      case 'cpi':
        return [0, total * 0.1, total * 0.9];
      case 'cpa':
        return [0, total];
      case 'use_3_days':
      case null:
      case undefined:
        return [0, total * 0.1, total * 0.1, total * 0.8];
      default:
        return [total * 0.1];
    }
  },

  /** False while the member has to use installed apps first. */
  canInstallNew: (): boolean => Boolean(Lib.Build.isDebug()) || Lib.Feed.canInstallNew(),
};

const remote = () => Lib.Orbexa.Network.remote;

const track = (event: string, offer: OfferRecord, more?: object) =>
  Lib.Event.track(event, { ...Lib.Orbexa.Network.eventAttributes(offer), ...more });

async function load(params: object): Promise<OffersReply | null> {
  const isNewest = beginOffers();
  const body = recordOf(await remote().get<Partial<OffersReply>>('/v2/offers.json', params));
  if (!body) return null;
  if (!Array.isArray(body.result)) return { result: [] };
  const offers = body.result.filter(isForMember);
  if (isNewest()) dispatch({ type: 'Orbexa:Offers:Set', offers });
  return { ...body, result: offers.map((offer) => new OfferModel(offer)) };
}

function isForMember(offer: OfferRecord) {
  const { blacklistedOfferIds, installedApps } = Lib.Orbexa.Network;
  return (
    Offer.isWellFormed(offer) &&
    !blacklistedOfferIds.includes(offer.id) &&
    !installedApps.some(({ offer_id }) => offer_id === offer.id) &&
    !(offer.campaign_type === 'cpa' && Lib.Bonus.active())
  );
}
