import { Lib } from '../lib/Lib';
import { toPoints } from '../lib/records/points';
import { type EventName, Trigger } from '../lib/Trigger';
import { DifferenceGame } from './DifferenceGame';

const installedApps = () => Lib.Orbexa.Network.installedApps;

/** Named tests of the member's progress. Each step of a guide names the test that completes it. */
export const CheckPoints = {
  has_used_3_days: () => Boolean(Lib.Targeting.min_usage_days(3)),

  /** Whether the server has counted the event for the member, or this phone has tracked it. */
  has_fired_event: (name: string) =>
    Lib.Targeting.has_fired_event(name) || Boolean(Lib.Event.has_tracked(name)),
  /** Whether the event has fired on the event bus since the app started. */
  has_fired_trigger: (name: string) => Boolean(Trigger.fired[name as EventName]),
  has_ordered_sticker: () =>
    CheckPoints.has_fired_event('sticker_order_complete') ||
    CheckPoints.has_fired_trigger('sticker_order_complete'),

  day: () => Lib.Member.day(),
  age: () => Lib.Member.age(),
  on_day: (day: number) => CheckPoints.day() === day,
  min_day: (day: number) => CheckPoints.day() >= day,
  max_day: (day: number) => CheckPoints.day() <= day,

  prize_chosen: () => Lib.Prize.isChosen(),
  gift_card_chosen: () => CheckPoints.prize_chosen() && Lib.Prize.chosenKind() === 'Giftcard',
  gear_chosen: () => CheckPoints.prize_chosen() && Lib.Prize.chosenKind() === 'Gear',
  can_redeem: () => Lib.Prize.can_redeem(),
  has_redeemed: () =>
    toPoints(Lib.Member.current.redemption_count) > 0 ||
    toPoints(Lib.Targeting.data?.redemption_count) > 0,
  has_redeemed_or_can_redeem: () => CheckPoints.has_redeemed() || CheckPoints.can_redeem(),

  /** Until the apps have been loaded, it is enough that the member had one at an earlier start. */
  has_installed_apps(count = 1, apps?: readonly unknown[]) {
    const { hasLists, hasInstalledFirstApp } = Lib.Orbexa.Network;
    if (!apps && !hasLists && count <= 1 && hasInstalledFirstApp()) return true;
    return (apps ?? installedApps()).length >= count;
  },
  has_used_apps: (count = 1) =>
    installedApps().filter(({ step_count }) => (step_count ?? 0) > 1).length >= count,
  has_used_2_apps: () => CheckPoints.has_used_apps(2),
  has_used_5_apps: () => CheckPoints.has_used_apps(5),

  true: () => true,
  false: () => false,

  /** Whether the member knows the app well enough to see all of it. */
  phase2Enabled: () =>
    CheckPoints.has_redeemed() ||
    CheckPoints.has_ordered_sticker() ||
    CheckPoints.age() > 7 ||
    toPoints(Lib.Member.current.xp) >= Lib.Member.onboardingPoints() ||
    (CheckPoints.has_installed_apps() && isInClub()),

  /** Returns the tile with offers that suits the member's progress. */
  orbexaTileStep() {
    if (Lib.Feature.iosPrerelease()) return undefined;
    if (!CheckPoints.has_installed_apps()) return 'first_game';
    const knowsGiftCards =
      CheckPoints.phase2Enabled() || !Lib.Feature.isAvailable('onboarding_giftcard') || isInClub();
    return knowsGiftCards ? 'new_apps' : 'gift_card_promo';
  },

  /** Runs the test with this name. Returns undefined when there is none. */
  check: (name: string): unknown =>
    Object.hasOwn(CheckPoints, name) ? CheckPoints[name as 'has_redeemed']() : undefined,
};

function isInClub() {
  const { slug } = Lib.Program.current;
  return Boolean(slug && DifferenceGame.targetedBy(slug));
}
