/*
 * Serves a member's referrals: the invited friends, how far they have come, and the reward for
 * inviting them. The tie between two members is referrer_id in the friend's record. Setting a
 * referrer writes it, and friend lists are found by searching the members for it, so there is no
 * second list to keep in step. The friend counts as converted once payReferrer has stored a time
 * in the friendship state, which happens when the redemptions service counts that friend's first
 * order. Settled members also get sample friends, built anew for each request and counted along
 * with the real ones.
 */
import { SampleRecruits } from '../../src/devtools/samples/sampleRecruits';
import { POINTS_PER_DOLLAR } from '../catalog/prizes';
import { hasYears, isSettled } from '../newMember';
import { refuse } from '../request';
import type { Routes } from '../routes';
import { DAY, moveTimes } from '../time';
import { type Member, perMember, type World } from '../world';
import { sendMessage } from './messages';

/**
 * The points that stand for full progress in recruit(): 22,500 points give 50 percent.
 */
const GOAL = 45_000;
/**
 * The moment that counts as "now" in the sample data. earlierFriends() shifts the sample dates by
 * the time that has passed since then.
 */
const SAMPLE_TIME = Date.parse('2021-03-30T12:00:00.000Z');

/** What a member shares with the friend who invited them, and the time of the first reward. */
const friendship = perMember(() => ({ shares: false, firstName: '', recruitedAt: '' }));

/** The member's referrals. */
export function register(routes: Routes, world: World): void {
  registerInvitations(routes, world);
  const players = routes.under('/api/v3/players');
  players.get('/recruits.json', ({ member }) => {
    const recruits = recruitsOf(world, member);
    return {
      success: true,
      conversions: conversionsOf(world, member),
      installs: recruits.length,
      bonus_schedule: SampleRecruits.bonus_schedule,
      recruits,
    };
  });

  players.post('/set_referrer.json', ({ member, params }) => {
    const referrer = world.find({ playerId: params.text('referrer_id') });
    // A referrer is set once and can't be the member. A refusal changes nothing, and is told in
    // the body of the answer.
    if (!referrer || referrer === member || member.record.referrer_id) {
      return { meta: { success: false }, errors: ['This referrer does not count.'] };
    }
    member.record.referrer_id = referrer.record.player_id;
    return { meta: { success: true }, errors: [] };
  });

  players.put('/share_permission', ({ member, params }) => {
    params.text('share_recruit_data');
    const shares = params.flag('share_recruit_data');
    // Assigning onto the stored object keeps recruitedAt, so a change of permission doesn't undo a
    // conversion. The name is stored even without permission, but recruit() hides it until shares
    // is true.
    Object.assign(friendship(member), { shares, firstName: params.text('first_name', '') });
    return { success: true };
  });

  players.post('/cheer', ({ member, params }) => {
    const id = params.number('recruit_id');
    // Only real members can receive the message. The sample friends aren't in the world, yet a
    // cheer for one of them still succeeds, because the answer looks at the whole list of
    // recruits.
    const friend = friendsOf(world, member).find(({ record }) => record.id === id);
    if (friend) sendMessage(world, friend, 'Cheers');
    return { success: recruitsOf(world, member).some((recruit) => recruit.id === id) };
  });

  routes.get('/recruits/player.json', ({ member }) =>
    recruitsOf(world, member).map((recruit) => ({
      name: recruit.first_name ?? 'Unknown',
      created_at: recruit.recruitment_started_at,
    })),
  );
}

/** The page behind an invitation's link, and the attribution data for the friend's new app. */
function registerInvitations(routes: Routes, world: World): void {
  routes.get('/:edition/applink', ({ path: { edition = '' }, params }) => {
    // The sender's player id travels as base64 that may be percent-encoded: "MTIz" becomes "123".
    // The attribution route below encodes ids in the same way.
    const friend = Buffer.from(decodeURIComponent(params.text('customerID', '')), 'base64');
    const start = new URLSearchParams({ member: 'new', edition, friend: friend.toString() });
    return new Response(null, { status: 302, headers: { Location: `/?${start}` } });
  });

  routes.get('/attribution.json', ({ params }) => {
    const origin = { af_status: 'Non-organic', is_first_launch: true };
    // A named source takes precedence, and no friend is looked up then.
    if (params.has('source')) return { ...origin, media_source: params.text('source') };
    const friend = world.find({ playerId: params.text('friend') });
    if (!friend) refuse(404, 'the sender of this invitation is unknown');
    return {
      ...origin,
      media_source: 'af_app_invites',
      af_referrer_customer_id: encodeURIComponent(btoa(String(friend.record.player_id))),
      af_referrer_name: friend.personal.first_name,
    };
  });
}

/** Pays the inviting member for a friend's first reward. Every tenth friend pays more. */
export function payReferrer(world: World, friend: Member): void {
  const { redemption_count, referrer_id } = friend.record;
  const referrer = world.find({ playerId: String(referrer_id) });
  // The count must already include the new order, so countReward() raises it before calling this.
  // Any later order has a count above 1 and pays nothing here.
  if (!referrer || redemption_count !== 1) return;
  // Store the time before counting, or this friend would be missing from the conversions and the
  // tenth friend would be paid as the ninth.
  friendship(friend).recruitedAt = new Date().toISOString();
  const conversions = conversionsOf(world, referrer);
  // Ten conversions take entry 0 of the schedule, and twenty take entry 1. Seven conversions, or a
  // multiple of ten beyond the end of the schedule, leave the bonus undefined, and the payment is
  // $5 in points.
  const bonus = conversions % 10 ? undefined : SampleRecruits.bonus_schedule[conversions / 10 - 1];
  world.credit(referrer, (bonus ?? 5) * POINTS_PER_DOLLAR, 'A friend earned a reward', 'recruit');
}

const friendsOf = (world: World, { record }: Member) =>
  world.members.filter((other) => other.record.referrer_id === record.player_id);

const recruitsOf = (world: World, member: Member) => [
  ...friendsOf(world, member).map(recruit),
  ...(isSettled(member) ? earlierFriends(hasYears(member) ? 300 : 26) : []),
];

const conversionsOf = (world: World, member: Member) =>
  recruitsOf(world, member).filter((friend) => friend.recruitment_status === 'recruited').length;

/** The record of a friend. Until the first reward, the points determine the progress. */
function recruit(friend: Member) {
  // Progress is capped at 99 until the first reward: 60,000 points would be 133 percent but show
  // as 99. This way 100 goes together with the status "recruited".
  const { id, points, created_at } = friend.record;
  const { shares, firstName, recruitedAt } = friendship(friend);
  return {
    id,
    first_name: shares ? firstName : undefined,
    recruitment_status: recruitedAt ? 'recruited' : 'in_progress',
    recruitment_progress: recruitedAt ? 100 : Math.min(99, Math.floor((points / GOAL) * 100)),
    recruitment_started_at: created_at,
    recruitment_completed_at: recruitedAt || null,
  };
}

/** The sample friends, repeated for as many earlier months as needed. */
function earlierFriends(count: number) {
  const { recruits } = SampleRecruits;
  return Array.from({ length: count }, (_, index) => {
    // Clone first, because moveTimes() changes the object it gets and the samples are shared.
    const friend = structuredClone(recruits[index % recruits.length] as (typeof recruits)[0]);
    // With ten samples, index 23 would repeat sample 3 and lie two months of 30 days further back.
    // The new id, index + 1, keeps the repeats apart.
    const months = Math.floor(index / recruits.length);
    moveTimes(friend, Date.now() - SAMPLE_TIME - 30 * months * DAY);
    return { ...friend, id: index + 1 };
  });
}
