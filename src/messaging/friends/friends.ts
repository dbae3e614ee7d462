import { formatNumber } from '../../lib/records/points';
import { TimeHelper } from '../../lib/time/TimeHelper';

/** A friend who has installed the app from the member's invitation. */
export interface Friend {
  id?: number;
  /** Undefined if the friend doesn't share it. */
  first_name?: string | null;
  recruitment_status?: 'in_progress' | 'recruited';
  /** The progress towards the first gift card, in percent. */
  recruitment_progress?: number;
  recruitment_started_at?: string;
  /** The time when the friend earned the first gift card. */
  recruitment_completed_at?: string | null;
}

/** The friends whom a member invited, and the bonuses for them. */
export interface Friends {
  installs: number;
  /** The number of friends who have earned their first gift card. */
  conversions: number;
  /** The bonus for every tenth of them, in dollars. */
  bonus_schedule: number[];
  recruits: Friend[];
}

export const pointsPerDollar = 9000;
const dollarsPerFriend = 5;
export const friendsPerTier = 10;
const paidTiers = 10;

/** The dollars for the tenth friend of a tier. Tiers count from 1. */
export const tierBonus = ({ bonus_schedule }: Friends, tier: number) =>
  bonus_schedule[tier - 1] || dollarsPerFriend;

/** The dollars for the member's first, second or later friend. `friendNumber` counts from 1. */
export const dollarsFor = (friends: Friends, friendNumber: number) =>
  friendNumber % friendsPerTier || friendNumber > friendsPerTier * paidTiers
    ? dollarsPerFriend
    : tierBonus(friends, friendNumber / friendsPerTier);

export const dollarsEarned = (friends: Friends) =>
  Array.from({ length: friends.conversions }, (_, index) => dollarsFor(friends, index + 1)).reduce(
    (sum, dollars) => sum + dollars,
    0,
  );

/** The most that invitations can earn, in dollars. */
export const dollarsToEarn = ({ bonus_schedule }: Friends) =>
  bonus_schedule.reduce((sum, bonus) => sum + bonus + 9 * dollarsPerFriend, 0);

export const countOf = ({ installs, recruits }: Friends) => installs || recruits.length;

export const friendsInProgress = ({ recruits }: Friends) =>
  recruits.filter(({ recruitment_status }) => recruitment_status === 'in_progress');

/** The friends who have earned a gift card, the earliest one first. */
export const winnersOf = ({ recruits }: Friends) =>
  recruits
    .filter(({ recruitment_status }) => recruitment_status === 'recruited')
    .sort((a, b) => timeOf(a) - timeOf(b));

const timeOf = ({ recruitment_completed_at }: Friend) =>
  new Date(recruitment_completed_at ?? 0).getTime();

export const nameOf = ({ first_name }: Friend) => first_name || 'Unknown';

/** Describes when a friend installed the app: "installed 3 days ago". */
export function sinceInstall({ recruitment_started_at }: Friend) {
  const days = Math.floor(
    Math.abs(TimeHelper.diff(recruitment_started_at ?? new Date(), new Date(), 'days') ?? 0),
  );
  if (!days) return 'installed today';
  return `installed ${formatNumber(days)} ${days === 1 ? 'day' : 'days'} ago`;
}
