import { copyFields } from './copyFields';
import type { AdvertisedApp, PointPotentials } from './offerRecords';
import { combinedPoints, formatNumber } from './points';

const pointsPerDollar = 2000;

/** An offer as the server sends it or as a model: lists hold models, other records plain offers. */
export type Offer = Partial<Omit<OfferModel, 'hasBonuses' | 'prettyPoints' | 'displayIcon'>>;

/** An app that pays points, as the screens show it. Fields that the server left out are null. */
export class OfferModel {
  readonly app: AdvertisedApp | null = null;
  readonly call_to_action: string | null = null;
  readonly campaign_type: string | null = null;
  readonly click_url: string | null = null;
  readonly cpa_event_name: string | null = null;
  readonly cpa_goal: string | null = null;
  readonly display_description: string | null = null;
  readonly display_title: string | null = null;
  readonly featureable: boolean | null = null;
  readonly fill_image_url: string | null = null;
  readonly has_bonuses: boolean | null = null;
  readonly header_video_url: string | null = null;
  readonly icon: string | null = null;
  readonly icon_url: string | null = null;
  readonly id: number | null = null;
  readonly image: string | null = null;
  readonly link_checks_needed: number | null = null;
  readonly no_messaging_bonuses: boolean | null = null;
  /** The payout in dollars. If it is missing, it is calculated from the points. */
  readonly payout: number | null = null;
  readonly point_potential: PointPotentials | null = null;
  readonly publisher_name: string | null = null;
  readonly rewarded: boolean | null = null;
  readonly target_usage_days: number | null = null;
  readonly tracking_pixel: string | null = null;
  readonly uid: string | null = null;

  constructor(offer: Offer = {}) {
    copyFields(this, offer);
    this.payout = Number(offer.payout) || combinedPoints(offer.point_potential) / pointsPerDollar;
  }

  get hasBonuses() {
    return this.has_bonuses;
  }

  /** "10,500" */
  get prettyPoints() {
    return formatNumber(combinedPoints(this.point_potential));
  }

  get displayIcon() {
    return this.icon_url || this.icon;
  }
}
