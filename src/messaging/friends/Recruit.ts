import { sampleOf } from '../../devtools/samples/sampleOf';
import { SampleRecruits } from '../../devtools/samples/sampleRecruits';
import { handles } from '../../lib/handles';
import { isRecord } from '../../lib/isRecord';
import { Lib } from '../../lib/Lib';
import { onOtherAccount } from '../../lib/onOtherAccount';
import { toPoints } from '../../lib/points';
import type { MemberRecord } from '../../lib/records';
import { type Answer, recordWith } from '../../lib/reply';
import { Store } from '../../lib/Store';
import { Trigger } from '../../lib/Trigger';
import type { Friend, Friends } from './friends';

declare module '../../lib/handles' {
  interface Handles {
    /** The servers know who invited the member. The setup asks what that friend may see. */
    successfulRecruitment?: boolean;
    /** Developers see sample friends in place of their own. */
    fakeRecruitmentData?: boolean;
  }
}

declare module '../../lib/Store' {
  interface StoredValues {
    /** The player id of who invited the member, until the servers have it. */
    referrer: number | string;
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

interface ReferrerReply {
  meta?: Verdict | null;
  member?: MemberRecord | null;
}

const route = '/api/v3/players';
let isSending = false;

/** The friends whom a member has invited, and the one who invited the member. */
export const Recruit = {
  /** The member's friends, if the servers tell. */
  async load(): Promise<Friends | undefined> {
    const answer = await Lib.Remote.get<FriendsReply>(`${route}/recruits.json`);
    const reply = recordWith(answer, 'success');
    return reply && friendsOf(handles.fakeRecruitmentData ? sampleOf(SampleRecruits) : reply);
  },

  /** Credits who invited the member: now, or once there are a member and a connection. */
  async setReferrer(playerId: number | string): Promise<void> {
    Store.set('referrer', playerId);
    await sendReferrer();
  },

  /** Whether the member still has to say what the friend who invited them may see. */
  shouldDisplayRecruitScreen: (): boolean => handles.successfulRecruitment === true,

  /** Lets the friend who invited the member see the name and the progress, or not. Asked once. */
  async sharePermission(share: boolean, first_name = ''): Promise<boolean> {
    delete handles.successfulRecruitment;
    const isTaken = succeeded(
      await Lib.Remote.put<Verdict>(`${route}/share_permission`, {
        share_recruit_data: String(share),
        first_name,
      }),
    );
    Lib.Developer.toastMessage(`Share Progress: ${isTaken ? 'success' : 'failed'}`);
    return isTaken;
  },

  /** Answers whether the friend gets the cheer. */
  async cheer(recruit_id?: number): Promise<boolean> {
    const isSent = succeeded(await Lib.Remote.post<Verdict>(`${route}/cheer`, { recruit_id }));
    Lib.Developer.toastMessage(isSent ? 'Cheer Successful' : 'Cheer Unsuccessful');
    return isSent;
  },
};

const succeeded = ({ reply, failed }: Answer<Verdict>) => !failed && reply?.success === true;

function friendsOf(reply: FriendsReply): Friends {
  const { installs, conversions, bonus_schedule, recruits } = reply.success ? reply : {};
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
  const { id } = Lib.Member.current;
  isSending = true;
  const answer = await Lib.Remote.post<ReferrerReply>(`${route}/set_referrer.json`, {
    referrer_id,
  });
  isSending = false;
  const reply = recordWith(answer, 'meta');
  if (!reply || Lib.Member.current.id !== id) return;

  Store.rm('referrer');
  const isTaken = reply.meta.success === true;
  if (isTaken) {
    handles.successfulRecruitment = true;
    Lib.Event.track('app_invite_recruit_signed_up', { referrer: referrer_id });
  }
  const outcome = isTaken ? 'set successfully' : 'unsuccessfully set';
  Lib.Developer.toastMessage(`Referrer ${referrer_id} ${outcome}`);
  Lib.Member.set(reply.member);
}

// It also comes with each answer that a new member gives: a lost call is soon made up for.
Trigger.on('Member.set', 'Recruit', () => {
  sendReferrer();
});
onOtherAccount('Recruit', () => {
  delete handles.successfulRecruitment;
  delete handles.fakeRecruitmentData;
  Store.rm('referrer');
});
