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
import {
  isAcknowledged,
  recordOf,
  recordWith,
  type ServerResponse,
} from '../../lib/server/response';
import { Trigger } from '../../lib/Trigger';
import type { Friend, Friends } from './friends';

declare module '../../lib/handles' {
  interface Handles {
    /** Shows developers sample friends instead of their own. */
    fakeRecruitmentData?: boolean;
  }
}

declare module '../../lib/Store' {
  interface StoredValues {
    /** The player id of the friend who invited the member, until the server knows it. */
    referrer: number | string;
    /** Whether the setup still has to ask what the inviting friend may see. */
    'Recruit.isAsked': boolean;
  }
}

interface FriendsReply {
  /** False if there are no friends. */
  success?: boolean;
  installs?: number;
  conversions?: number;
  bonus_schedule?: unknown;
  recruits?: unknown;
}

interface SuccessReply {
  success?: boolean;
}

/** Whether the inviting friend may see the member's progress, and under which name. */
interface Permission {
  share: boolean;
  first_name: string;
}

interface ReferrerReply {
  meta?: SuccessReply | null;
  member?: MemberRecord | null;
}

const route = '/api/v3/players';
let isSending = false;

const permission = outbox<Permission>('permission for a friend', {
  async send({ share, first_name }) {
    const response = await Lib.Remote.put<SuccessReply>(`${route}/share_permission`, {
      share_recruit_data: String(share),
      first_name,
    });
    const isAccepted = succeeded(response);
    Lib.Developer.toastMessage(`Share Progress: ${isAccepted ? 'success' : 'failed'}`);
    return isAcknowledged(response) ? isAccepted : undefined;
  },
  replaces: () => true,
});

/** The referrals: friends whom the member invited, and the friend who invited the member. */
export const Recruit = {
  /** Loads the member's friends. Returns undefined if the request failed. */
  async load(): Promise<Friends | undefined> {
    const response = await Lib.Remote.get<FriendsReply>(`${route}/recruits.json`);
    const body = recordWith(response, 'success');
    return body && friendsOf(handles.fakeRecruitmentData ? sampleOf(SampleRecruits) : body);
  },

  /** Reports who invited the member, as soon as there are a member and a connection. */
  async setReferrer(playerId: number | string): Promise<void> {
    Store.set('referrer', playerId);
    await sendReferrer();
  },

  /** Whether the setup has to ask what the inviting friend may see. */
  shouldDisplayRecruitScreen: (): boolean => Store.get('Recruit.isAsked', false),

  /**
   * Saves whether the inviting friend may see the member's name and progress. Returns whether the server
   * accepted it, and undefined if it will be sent again later.
   */
  sharePermission(share: boolean, first_name = ''): Promise<boolean | undefined> {
    Store.rm('Recruit.isAsked');
    return permission.add({ share, first_name });
  },

  /** Returns whether the cheer was sent. */
  async cheer(recruit_id?: number): Promise<boolean> {
    const isSent = succeeded(await Lib.Remote.post<SuccessReply>(`${route}/cheer`, { recruit_id }));
    Lib.Developer.toastMessage(isSent ? 'Cheer Successful' : 'Cheer Unsuccessful');
    return isSent;
  },
};

const succeeded = ({ body, failed }: ServerResponse<SuccessReply>) =>
  !failed && body?.success === true;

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
  if (!isAcknowledged(response) || !isSameAccount()) return;

  Store.rm('referrer');
  const { meta, member } = recordOf(response) ?? {};
  const isAccepted = meta?.success === true || (await isReferrer(referrer_id));
  if (isAccepted) {
    Store.set('Recruit.isAsked', true);
    Lib.Event.track('app_invite_recruit_signed_up', { referrer: referrer_id });
  }
  const outcome = isAccepted ? 'set successfully' : 'unsuccessfully set';
  Lib.Developer.toastMessage(`Referrer ${referrer_id} ${outcome}`);
  Lib.Member.set(member);
}

/** If the response was lost, the server refuses the retry, though the referrer is saved. */
const isReferrer = async (id: number | string) =>
  String((await Lib.Member.load())?.referrer_id) === String(id);

// During the setup this event comes often, so a lost request is soon repeated.
Trigger.on('Member.set', 'Recruit', () => {
  sendReferrer();
});
onAccountSwitch('Recruit', () => {
  delete handles.fakeRecruitmentData;
  Store.rm('Recruit.isAsked');
  Store.rm('referrer');
});
