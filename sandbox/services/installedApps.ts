import {
  dailyPoints,
  formerOffers,
  type Offer,
  type OfferBonus,
  shownOffer,
} from '../catalog/offers';
import { hasYears } from '../newMember';
import { nextId } from '../nextId';
import { refuse } from '../request';
import { DAY, HOUR, isPast, MINUTE, moveTimes } from '../time';
import { isToday, type Member, perMember } from '../world';

/** What a member did in an app for points: a day of use, or a goal that was reached. */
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
  /** When the sponsor approves the install, which may be in the future; null when that never happens. */
  confirmed_at: string | null;
  completed_at: string | null;
  opened_at: string | null;
  uninstalled_at: string | null;
  last_used_at: string;
  /** The total seconds of use that the app reported. */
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
  /** The offers that the member has hidden. */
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
  const { approval = 'at once' } = offer;
  return {
    id: nextId(),
    offer_id: offer.id,
    offer: structuredClone(offer),
    created_at: now,
    confirmed_at: approval === 'never' ? null : daysAfter(now, approval === 'late' ? 1 : 0),
    completed_at: null,
    opened_at: null,
    uninstalled_at: null,
    last_used_at: now,
    total_usage: null,
    has_postback: offer.bonuses.length > 0,
    actions: [],
  };
}

/** An install from years ago. There is one every six days, and each paid for three days of use. */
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

export function requireInstall(member: Member, id: number): InstalledApp {
  return findInstall(member, id) ?? refuse(404, { status: 'error', result: 'not installed' });
}

/**
 * Returns the record of an installed app that is sent. It contains sums of the member's actions in the app, but
 * not the actions themselves.
 */
export function shownInstall(member: Member, install: InstalledApp) {
  const { offer, actions } = install;
  const today = actions.filter(({ created_at }) => isToday(member, created_at));
  return {
    available_points: sum(Object.values(offer.point_potential)) - pointsFrom(actions),
    bonuses: offer.bonuses.map((bonus) => shownBonus(member, install, bonus)),
    bundle: offer.app.android_package_name,
    campaign_type: offer.campaign_type,
    completed_at: install.completed_at,
    confirmed_at: isApproved(install) ? install.confirmed_at : null,
    created_at: install.created_at,
    daily_points: dailyPoints(offer),
    earned_points: pointsFrom(actions),
    earned_points_today: pointsFrom(today),
    expires_at: null,
    expires_in: null,
    has_postback: install.has_postback,
    icon: offer.icon,
    id: install.id,
    image: offer.image,
    last_used_at: install.last_used_at,
    offer: shownOffer(offer),
    offer_id: install.offer_id,
    ongoing_usage_unlocked: isUnlocked(member, install),
    opened_at: install.opened_at,
    payout: offer.payout,
    point_potential: offer.point_potential,
    publisher_name: offer.publisher_name,
    step_count: stepsOf(install).length,
    title: offer.display_title,
    total_usage: install.total_usage,
    uninstalled_at: install.uninstalled_at,
  };
}

/** Whether the sponsor has approved the install by now. */
export const isApproved = ({ confirmed_at }: InstalledApp) =>
  confirmed_at !== null && isPast(confirmed_at);

/** Whether an app pays for use. Without the sponsor's approval, it stops after three days. */
export const isUseCounted = (install: InstalledApp) =>
  /ongoing_usage|use_3_days|cpi/.test(install.offer.campaign_type) &&
  (stepsOf(install).length < 3 || isApproved(install));

/** Some apps pay for days of use only after a first goal. */
export const isUnlocked = (member: Member, install: InstalledApp) =>
  install.offer.bonuses.every(
    (bonus) => !bonus.unlocks_ongoing_usage || timesReached(member, install, bonus).total > 0,
  );

/** Whether a bonus can be reached once more today. */
export function isOpen(member: Member, install: InstalledApp, bonus: OfferBonus): boolean {
  const { today, total } = timesReached(member, install, bonus);
  const isLocked = waitsFor(bonus.locked_until, member, install);
  return today < bonus.daily_cap && total < bonus.total_cap && !isLocked;
}

/** Whether the goal with this title has to be reached first. */
function waitsFor(title: string | undefined, member: Member, install: InstalledApp): boolean {
  const first = install.offer.bonuses.find((bonus) => bonus.title === title);
  return Boolean(first && !timesReached(member, install, first).total);
}

function shownBonus(member: Member, install: InstalledApp, bonus: OfferBonus) {
  const { today, total, last } = timesReached(member, install, bonus);
  /** The minutes that most players need. */
  const ttc = 15 * (bonus.position + 1);
  return {
    completed: total >= bonus.total_cap,
    available: isOpen(member, install, bonus),
    daily_count_date: last?.created_at ?? null,
    hidden_until: bonus.hidden_until ?? '',
    offer_bonus_id: bonus.id,
    installed_app_id: install.id,
    daily_count: today,
    bonus_type: bonus.bonus_type,
    locked_until: bonus.locked_until ?? '',
    daily_cap: bonus.daily_cap,
    total_count: total,
    total_cap: bonus.total_cap,
    unlocks_ongoing_usage: bonus.unlocks_ongoing_usage ?? false,
    points: bonus.points,
    locked: waitsFor(bonus.locked_until, member, install),
    position: bonus.position,
    hidden: waitsFor(bonus.hidden_until, member, install),
    title: bonus.title,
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
