import type { Routes, RoutesToCome } from '../lib/routes';

export const routes = {
  points: { load: () => require('./points/Points').Points, transition: 'vertical' },
  levelsInfo: { load: () => require('./points/LevelsInfo').LevelsInfo },
  'gift_cards/claimed': { load: () => require('./redemption/GiftCardsList').GiftCardsList },
  sticker_form: { load: () => require('./redemption/StickerForm').StickerForm },
  redemptions: { load: () => require('./redemption/Redemptions').Redemptions },
  redemption: {
    load: () => require('./redemption/RedemptionDetail').RedemptionDetail,
    needs: ['redemption'],
  },
  'redemption/form': { load: () => require('./redemption/RedemptionForm').RedemptionForm },
  'redemption/review': { load: () => require('./redemption/RedemptionReview').RedemptionReview },
  'redemption/flow': { load: () => require('./redemption/RedemptionFlowV4').RedemptionFlowV4 },
  'redemption/terms': { load: () => require('./redemption/RedemptionTerms').RedemptionTerms },
  'redemption/confirm': {
    load: () => require('./redemption/RedemptionConfirm').RedemptionConfirm,
  },
  'redemption/confirmSweepstakes': {
    load: () => require('./redemption/RedemptionConfirmSweepstakes').RedemptionConfirmSweepstakes,
  },
  prizes: { load: () => require('./catalogue/Rewards').Rewards },
  gear: { load: () => require('./catalogue/Rewards').Rewards },
  gift_cards: { load: () => require('./catalogue/GiftCardsPage').GiftCardsPage },
  giftCardSelection: {
    load: () => require('./catalogue/GiftCardSelection').GiftCardSelection,
    needs: ['card'],
  },
  prize: { load: () => require('./catalogue/PrizeDetail').PrizeDetail },
  specials: { load: () => require('./catalogue/Specials').Specials },
} as const satisfies Routes;

/** Screens that are opened already and still to be built: until then a plain page shows. */
export const toCome = {
  current_prize: {},
  guide: {},
  prize_carousel: {},
  redeem_now_carousel: {},
  fanatics_prize_carousel: { params: { scope: 'fanatics_carousel' } },
  fanprint_prize_carousel: { params: { scope: 'fanprint_carousel' } },
  peanuts_and_cracker_jacks_prize_carousel: {
    params: { scope: 'peanuts_and_cracker_jacks_carousel' },
  },
  prize_progress: {},
  contest_prize: {},
  featured_prize: {},
  _nugget: {},
  high_five: {},
  featured_redemption: {},
  hourly_prize: {},
  redeem: {},
  featured_prizes: {},
  dailyGiveaway: {},
  sweepstakesDetail: { needs: ['sweepstakes'] },
  dev_gear: { only: 'developers' },
  gearDetail: { needs: ['gear'] },
  winners: {},
  'earn-in-days': {},
} as const satisfies RoutesToCome;
