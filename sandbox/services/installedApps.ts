import { InstalledAppTemplate } from '../../src/devtools/samples/sampleData';
import { dailyPoints, formerOffers, type Offer, type OfferBonus } from '../catalog/offers';
import { hasYears } from '../newMember';
import { nextId } from '../nextId';
import { refuse } from '../request';
import { DAY, HOUR, isPast, MINUTE, moveTimes } from '../time';
import { isToday, type Member, perMember } from '../world';

/** Something a member did in an app that earned points: a day of use, or a bonus reached. */
export interface Action {
  id: number;
  action_type: 'step' | 'bonus';
  offer_id: number;
  installed_app_id: number;
  offer_bonus_id?: number;
  points: number;
  total_usage: number | null;
  created_at: string;
}

export interface InstalledApp {
  id: number;
  offer_id: number;
  offer: Offer;
  created_at: string;
  confirmed_at: string | null;
  completed_at: string | null;
  opened_at: string | null;
  uninstalled_at: string | null;
  last_used_at: string;
  /** Seconds, as the phone counted them. */
  total_usage: number | null;
  has_postback: boolean;
  rating?: unknown;
  actions: Action[];
}

export interface AppSession {
  id: number;
  installed_app_id: number;
  duration: number;
  target_end_at: string;
  advertising_id: string;
}

interface Installs {
  active: InstalledApp[];
  inactive: InstalledApp[];
  /** Offers that the member never wants to see again. */
  hidden: number[];
  session: AppSession | null;
}

export const installsOf = perMember<Installs>((member) => ({
  active: hasYears(member) ? formerOffers.map(earlierInstall) : [],
  inactive: [],
  hidden: [],
  session: null,
}));

export function newInstall(offer: Offer): InstalledApp {
  const now = new Date().toISOString();
  return {
    id: nextId(),
    offer_id: offer.id,
    offer: structuredClone(offer),
    created_at: now,
    confirmed_at: offer.isRefused ? null : now,
    completed_at: null,
    opened_at: null,
    uninstalled_at: null,
    last_used_at: now,
    total_usage: null,
    has_postback: offer.bonuses.length > 0,
    actions: [],
  };
}

/** One app each six days, used until it had paid for all of its days. */
function earlierInstall(offer: Offer, index: number): InstalledApp {
  const install = { ...newInstall(offer), total_usage: HOUR / 1000 };
  moveTimes(install, -6 * (index + 1) * DAY);
  const paid = [1, 2, 3].map((day) => ({
    id: nextId(),
    action_type: 'step' as const,
    offer_id: offer.id,
    installed_app_id: install.id,
    points: dailyPoints(offer),
    total_usage: install.total_usage,
    created_at: daysAfter(install.created_at, day),
  }));
  const end = daysAfter(install.created_at, offer.target_usage_days);
  return {
    ...install,
    opened_at: install.created_at,
    completed_at: isPast(end) ? end : null,
    actions: paid,
  };
}

export const stepsOf = ({ actions }: InstalledApp) =>
  actions.filter(({ action_type }) => action_type === 'step');

export const findInstall = (member: Member, id: number) =>
  installsOf(member).active.find((install) => install.id === id);

export function neededInstall(member: Member, id: number): InstalledApp {
  return findInstall(member, id) ?? refuse(404, { status: 'error', result: 'not installed' });
}

/** An installed app as the app reads it, with all that follows from what was done in it. */
export function shownInstall(member: Member, install: InstalledApp) {
  const { offer, actions } = install;
  const days = offer.target_usage_days;
  const today = actions.filter(({ created_at }) => isToday(member, created_at));
  return {
    ...InstalledAppTemplate,
    ...install,
    store_app_id: offer.app.id,
    bundle: offer.app.android_package_name,
    title: offer.display_title,
    publisher_name: offer.publisher_name,
    icon: offer.icon,
    image: offer.image,
    campaign_type: offer.campaign_type,
    payout: offer.payout,
    point_potential: offer.point_potential,
    daily_points: dailyPoints(offer),
    available_points: sum(Object.values(offer.point_potential)) - pointsFrom(actions),
    earned_points: pointsFrom(actions),
    earned_points_today: pointsFrom(today),
    step_count: stepsOf(install).length,
    expires_at: daysAfter(install.created_at, days),
    expires_in: `${days} days`,
    ongoing_usage_unlocked: isUnlocked(member, install),
    bonuses: offer.bonuses.map((bonus) => shownBonus(member, install, bonus)),
  };
}

/** Battles pay for scores, and some apps for an order only. Without a sponsor's approval all ends. */
export const isUseCounted = (install: InstalledApp) =>
  /ongoing_usage|use_3_days|cpi/.test(install.offer.campaign_type) &&
  (stepsOf(install).length < 3 || install.confirmed_at !== null);

/** Some apps pay for days of use only after a first goal. */
export const isUnlocked = (member: Member, install: InstalledApp) =>
  install.offer.bonuses.every(
    (bonus) => !bonus.unlocks_ongoing_usage || timesReached(member, install, bonus).total > 0,
  );

/** Tells whether a bonus can be reached once more. */
export function isOpen(member: Member, install: InstalledApp, bonus: OfferBonus): boolean {
  const { today, total } = timesReached(member, install, bonus);
  return today < bonus.daily_cap && total < bonus.total_cap;
}

function shownBonus(member: Member, install: InstalledApp, bonus: OfferBonus) {
  const { today, total, last } = timesReached(member, install, bonus);
  // The minutes that most players need.
  const ttc = 15 * (bonus.position + 1);
  const before = install.offer.bonuses.find(({ title }) => title === bonus.hidden_until);
  return {
    ...bonus,
    offer_bonus_id: bonus.id,
    installed_app_id: install.id,
    hidden: Boolean(before && !timesReached(member, install, before).total),
    daily_count: today,
    daily_count_date: last?.created_at ?? null,
    total_count: total,
    available: isOpen(member, install, bonus),
    completed: total >= bonus.total_cap,
    completed_at: total >= bonus.total_cap ? last?.created_at : null,
    ttc,
    post_ttc: Date.now() > Date.parse(install.created_at) + ttc * MINUTE,
    force_complete_by: null,
  };
}

function timesReached(member: Member, { actions }: InstalledApp, bonus: OfferBonus) {
  const reached = actions.filter(({ offer_bonus_id }) => offer_bonus_id === bonus.id);
  const today = reached.filter(({ created_at }) => isToday(member, created_at)).length;
  return { today, total: reached.length, last: reached.at(-1) };
}

const pointsFrom = (actions: Action[]) => sum(actions.map(({ points }) => points));

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

function daysAfter(time: string, days: number): string {
  return new Date(Date.parse(time) + days * DAY).toISOString();
}
