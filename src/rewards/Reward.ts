import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import { onAccountSwitch } from '../lib/onAccountSwitch';
import type { MemberSession } from '../lib/records/memberRecords';
import { formatNumber, toPoints } from '../lib/records/points';
import { rememberAccount } from '../lib/rememberAccount';
import { Store } from '../lib/Store';
import { newestResponses } from '../lib/server/newestResponses';
import { type Outcome, openOutcome } from '../lib/server/outbox';
import { hasClearOutcome, listOf, recordOf } from '../lib/server/response';
import { Trigger } from '../lib/Trigger';
import { TimeHelper } from '../lib/time/TimeHelper';
import { pendingRewards } from './pendingRewards';

export type PointType =
  | 'fist_bump'
  | 'read_more'
  | 'games'
  | 'native_ads'
  | 'engagement'
  | 'app_installs'
  | 'ad_supported'
  | 'trivia_tryouts'
  | 'trivia'
  | 'survey'
  | 'messaging'
  | 'dev_tools';

export interface RewardOptions {
  name?: string;
  /** Text in the member's history of points. */
  notes?: string;
  message?: string;
  /** With "never", the server pays only once for the same notes, even if another phone asks. */
  exp?: 'day' | 'none' | 'never';
  point_type?: PointType;
  /** Hides a refusal from the member. */
  graceful?: boolean;
  /** Shows the member what was earned. This text replaces `message`. */
  modal?: string;
  [detail: string]: unknown;
}

export interface RewardRecord extends RewardOptions {
  id?: number;
  points?: number;
  /** The day on which it was earned, sometimes with the time. */
  date?: string;
  created_at?: string;
}

/** The member's balance after a change. */
interface RewardNotice {
  balance?: number;
  daily_points?: number;
  session?: MemberSession | null;
}

/** Today's points by type. Points for battles are granted by the server. */
export type PointsByType = Partial<Record<PointType | 'app_battle', number>>;

declare module '../lib/Trigger' {
  interface Events {
    'Points.earned': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    'Reward.recent': RewardRecord[];
  }
}

const maxRecent = 500;
const beginGrant = newestResponses();

/** Grants points to the member and updates the balance on screen. */
export const Reward = {
  ...pendingRewards,

  /**
   * Returns whether the points were credited, as far as this is known. The member sees a refusal, unless it is
   * `graceful`.
   */
  async create(points: number, options: RewardOptions = {}): Promise<Outcome> {
    const { Device, Event, Member, Modals, Remote } = Lib;
    const amount = toPoints(points);
    const isCrawler = Device.info.user_agent?.includes('AppCrawler');
    if (!amount || isCrawler || Member.anonymous()) return false;

    const reward = requestOf(amount, options);
    const isSameAccount = rememberAccount();
    const isNewest = beginGrant();
    handles.toolbarStar?.spin();
    const response = await Remote.post<RewardNotice & { status?: unknown }>('/rewards', reward);
    const { body, failed } = response;
    if (!isSameAccount()) return false;
    if (failed || body?.status !== 'success') {
      const status = typeof body?.status === 'string' ? body.status : undefined;
      Event.track('reward_failed', { reason: 'Remote failed', status });
      if (!hasClearOutcome(response)) return openOutcome(response);
      if (status && !options.graceful) Modals.alert(status, 'Oh Snap!');
      return false;
    }

    const balance = body.balance ?? toPoints(Member.current.points) + amount;
    // The later of two requests has the newer balance, even if its response comes first.
    if (isNewest()) applyNotice({ ...body, balance });
    Trigger.fire('Points.earned');
    Member.load();
    if (options.modal) Modals.alert(`You just earned ${formatNumber(amount)} points!`, 'Woohoo!');
    remember(reward);
    const { name, notes, point_type = 'unknown' } = options;
    Event.track('points_earned', { source: name || notes, points: amount, point_type });
    return true;
  },

  /** Grants a reward, but ignores further calls for 2 seconds. */
  create_throttled: limit(2000, 'first', (...reward: Parameters<typeof pendingRewards.grant>) => {
    Reward.grant(...reward);
  }),

  /**
   * Lowers the balance on screen, to 0 at most, after the server has charged the member. Load the member
   * afterwards.
   */
  rm_points(points: number) {
    updateMember({ points: Math.max(0, toPoints(Lib.Member.current.points) - points) });
  },

  /** Rewards that this phone was granted, newest first. */
  recent: (): RewardRecord[] => Store.get('Reward.recent', []),

  /** Loads a page of the member's history. */
  async index(params: { page?: number; per_page?: number } = {}) {
    const query = { page: 1, per_page: maxRecent, ...params };
    return listOf(await Lib.Remote.get<RewardRecord[]>('/member/rewards.json', query));
  },

  async daily_points_by_type(): Promise<PointsByType | undefined> {
    return recordOf(await Lib.Remote.get<PointsByType>('/rewards/daily_points_by_type.json'));
  },

  /** Handles a new balance that comes over the realtime connection. */
  onServerCreated(message: RewardNotice) {
    applyNotice(message);
    Trigger.fire('Points.earned');
    Lib.Member.load();
  },
};

const requestOf = (points: number, { modal, ...options }: RewardOptions): RewardRecord => ({
  name: 'Reward',
  notes: 'Mobile Points',
  message: 'You just earned points!',
  exp: 'day',
  ...options,
  ...(modal && { modal, message: modal }),
  points,
});

/** Applies the values that the server knows. It omits the others or sends them as 0. */
function applyNotice({ balance, daily_points, session }: RewardNotice) {
  const points = toPoints(balance);
  const today = toPoints(daily_points);
  updateMember({
    ...(points && { points }),
    ...(today && { daily_points: today }),
    ...(session && { session }),
  });
}

function updateMember(changes: {
  points?: number;
  daily_points?: number;
  session?: MemberSession;
}) {
  const { Member, Prize } = Lib;
  Member.merge(changes);
  Member.set(Member.current);
  Prize.setRewardsRoomBadge();
}

function remember(reward: RewardRecord) {
  const newest = { ...reward, created_at: TimeHelper.str_date() };
  Store.set('Reward.recent', [newest, ...Reward.recent()].slice(0, maxRecent));
}

onAccountSwitch('Reward', () => Store.rm('Reward.recent'));
