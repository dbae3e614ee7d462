import { copyFields } from './copyFields';
import type { Offer } from './OfferModel';
import type { OfferAction, OfferBonus, PointPotentials } from './offerRecords';

/** An installed app as the server sends it, or as a model. */
export type InstalledApp = Partial<InstalledAppModel>;

/** An offered app that the member has installed. Fields that the server left out are null. */
export class InstalledAppModel {
  readonly actions: OfferAction[] | null = null;
  /** The points that can still be earned. */
  readonly available_points: number | null = null;
  readonly bonuses: OfferBonus[] | null = null;
  /** The package name on Android, the App Store ID on iOS, which is a number. */
  readonly bundle: string | number | null = null;
  readonly campaign_type: string | null = null;
  readonly completed_at: string | null = null;
  /** When the sponsor approved the install. */
  readonly confirmed_at: string | null = null;
  readonly created_at: string | null = null;
  /** The points for a day of use. */
  readonly daily_points: number | null = null;
  readonly earned_points: number | null = null;
  readonly earned_points_today: number | null = null;
  readonly expires_at: string | null = null;
  readonly expires_in: string | null = null;
  /** The advertiser itself reports the goals that members reach. */
  readonly has_postback: boolean | null = null;
  readonly icon: string | null = null;
  readonly id: number | null = null;
  readonly image: string | null = null;
  readonly last_used_at: string | null = null;
  readonly offer: Offer | null = null;
  readonly offer_id: number | null = null;
  /** Whether days of use are paid by now. */
  readonly ongoing_usage_unlocked: boolean | null = null;
  readonly opened_at: string | null = null;
  readonly payout: number | null = null;
  readonly point_potential: PointPotentials | null = null;
  readonly points: number | null = null;
  readonly publisher_name: string | null = null;
  readonly rating: number | null = null;
  /** The number of paid days of use. */
  readonly step_count: number | null = null;
  readonly store_app_id: number | null = null;
  readonly title: string | null = null;
  /** The time of use that was reported to the server, in seconds. */
  readonly total_usage: number | null = null;
  readonly uninstalled_at: string | null = null;

  constructor(app: InstalledApp = {}) {
    // Damaged bonuses must not make the whole list of apps unreadable.
    const bonuses = Array.isArray(app.bonuses) ? app.bonuses : null;
    copyFields(this, { ...app, bonuses });
  }
}
