import { randomUUID } from 'node:crypto';
import { SAMPLE_PICTURES } from '../../src/devtools/samples/sampleData';
import type { OfferBonus } from '../catalog/offers';
import { nextId } from '../nextId';
import { nextStep, takeStep } from '../onboardingSteps';
import { refuse } from '../request';
import type { Call, Routes } from '../routes';
import { DAY, isPast } from '../time';
import { type Member, perMember, type World } from '../world';
import { caller } from './caller';
import { type InstalledApp, installsOf, isApproved, isOpen, isUseCounted } from './installedApps';

interface Challenge {
  id: number;
  guid: string;
  challenge_type: string;
  challenge_title: string;
  /** The package name of the challenge's app. */
  app_id: string;
  app_title: string;
  icon: string;
  total_points: number;
  weight: number;
  completed_at: string | null;
  /** The seconds of use that are required, in addition to `start_usage`. */
  incremental_usage: number;
  start_usage: number;
  created_at: string;
  updated_at: string;
  available_at: string;
  expires_at: string;
  /** The minutes that most players need. */
  ttc: number;
  turns_count?: number;
  turns_required?: number;
  turns_remaining_count?: number;
  provider?: string;
}

interface Group {
  group_name: string;
  created_at: string;
  updated_at: string;
  expires_at: string;
  /** The points of all challenges, and a bonus for completing them all. */
  total_group_points: number;
  reward_status: 'granted' | null;
  ttc_minutes: number;
  player_message: null;
  challenges: Challenge[];
}

/** The name of groups that last for a day. */
const OF_DAY = 'unlimited';
const POINTS = 2000;
/** The points of a whole group, including its challenges. */
const GROUP_POINTS = 15_000;
/** The additional seconds of use that a challenge requires. */
const EXTRA_USE = 600;

const current = perMember(() => ({ group: undefined as Group | undefined }));

/** Groups of challenges, which pay a bonus when all are completed within a day. */
export function register(routes: Routes, world: World): void {
  const network = routes.under('/orbexa/api');

  network.get('/v2/offer_challenges.json', (call) => {
    const { challenges, ...group } = shownGroup(call);
    return { ...group, onboarding: true, offer_challenges: challenges };
  });
  network.get('/v3/offer_challenges_unlimited', (call) => ({
    ...shownGroup(call),
    onboarding: false,
  }));

  network.put('/v2/offer_challenge/:guid/complete', (call) => {
    const member = caller(call);
    const isWanted = ({ guid }: Challenge) => guid === call.path.guid;
    if (!current(member).group?.challenges.some(isWanted)) refuse(404, 'no such challenge');
    completeChallenges(world, member, isWanted);
  });

  network.get('/dev/create_challenge_group', (call) => {
    const member = caller(call);
    const group = newGroup(member, OF_DAY, 3);
    current(member).group = group;
    world.sendEvent(member, 'orbexa_challenge_group_updated', {});
    return group;
  });
}

/** Completes the challenges that the member has just done, and pays for them. */
export function completeChallenges(
  world: World,
  member: Member,
  isDone: (challenge: Challenge) => boolean,
): void {
  const { group } = current(member);
  if (!group || isPast(group.expires_at)) return;
  const done = group.challenges.filter((challenge) => !challenge.completed_at && isDone(challenge));
  if (!done.length) return;

  group.updated_at = new Date().toISOString();
  for (const challenge of done) {
    Object.assign(challenge, { completed_at: group.updated_at, updated_at: group.updated_at });
    world.credit(member, challenge.total_points, challenge.challenge_title, 'challenge');
    world.sendEvent(member, 'orbexa_challenge_completed', challenge);
  }
  if (group.challenges.every(({ completed_at }) => completed_at)) finish(world, member, group);
}

/** Counts a battle for the challenge "Complete 3 Battles". */
export function countBattle(world: World, member: Member): void {
  const battles = current(member).group?.challenges.find(({ turns_required }) => turns_required);
  if (!battles) return;
  const { turns_count = 0, turns_remaining_count = 0 } = battles;
  battles.turns_count = turns_count + 1;
  battles.turns_remaining_count = Math.max(0, turns_remaining_count - 1);
  const isEnough = battles.turns_remaining_count === 0;
  completeChallenges(world, member, (challenge) => challenge === battles && isEnough);
}

function finish(world: World, member: Member, group: Group): void {
  const paid = group.challenges.reduce((sum, { total_points }) => sum + total_points, 0);
  const wasStep = takeStep(world, member, 'orbexa_challenge_list', paid);
  if (!wasStep) world.credit(member, GROUP_POINTS - paid, 'Finished every activity', 'challenge');
  group.reward_status = 'granted';
  world.sendEvent(member, 'orbexa_challenge_group_completed', {});
}

