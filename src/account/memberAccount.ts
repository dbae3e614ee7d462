import { Lib } from '../lib/Lib';
import { isRecord } from '../lib/records/isRecord';
import type { MemberRecord, PersonalData } from '../lib/records/memberRecords';
import { rememberAccount } from '../lib/rememberAccount';
import { pathSegment } from '../lib/server/pathSegment';
import {
  hasClearOutcome,
  noResponseText,
  outcomeOf,
  type ServerResponse,
} from '../lib/server/response';
import { wait } from '../lib/time/wait';
import { checkOutage } from './maintenance';
import type { MemberReply } from './memberReply';
import { stripPII } from './personalData';

/** Any fields of the member, personal ones and a new password included. */
export type MemberChanges = MemberRecord & PersonalData & { password?: string; age?: number };

interface UpdateReply {
  status?: string;
  error?: string;
  errors?: string | string[];
}

export interface BonusReply {
  bonus?: {
    status?: string;
    bonus_name?: string;
    total_points?: number;
    points_granted?: number;
  };
  error?: string;
}

export interface StepCompletion {
  step?: unknown;
  position?: number;
  points_granted?: number;
}

const displayTexts: Record<string, string> = {
  'Shipping address shared with too many accounts':
    'This shipping address is shared with too many accounts',
  'Internal Server Error':
    "Looks like your address is not valid. Please check and make sure it's filled out correctly.",
};

/** The calls about the member's account. They are part of `Member`. */
export const memberAccount = {
  /**
   * Names, address and numbers of the member: shown, never kept. Each of them may be missing; without
   * a good answer, or while the server keeps them closed, there is nothing.
   */
  async fetchPII(): Promise<PersonalData | null> {
    await buildIsReady();
    const isSameAccount = rememberAccount();
    const response = await Lib.Remote.get<PersonalData>('/api/v3/member/pii.json');
    checkOutage(response);
    if (!isSameAccount()) return null;
    const { body } = response;
    if (!Lib.JWT.setAuthorizedStatus(body, response) || !isRecord(body)) return null;
    return { first_name: '', last_name: '', ...textsOf(body) };
  },

  /** Whether the member is the account with which the stores review the app. */
  async isAppleReviewer(): Promise<boolean> {
    const reviewer = Lib.Build.get('STORE_REVIEW_EMAIL');
    const data = await Lib.Member.fetchPII();
    return Boolean(reviewer) && data?.email === reviewer;
  },

  /** Saves fields of the member, and only those. Nothing when the server gives no answer. */
  async update(changes: MemberChanges): Promise<UpdateReply | null> {
    const path = '/api/v2/members/pii.json';
    const isSameAccount = rememberAccount();
    const response = await Lib.Remote.put<UpdateReply>(path, { member: changes });
    const body = wordOf(response, changes.address !== undefined);
    if (body?.status === 'success' && isSameAccount()) {
      const { password, ...fields } = changes;
      stripPII(fields);
      Lib.Member.merge(fields);
      await Lib.Member.load();
    }
    return body;
  },

  async chooseTeam(fields: MemberRecord, slug: string): Promise<UpdateReply | null> {
    const path = '/member/update_member_sports_team';
    const isSameAccount = rememberAccount();
    const body = wordOf(await Lib.Remote.put<UpdateReply>(path, { sports_team_slug: slug }));
    if (body?.status === 'success' && isSameAccount()) {
      Lib.Member.merge(fields);
      Lib.Member.load();
    }
    return body;
  },

  /** Tells the member what the server has against their data. */
  handleErrors(errors: unknown): void {
    const text = Array.isArray(errors) ? errors.join(', ') : String(errors);
    if (/Email has (been used|already been taken)/.test(text)) {
      Lib.Modals.confirm(
        'Looks like we have an account for this email address already, please contact customer support for assistance.',
        'Contact Customer Support',
        () => Lib.Zendesk.startChat(),
      );
      return;
    }
    const lines = text
      .split(', ')
      .filter((part) => part !== 'Player has already been taken')
      .map((part) => displayTexts[part] ?? part);
    Lib.Modals.alert(lines.join('\n'), 'Try Again?');
  },

  /** The same for the reply of `update`, if there was any. */
  handleRefusal(body?: UpdateReply | null): void {
    Lib.Member.handleErrors(body?.error ?? body?.errors ?? noResponseText);
  },

  takeOnboardingStep(step: string): Promise<BonusReply> {
    const player = pathSegment(Lib.Member.current.player_id);
    return bonusOf(Lib.Remote.put(`/api/v1/players/${player}/onboarding/${pathSegment(step)}`));
  },

  skipOnboarding: (): Promise<ServerResponse> =>
    Lib.Remote.post('/api/v2/onboarding/skip_initial_redemption'),

  /** For a member who came over from the sibling test app. */
  transitionFromTestApp: (): Promise<BonusReply> =>
    bonusOf(Lib.Remote.post('/api/v2/onboarding/test_app_transition')),

  onboardingStepCompleted(completion?: StepCompletion | null): void {
    if (!completion) return;
    if (completion.step) {
      // The server tells of it at any moment, also in the middle of a game.
      Lib.Router.push('step_completion', {
        title: `Step ${completion.position ?? 0}`,
        points: completion.points_granted ?? 0,
      });
    } else Lib.Member.load();
  },

  /** Developers only: joins Elite as after a purchase; answers whether it worked. */
  async devJoinElite(details: { revenue?: number; [detail: string]: unknown } = {}) {
    const player = pathSegment(Lib.Member.current.player_id);
    const purchase = { ...details, revenue: details.revenue || 5 };
    const path = `/api/v1/players/${player}/dev/iap`;
    const { body } = await Lib.Remote.post<{ success?: unknown }>(path, purchase);
    const hasJoined = body?.success === true;
    Lib.Developer.toastMessage(`Joined Elite: ${hasJoined}`);
    return hasJoined;
  },

  /** Developers only: makes the account older. */
  async backdate(days = 1): Promise<void> {
    const response = await Lib.Remote.get<MemberReply>('/member/backdate.json', { days });
    const { isAccepted, reason } = outcomeOf(response);
    if (isAccepted) Lib.Member.set(response.body);
    else Lib.Member.handleErrors(reason || noResponseText);
  },
};

/**
 * What the server says to changes. When it fails, the member has done nothing wrong, except that an
 * address which is not valid makes it fail too.
 */
const wordOf = ({ body, status = 0 }: ServerResponse<UpdateReply>, hasAddress = false) =>
  status < 500 || hasAddress ? body : null;

/** The personal data that is there. Some of it comes as a number, such as a phone number. */
function textsOf(body: PersonalData): PersonalData {
  const entries = Object.entries(stripPII(body) as Record<string, unknown>);
  const given = entries.filter(([, value]) => ['string', 'number'].includes(typeof value));
  return Object.fromEntries(given.map(([name, value]) => [name, String(value)]));
}

/** What the server has decided; empty when it has not. */
async function bonusOf(asking: Promise<ServerResponse<BonusReply>>): Promise<BonusReply> {
  const response = await asking;
  return (hasClearOutcome(response) && response.body) || {};
}

async function buildIsReady() {
  while (!Lib.Build.ready()) await wait(100);
}
