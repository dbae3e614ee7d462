import type { PrizeVariant } from '../lib/records/memberRecords';

export type PrizeType = 'Giftcard' | 'Gear' | 'Sweepstakes';

/** One option of a prize, such as a value of a gift card or a size of a shirt. */
export interface Variant extends PrizeVariant {
  id?: number;
  title?: string;
  size?: string;
  option1?: string;
  option2?: string;
  option3?: string;
  country?: string;
  image?: string;
  name?: string;
  /** The points without any rebate. */
  original_points?: number;
  discounted?: boolean;
}

/** Address of a picture, or one address for each size. */
export type PrizeImage = string | Partial<Record<'small' | 'medium' | 'large', string>>;

/** A prize as the server sends it. */
export interface PrizeRecord {
  id?: number;
  /** Often missing or wrong. Use `kindOf`. */
  prize_type?: PrizeType;
  /** False when the prize is gone. */
  active?: boolean;
  /** How it is delivered. For a drawing: how the winner gets the prize. */
  template?: 'giftcard' | 'gear';
  provider?: string;
  vendor?: string;
  name?: string;
  short_name?: string;
  title?: string;
  description?: string;
  disclaimer?: string;
  terms?: string;
  image?: PrizeImage | null;
  /** Pictures of the options. Gift cards may have an address for each size here. */
  all_images?: { src?: string; variant_ids?: number[] }[] | Record<string, string> | null;
  /** In dollars. May also be a text such as "$24.99". */
  price?: number | string;
  points?: number;
  earn_points?: number;
  sku?: string;
  /** The chosen option. */
  variant?: Variant | null;
  cards?: Variant[];
  sizes?: Variant[];
  variants?: Variant[];
  provider_data?: { variants?: Variant[]; sizes?: Variant[]; product_id?: number | string } | null;
  /** Web page of the shop that sells the prize. */
  purchase_link?: string;
  redemption_count?: number;
  /** End of a drawing. */
  end_at?: string;
  /** Daily giveaway only: the points that a member must earn that day to enter. */
  award_daily_points?: number;
}

/** A rebate, extra points or a prize that is offered for a limited time. */
export interface BonusRecord {
  id?: number;
  bonus_type?: string | null;
  event_name?: string | null;
  event_count?: number;
  event_counter?: number;
  expired?: boolean;
  completed_at?: string | null;
  expires_at?: string;
  expires_in?: number;
  expires_in_units?: string;
  message?: { title?: string; body?: string; call_to_action?: string; [field: string]: unknown };
  reward_title?: string;
  points?: number;
  award_points?: number;
  /** Rebates only: the provider of the prizes, in lower case, or "all_vendors". */
  vendor?: string | null;
  rebate_minimum_redemption_points?: number | null;
}

/** Address for the delivery of a prize. */
export interface Addressee {
  first_name?: string;
  last_name?: string;
  address?: string;
  city?: string;
  state?: string;
  zip?: string;
  phone_number?: string;
}

/** An order of the member as the server sends it. */
export interface RedemptionRecord extends Addressee {
  id?: number;
  status?: string;
  status_cd?: number;
  friendly_status?: { status?: string; notes?: string } | null;
  message?: { notes?: string } | string | null;
  editable?: boolean;
  prize_type?: PrizeType | 'Winner';
  /** The prize's id in the catalogue. */
  gift_card_id?: number | null;
  /** Its `id` differs from `gift_card_id`. */
  prize?: PrizeRecord | null;
  /** The ordered option. */
  data?: (Variant & Pick<PrizeRecord, 'template' | 'sizes' | 'disclaimer' | 'terms'>) | null;
  points?: number;
  discount?: number | null;
  size?: string | null;
  product_title?: string;
  shipping_info?: string | null;
  tracking?: string | null;
  fulfilled_at?: string | null;
  gift_card_token?: string | null;
  gift_card_token_label?: string | null;
  gift_card_url?: string | null;
  instructions?: string | null;
  created_at?: string;
  updated_at?: string;
  status_last_changed_at?: string;
}

/** A digital gift card from an order. */
export interface GiftCardRecord {
  id?: number;
  /** In dollars. May also be a text such as "5.0". */
  amount?: number | string;
  sku?: string;
  image?: PrizeImage | null;
  name?: string;
  redemption_instructions?: string;
  /** The card can be claimed until then. */
  claim_expires_at?: string | null;
  redemption?: RedemptionRecord | null;
}

/** An order before it is sent. It contains personal data, so never store or log it. */
export interface RedemptionDraft extends Addressee {
  /** Set when the member edits an earlier order. */
  id?: number;
  enable_gift_card_claim?: boolean;
  redeemable_type?: 'Prize';
  gift_card_id?: number;
  prize_type?: PrizeType | 'Winner';
  /** The prize. In the edit of an earlier order, the ordered option. */
  data?: PrizeRecord;
  /** The price after rebates, as the member sees it. */
  points?: number;
  /** It is a new member's first gift card: the app adds the points that are missing. */
  isFirstCard?: boolean;
  /** The points that the app adds to those of the member. */
  discount?: number | null;
  discount_notes?: string;
  notes?: string;
  birth_year?: number | string;
  rebate?: { bonus_ids: unknown[]; rebate_discount: number; vendor?: string };
}
