import type { Offer } from './OfferModel';
import type { OfferAction, OfferBonus, PointPotentials } from './offerRecords';
import { takeFields } from './takeFields';

/** An installed app as the server sends it, or as a model. */
export type InstalledApp = Partial<InstalledAppModel>;

/** The member's install of an offer's app. What the server left out is null. */
export class InstalledAppModel {
  readonly actions: OfferAction[] | null = null;
  /** What it can still earn. */
  readonly available_points: number | null = null;
  readonly bonuses: OfferBonus[] | null = null;
  /** The package name on Android, the store's id on iOS. */
  readonly bundle: string | null = null;
  readonly campaign_type: string | null = null;
  readonly completed_at: string | null = null;
  /** When its sponsor approved of it. */
  readonly confirmed_at: string | null = null;
  readonly created_at: string | null = null;
  /** What a day of use pays. */
  readonly daily_points: number | null = null;
  readonly earned_points: number | null = null;
  readonly earned_points_today: number | null = null;
  readonly expires_at: string | null = null;
  readonly expires_in: string | null = null;
  /** The advertiser reports what is reached in the app. */
  readonly has_postback: boolean | null = null;
  readonly icon: string | null = null;
  readonly id: number | null = null;
  readonly image: string | null = null;
  readonly last_used_at: string | null = null;
  readonly offer: Offer | null = null;
  readonly offer_id: number | null = null;
  /** Days of use pay from now on. */
  readonly ongoing_usage_unlocked: boolean | null = null;
  readonly opened_at: string | null = null;
  readonly payout: number | null = null;
  readonly point_potential: PointPotentials | null = null;
  readonly points: number | null = null;
  readonly publisher_name: string | null = null;
  readonly rating: number | null = null;
  /** Days of use that were paid. */
  readonly step_count: number | null = null;
  readonly store_app_id: number | null = null;
  readonly title: string | null = null;
  /** Seconds of use that the server knows of. */
  readonly total_usage: number | null = null;
  readonly uninstalled_at: string | null = null;

  constructor(app: InstalledApp = {}) {
    // Anything else in the place of its bonuses must not cost the whole list of apps.
    const bonuses = Array.isArray(app.bonuses) ? app.bonuses : null;
    takeFields(this, { ...app, bonuses });
  }
}
