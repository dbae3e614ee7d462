import { Lib } from '../lib/Lib';
import { isRecord } from '../lib/records/isRecord';
import type { MemberRecord, PersonalData } from '../lib/records/memberRecords';
import { rememberAccount } from '../lib/rememberAccount';
import { pathSegment } from '../lib/server/pathSegment';
import {
  errorText,
  hasClearOutcome,
  isAccepted,
  isError,
  noResponseText,
  outcomeOf,
  type ServerResponse,
} from '../lib/server/response';
import { wait } from '../lib/time/wait';
import { checkOutage } from './maintenance';
import type { MemberReply } from './memberReply';
import { stripPII } from './personalData';
import { mergeProfile } from './useProfile';

/** Any fields of the member, including personal data and a new password. */
export type MemberChanges = MemberRecord & PersonalData & { password?: string; age?: number };

/** The response to a change. Its `status` is "success" whenever the server has saved the change. */
interface UpdateReply {
  status?: string;
  error?: unknown;
  errors?: unknown;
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

/** The part of `Member` with the requests about the account. */
export const memberAccount = {
  /**
   * Names, address and phone numbers of the member: shown, but never stored. Each of them may be missing.
   * Null while the server refuses to show them, or when it gives no usable response.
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

  /** Whether the app stores use this account to review the app. */
  async isAppleReviewer(): Promise<boolean> {
    const reviewer = Lib.Build.get('STORE_REVIEW_EMAIL');
    const data = await Lib.Member.fetchPII();
    return Boolean(reviewer) && data?.email === reviewer;
  },

  /** Saves these fields of the member. Returns null if no server has accepted or refused them. */
  async update(changes: MemberChanges): Promise<UpdateReply | null> {
    const path = '/api/v2/members/pii.json';
    const isSameAccount = rememberAccount();
    const response = await Lib.Remote.put<UpdateReply>(path, { member: changes });
    const body = replyTo(
      response,
      addressFields.some((field) => changes[field] !== undefined),
    );
    if (body?.status === 'success' && isSameAccount()) {
      const { password, ...fields } = changes;
      const personal = stripPII(fields);
      Lib.Member.merge(fields);
      if (Object.keys(personal).length) mergeProfile(personal);
      await Lib.Member.load();
    }
    return body;
  },

  async chooseTeam(fields: MemberRecord, slug: string): Promise<UpdateReply | null> {
    const path = '/member/update_member_sports_team';
    const isSameAccount = rememberAccount();
    const body = replyTo(await Lib.Remote.put<UpdateReply>(path, { sports_team_slug: slug }));
    if (body?.status === 'success' && isSameAccount()) {
      Lib.Member.merge(fields);
      Lib.Member.load();
    }
    return body;
  },

  /** Tells the member why the server refused their data. */
  handleErrors(errors: unknown): void {
    const text = errorText(errors) || noResponseText;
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

  /** Tells the member why `update` has not saved their data. */
  handleRefusal(body?: UpdateReply | null): void {
    Lib.Member.handleErrors(isError(body?.error) ? body?.error : body?.errors);
  },

  takeOnboardingStep(step: string): Promise<BonusReply> {
    const player = pathSegment(Lib.Member.current.player_id);
    return bonusOf(Lib.Remote.put(`/api/v1/players/${player}/onboarding/${pathSegment(step)}`));
  },

  skipOnboarding: (): Promise<ServerResponse> =>
    Lib.Remote.post('/api/v2/onboarding/skip_initial_redemption'),

  /** Asks for the bonus of a member who came over from the test app. */
  transitionFromTestApp: (): Promise<BonusReply> =>
    bonusOf(Lib.Remote.post('/api/v2/onboarding/test_app_transition')),

  onboardingStepCompleted(completion?: StepCompletion | null): void {
    if (!completion) return;
    if (completion.step) {
      // The event can arrive at any moment, even in the middle of a game.
      Lib.Router.push('step_completion', {
        title: `Step ${completion.position ?? 0}`,
        points: completion.points_granted ?? 0,
      });
    } else Lib.Member.load();
  },

  /** Developers only: joins Elite as after a purchase. Returns whether it worked. */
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

const addressFields = ['address', 'city', 'state', 'zip'] as const;

/**
 * Returns the response to a change, or null if its outcome is unknown. An invalid address also causes a status
 * of 500 or more. That response is returned, because its error explains to the member what is wrong.
 */
function replyTo(response: ServerResponse<UpdateReply>, hasAddress = false): UpdateReply | null {
  const { body, status = 0 } = response;
  if (isAccepted(response)) return { status: 'success', ...body };
  return hasClearOutcome(response) || (hasAddress && status >= 500) ? body : null;
}

/** Drops the fields that are missing. Some arrive as a number, such as a phone number. */
function textsOf(body: PersonalData): PersonalData {
  const entries = Object.entries(stripPII(body) as Record<string, unknown>);
  const present = entries.filter(([, value]) => ['string', 'number'].includes(typeof value));
  return Object.fromEntries(present.map(([name, value]) => [name, String(value)]));
}

/** Returns an empty record if no server has accepted or refused the request. */
async function bonusOf(request: Promise<ServerResponse<BonusReply>>): Promise<BonusReply> {
  const response = await request;
  return (hasClearOutcome(response) && response.body) || {};
}

async function buildIsReady() {
  while (!Lib.Build.ready()) await wait(100);
}
