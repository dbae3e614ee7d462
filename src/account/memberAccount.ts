import { Lib } from '../lib/Lib';
import { oneEnd } from '../lib/oneEnd';
import { pathSegment } from '../lib/path';
import type { MemberRecord, PersonalData } from '../lib/records';
import type { MemberReply } from './Member';
import { checkOutage } from './maintenance';
import { stripPII } from './personalData';

/** Any fields of the member, personal ones and a new password included. */
export type MemberChanges = MemberRecord & PersonalData & { password?: string; age?: number };

export interface UpdateReply {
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

type OnBonus = (reply: BonusReply) => void;

const displayTexts: Record<string, string> = {
  'Shipping address shared with too many accounts':
    'This shipping address is shared with too many accounts',
  'Internal Server Error':
    "Looks like your address is not valid. Please check and make sure it's filled out correctly.",
};

/** The calls about the member's account. They are part of `Member`. */
export const memberAccount = {
  /** Names, address and numbers of the member: shown, never kept. Each of them may be missing. */
  fetchPII(onData: (data: PersonalData) => void, onFailure?: () => void): void {
    if (!Lib.Build.ready()) {
      setTimeout(() => Lib.Member.fetchPII(onData, onFailure), 100);
      return;
    }
    Lib.Remote.get(
      '/api/v3/member/pii.json',
      {},
      ...oneEnd<PersonalData>(
        (data, outcome) => {
          Lib.JWT.setAuthorizedStatus(data, outcome);
          onData({ ...data, first_name: data.first_name ?? '', last_name: data.last_name ?? '' });
        },
        onFailure,
        checkOutage,
      ),
    );
  },

  /** Whether the member is the account with which the stores review the app. */
  isAppleReviewer(callback: (isReviewer: boolean) => void): void {
    const reviewer = Lib.Build.get('STORE_REVIEW_EMAIL');
    Lib.Member.fetchPII(
      ({ email }) => callback(Boolean(reviewer) && email === reviewer),
      () => callback(false),
    );
  },

  /** Saves fields of the member; `onFailure` runs when the server gives no answer. */
  update(
    changes: MemberChanges,
    callback?: (reply: UpdateReply) => void,
    onFailure?: () => void,
  ): void {
    Lib.Remote.put(
      '/api/v2/members/pii.json',
      { member: changes },
      ...oneEnd<UpdateReply>((reply) => {
        const done = () => callback?.(reply);
        if (reply.status !== 'success') return done();
        const { password, ...fields } = changes;
        stripPII(fields);
        Object.assign(Lib.Member.current, fields);
        Lib.Member.load(done, done);
      }, onFailure),
    );
  },

  chooseTeam(
    fields: MemberRecord,
    slug: string,
    callback?: (reply: UpdateReply) => void,
    onFailure?: () => void,
  ): void {
    Lib.Remote.put(
      '/member/update_member_sports_team',
      { sports_team_slug: slug },
      ...oneEnd<UpdateReply>((reply) => {
        if (reply.status === 'success') {
          Object.assign(Lib.Member.current, fields);
          Lib.Member.load();
        }
        callback?.(reply);
      }, onFailure),
    );
  },

  /** Tells the member what the server has against their data. */
  handleErrors(errors: unknown): void {
    const text = Array.isArray(errors) ? errors.join(', ') : String(errors);
    if (/Email has (been used|already been taken)/.test(text)) {
      Lib.Modals.confirm(
        'Looks like we have an account for this email address already, please contact customer support for assistance.',
        'Contact Customer Support',
        () => Lib.Zendesk?.startChat(),
      );
      return;
    }
    const lines = text
      .split(', ')
      .filter((part) => part !== 'Player has already been taken')
      .map((part) => displayTexts[part] ?? part);
    Lib.Modals.alert(lines.join('\n'), 'Try Again?');
  },

  takeOnboardingStep(step: string, callback?: OnBonus): void {
    const player = pathSegment(Lib.Member.current.player_id);
    const path = `/api/v1/players/${player}/onboarding/${pathSegment(step)}`;
    Lib.Remote.put(path, {}, ...bonusOrNothing(callback));
  },

  skipOnboarding(callback?: OnBonus): void {
    Lib.Remote.post('/api/v2/onboarding/skip_initial_redemption', {}, ...bonusOrNothing(callback));
  },

  /** For a member who came over from the sibling test app. */
  transitionFromTestApp(callback?: OnBonus): void {
    Lib.Remote.post('/api/v2/onboarding/test_app_transition', {}, ...bonusOrNothing(callback));
  },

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

  /** Developers only: joins Elite as after a purchase. */
  devJoinElite(
    details: { revenue?: number; [detail: string]: unknown } = {},
    callback?: (success: unknown) => void,
  ): void {
    const player = pathSegment(Lib.Member.current.player_id);
    const purchase = { ...details, revenue: details.revenue || 5 };
    Lib.Remote.post<{ success?: unknown }>(
      `/api/v1/players/${player}/dev/iap`,
      purchase,
      (reply) => {
        Lib.Developer.alert(`Joined Elite: ${reply?.success}`);
        callback?.(reply?.success);
      },
    );
  },

  /** Developers only: makes the account older. */
  backdate(days = 1): void {
    Lib.Remote.get<MemberReply & { errors?: unknown }>(
      '/member/backdate.json',
      { days },
      (reply) => {
        if (reply?.errors) Lib.Modals.alert(String(reply.errors));
        Lib.Member.set(reply);
      },
    );
  },
};

/** One answer to each request: what the server sent, or an empty reply. */
const bonusOrNothing = (callback: OnBonus = () => {}) =>
  oneEnd<BonusReply>(callback, () => callback({}));
