import { SampleRecruits } from '../../src/devtools/sampleRecruits';
import type { Routes } from '../routes';
import { moveTimes } from '../time';
import { type Member, perMember, type World } from '../world';
import { sendMessage } from './messages';

const GOAL = 45_000;
const SAMPLE_TIME = Date.parse('2021-03-30T12:00:00.000Z');

const sharing = perMember(() => ({ shares: false, firstName: '' }));

/** Friends that a member brought in. */
export function register(routes: Routes, world: World): void {
  const friendsOf = ({ record }: Member) =>
    world.members.filter((other) => other.record.referrer_id === record.player_id);

  const recruitsOf = (member: Member) => [
    ...friendsOf(member).map(recruit),
    ...(member.deviceId.startsWith('settled') ? sampleRecruits() : []),
  ];

  const players = routes.under('/api/v3/players');
  players.get('/recruits.json', ({ member }) => {
    const recruits = recruitsOf(member);
    return {
      success: true,
      conversions: recruits.filter((friend) => friend.recruitment_status === 'recruited').length,
      installs: recruits.length,
      bonus_schedule: SampleRecruits.bonus_schedule,
      recruits,
    };
  });

  players.post('/set_referrer.json', ({ member, params }) => {
    const referrer = world.find({ playerId: params.text('referrer_id') });
    if (!referrer || referrer === member || member.record.referrer_id) {
      return { meta: { success: false }, errors: ['This referrer does not count.'] };
    }
    member.record.referrer_id = referrer.record.player_id;
    return { meta: { success: true }, errors: [] };
  });

  players.put('/share_permission', ({ member, params }) => {
    params.text('share_recruit_data');
    const shares = params.flag('share_recruit_data');
    Object.assign(sharing(member), { shares, firstName: params.text('first_name', '') });
    return { success: true };
  });

  players.post('/cheer', ({ member, params }) => {
    const id = params.number('recruit_id');
    const friend = friendsOf(member).find(({ record }) => record.id === id);
    if (friend) sendMessage(world, friend, 'Cheers');
    return { success: recruitsOf(member).some((recruit) => recruit.id === id) };
  });

  routes.get('/recruits/player.json', ({ member }) =>
    recruitsOf(member).map((recruit) => ({
      name: recruit.first_name ?? 'Unknown',
      created_at: recruit.recruitment_started_at,
    })),
  );
}

/** A friend is recruited with the first reward; until then the points tell how far it is. */
function recruit(friend: Member) {
  const { id, points, redemption_count = 0, created_at } = friend.record;
  const isRecruited = redemption_count > 0;
  const { shares, firstName } = sharing(friend);
  return {
    id,
    first_name: shares ? firstName : undefined,
    recruitment_status: isRecruited ? 'recruited' : 'in_progress',
    recruitment_progress: isRecruited ? 100 : Math.min(99, Math.floor((points / GOAL) * 100)),
    recruitment_started_at: created_at,
    recruitment_completed_at: isRecruited ? new Date().toISOString() : null,
  };
}

function sampleRecruits() {
  const recruits = structuredClone(SampleRecruits.recruits);
  moveTimes(recruits, Date.now() - SAMPLE_TIME);
  return recruits;
}