/** Goals are "pending" until the sponsor has approved the install of their app. */
function shownGroup(call: Call): Group {
  const group = groupFor(call);
  const unapproved = installsOf(caller(call)).active.filter((app) => !isApproved(app));
  const isPending = ({ app_id, challenge_type, completed_at }: Challenge) =>
    challenge_type === 'goal' &&
    !completed_at &&
    unapproved.some(({ offer }) => offer.app.android_package_name === app_id);
  const challenges = group.challenges.map((challenge) =>
    isPending(challenge) ? { ...challenge, challenge_type: 'pending' } : challenge,
  );
  return { ...group, challenges };
}

/**
 * The member's current group: that of the day, or that of a new member's step. Creates a new one if it is
 * over.
 */
function groupFor(call: Call): Group {
  const member = caller(call);
  const name = call.params.text('group_name', '');
  const { group } = current(member);
  const isWanted = !name || name === group?.group_name;
  if (group && isWanted && !isOver(member, group)) return group;
  const next = newGroup(member, name || OF_DAY, call.params.number('count', 3));
  current(member).group = next;
  return next;
}

/** A group is also over when it can't be completed any more, because an app was uninstalled. */
function isOver(member: Member, { group_name, expires_at, challenges }: Group): boolean {
  const apps = installsOf(member).active.map(({ offer }) => offer.app.android_package_name);
  const isLost = ({ app_id, completed_at }: Challenge) =>
    Boolean(app_id) && !completed_at && !apps.includes(app_id);
  const isStepTaken = group_name !== OF_DAY && !nextStep(member);
  return isPast(expires_at) || isStepTaken || challenges.some(isLost);
}

function newGroup(member: Member, name: string, count: number): Group {
  const inApps = installsOf(member)
    .active.filter(isUseCounted)
    .map((app, index) => challengeIn(member, app, index));
  const challenges = [...inApps, ...elsewhere()].slice(0, count);
  const now = new Date().toISOString();
  // The group of a new member's step stays until the step is done.
  const days = name === OF_DAY ? 1 : 30;
  const expires_at = new Date(Date.now() + days * DAY).toISOString();
  return {
    group_name: name,
    created_at: now,
    updated_at: now,
    expires_at,
    total_group_points: GROUP_POINTS,
    reward_status: null,
    ttc_minutes: challenges.reduce((sum, { ttc }) => sum + ttc, 0),
    player_message: null,
    challenges: challenges.map((challenge, index) => ({
      ...challenge,
      weight: challenges.length - index,
      expires_at,
    })),
  };
}

/** The challenge in an app: more use of the first app, the next goal in the others. */
function challengeIn(member: Member, app: InstalledApp, index: number): Challenge {
  const { offer, total_usage } = app;
  const isNext = (bonus: OfferBonus) => bonus.bonus_type === 'goal' && isOpen(member, app, bonus);
  const goal = index > 0 ? offer.bonuses.find(isNext) : undefined;
  return {
    ...newChallenge(goal ? goal.bonus_type : 'app_usage', goal?.title ?? 'Keep playing'),
    app_id: offer.app.android_package_name ?? '',
    app_title: offer.display_title,
    icon: offer.icon,
    incremental_usage: goal ? 0 : EXTRA_USE,
    start_usage: total_usage ?? 0,
  };
}

/**
 * Challenges for members without enough apps. The app shows fixed points for them instead of those that are
 * sent.
 */
const elsewhere = (): Challenge[] => [
  {
    ...newChallenge('install_challenge', 'Install and open an app', 300),
    icon: yellowIcon('nav_dice'),
  },
  {
    ...newChallenge('survey_challenge', 'Share your opinion!', 5000),
    icon: yellowIcon('chat'),
    provider: 'ostrelmobile',
  },
  {
    ...newChallenge('app_battle_challenge', 'Complete 3 Battles', 6000),
    icon: yellowIcon('swords'),
    turns_count: 0,
    turns_required: 3,
    turns_remaining_count: 3,
  },
];

const yellowIcon = (name: string) => `${SAMPLE_PICTURES}/img/icons/yellow_${name}.png`;

function newChallenge(type: string, title: string, total_points = POINTS): Challenge {
  const now = new Date().toISOString();
  return {
    id: nextId(),
    guid: randomUUID(),
    challenge_type: type,
    challenge_title: title,
    app_id: '',
    app_title: '',
    icon: '',
    total_points,
    weight: 1,
    completed_at: null,
    incremental_usage: 0,
    start_usage: 0,
    created_at: now,
    updated_at: now,
    available_at: now,
    expires_at: '',
    ttc: 10,
  };
}
