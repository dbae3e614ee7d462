import type { Routes } from '../lib/routes';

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
  gearDetail: { load: () => require('./catalogue/GearDetail').GearDetail, needs: ['gear'] },
  sweepstakesDetail: {
    load: () => require('./catalogue/SweepstakesDetail').SweepstakesDetail,
    needs: ['sweepstakes'],
  },
  current_prize: { load: () => require('./catalogue/CurrentPrize').CurrentPrize },
  'earn-in-days': { load: () => require('./catalogue/EarnInDays').EarnInDays },
  prize_carousel: { load: () => require('./catalogue/PrizeCarousel').PrizeCarouselScreen },
  fanatics_prize_carousel: {
    load: () => require('./catalogue/PrizeCarousel').PrizeCarouselScreen,
    params: { scope: 'fanatics_carousel' },
  },
  fanprint_prize_carousel: {
    load: () => require('./catalogue/PrizeCarousel').PrizeCarouselScreen,
    params: { scope: 'fanprint_carousel' },
  },
  peanuts_and_cracker_jacks_prize_carousel: {
    load: () => require('./catalogue/PrizeCarousel').PrizeCarouselScreen,
    params: { scope: 'peanuts_and_cracker_jacks_carousel' },
  },
  prize_progress: { load: () => require('./catalogue/PrizeProgress').PrizeProgressScreen },
  redeem: { load: () => require('./catalogue/PrizeProgress').PrizeProgressScreen },
  featured_prizes: { load: () => require('./catalogue/FeaturedPrizes').FeaturedPrizesScreen },
  redeem_now_carousel: {
    load: () => require('./catalogue/RedeemNowCarousel').RedeemNowCarouselScreen,
  },
  dev_gear: { load: () => require('./catalogue/Gear').Gear, only: 'developers' },
  winners: { load: () => require('./drawings/Winners').Winners },
  featured_redemption: {
    load: () => require('./drawings/FeaturedRedemption').FeaturedRedemptionScreen,
  },
  high_five: { load: () => require('./drawings/FeaturedRedemption').FeaturedRedemptionScreen },
  _nugget: { load: () => require('./drawings/FeaturedRedemption').FeaturedRedemptionScreen },
  contest_prize: {
    load: () => require('./drawings/ContestPrize').ContestPrizeScreen,
    needs: ['prize'],
  },
  featured_prize: { load: () => require('./drawings/FeaturedPrize').FeaturedPrizeScreen },
  hourly_prize: { load: () => require('./drawings/HourlyPrize').HourlyPrize },
  dailyGiveaway: { load: () => require('./drawings/DailyGiveaway').DailyGiveaway },
  guide: { load: () => require('./drawings/FeedGuide').FeedGuideScreen },
} as const satisfies Routes;
