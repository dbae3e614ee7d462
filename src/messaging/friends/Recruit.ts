import { sampleOf } from '../../devtools/samples/sampleOf';
import { SampleRecruits } from '../../devtools/samples/sampleRecruits';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { onAccountSwitch } from '../../lib/onAccountSwitch';
import { isRecord } from '../../lib/records/isRecord';
import type { MemberRecord } from '../../lib/records/memberRecords';
import { toPoints } from '../../lib/records/points';
import { rememberAccount } from '../../lib/rememberAccount';
import { Store } from '../../lib/Store';
import { outbox } from '../../lib/server/outbox';
import { isAcknowledged, recordWith, type ServerResponse } from '../../lib/server/response';
import { Trigger } from '../../lib/Trigger';
import type { Friend, Friends } from './friends';

declare module '../../lib/handles' {
  interface Handles {
    /** Developers see sample friends in place of their own. */
    fakeRecruitmentData?: boolean;
  }
}

declare module '../../lib/Store' {
  interface StoredValues {
    /** The player id of who invited the member, until the servers have it. */
    referrer: number | string;
    /** The member still has to say what the friend who invited them may see. */
    'Recruit.isAsked': boolean;
  }
}

interface FriendsReply {
  /** False when there are no friends. */
  success?: boolean;
  installs?: number;
  conversions?: number;
  bonus_schedule?: unknown;
  recruits?: unknown;
}

interface Verdict {
  success?: boolean;
}

/** What the friend who invited the member may see: the progress, under this name. */
interface Permission {
  share: boolean;
  first_name: string;
}

interface ReferrerReply {
  meta?: Verdict | null;
  member?: MemberRecord | null;
}

const route = '/api/v3/players';
let isSending = false;

const permission = outbox<Permission>('permission for a friend', {
  async send({ share, first_name }) {
    const response = await Lib.Remote.put<Verdict>(`${route}/share_permission`, {
      share_recruit_data: String(share),
      first_name,
    });
    const isTaken = succeeded(response);
    Lib.Developer.toastMessage(`Share Progress: ${isTaken ? 'success' : 'failed'}`);
    return isAcknowledged(response) ? isTaken : undefined;
  },
  replaces: () => true,
});

/** The friends whom a member has invited, and the one who invited the member. */
export const Recruit = {
  /** The member's friends, if the servers tell. */
  async load(): Promise<Friends | undefined> {
    const response = await Lib.Remote.get<FriendsReply>(`${route}/recruits.json`);
    const body = recordWith(response, 'success');
    return body && friendsOf(handles.fakeRecruitmentData ? sampleOf(SampleRecruits) : body);
  },

  /** Credits who invited the member: now, or once there are a member and a connection. */
  async setReferrer(playerId: number | string): Promise<void> {
    Store.set('referrer', playerId);
    await sendReferrer();
  },

  /** Whether the member still has to say what the friend who invited them may see. */
  shouldDisplayRecruitScreen: (): boolean => Store.get('Recruit.isAsked', false),

  /**
   * Lets the friend who invited the member see the name and the progress, or not. Asked once. Answers what
   * the servers say to it, and nothing when they hear of it later.
   */
  sharePermission(share: boolean, first_name = ''): Promise<boolean | undefined> {
    Store.rm('Recruit.isAsked');
    return permission.add({ share, first_name });
  },

  /** Answers whether the friend gets the cheer. */
  async cheer(recruit_id?: number): Promise<boolean> {
    const isSent = succeeded(await Lib.Remote.post<Verdict>(`${route}/cheer`, { recruit_id }));
    Lib.Developer.toastMessage(isSent ? 'Cheer Successful' : 'Cheer Unsuccessful');
    return isSent;
  },
};

const succeeded = ({ body, failed }: ServerResponse<Verdict>) => !failed && body?.success === true;

function friendsOf(body: FriendsReply): Friends {
  const { installs, conversions, bonus_schedule, recruits } = body.success ? body : {};
  return {
    installs: toPoints(installs),
    conversions: toPoints(conversions),
    bonus_schedule: Array.isArray(bonus_schedule) ? bonus_schedule.map(toPoints) : [],
    recruits: Array.isArray(recruits) ? (recruits.filter(isRecord) as Friend[]) : [],
  };
}

async function sendReferrer() {
  const referrer_id = Store.get('referrer', Boolean);
  if (!referrer_id || isSending || Lib.Member.anonymous()) return;
  const isSameAccount = rememberAccount();
  isSending = true;
  const response = await Lib.Remote.post<ReferrerReply>(`${route}/set_referrer.json`, {
    referrer_id,
  });
  isSending = false;
  const body = recordWith(response, 'meta');
  if (!body || !isSameAccount()) return;

  Store.rm('referrer');
  const isTaken = body.meta.success === true || (await isReferrer(referrer_id));
  if (isTaken) {
    Store.set('Recruit.isAsked', true);
    Lib.Event.track('app_invite_recruit_signed_up', { referrer: referrer_id });
  }
  const outcome = isTaken ? 'set successfully' : 'unsuccessfully set';
  Lib.Developer.toastMessage(`Referrer ${referrer_id} ${outcome}`);
  Lib.Member.set(body.member);
}

/** After a lost answer, the servers refuse what they have already. */
const isReferrer = async (id: number | string) =>
  String((await Lib.Member.load())?.referrer_id) === String(id);

// It also comes with each answer that a new member gives: a lost call is soon made up for.
Trigger.on('Member.set', 'Recruit', () => {
  sendReferrer();
});
onAccountSwitch('Recruit', () => {
  delete handles.fakeRecruitmentData;
  Store.rm('Recruit.isAsked');
  Store.rm('referrer');
});
