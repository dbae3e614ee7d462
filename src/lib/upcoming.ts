import type { ComponentType } from 'react';
import type { RemoteService } from './RemoteService';
import type { MemberRecord, PersonalData, PrizeVariant } from './records';

/**
 * Services that the app already calls and that are still to be built: `Lib.Prize?.init()`. Whoever
 * builds one gives it a line in `Lib` and takes its contract out of here.
 */
export interface Upcoming {
  /** The member of a test build, kept on the phone. */
  Persona?: { setMember(patch: MemberRecord): void; setPII(patch: PersonalData): void };
  Prize?: {
    /** The member's chosen prize, or null. */
    current: ChosenPrize | null;
    init(): void;
    /** The chosen prize; without `id` when there is none. */
    chosen(): ChosenPrize;
    /** How much of the chosen prize is earned, in percent. */
    progress(): number;
    /** Address of the chosen prize's picture; empty without one. */
    image(): string;
    can_redeem(): boolean;
    redeem(prize?: ChosenPrize): void;
    reset(): void;
    /** Calls back when the server has forgotten the member's choice. */
    remove(callback?: () => void): void;
    auto_choose_prize_by_id(id: number): void;
  };
  Redemption?: { start(prize: ChosenPrize): void };
  Reward?: object;
  Bonus?: { find(id: number | string, onBonus: (bonus: BonusCount | null) => void): void };
  Contests?: object;
  Recruit?: {
    /** Whether a friend's invitation still waits for an answer. */
    shouldDisplayRecruitScreen(): boolean;
    init(callback?: () => void): void;
    setReferrer(referrerId: number, callback?: (meta: { success?: boolean }) => void): void;
  };
  Message?: {
    index(
      page: number,
      onMessages: (messages: { viewed_at?: string | null }[]) => void,
      onError?: (error: unknown) => void,
    ): void;
    fireCTA(message: Record<string, unknown>): void;
  };
  Messaging?: {
    init(): Promise<void>;
    onMessageReceived(message: unknown): Promise<void>;
  };
  Push?: {
    eligibleToRequest: boolean;
    eligibleThisSession: boolean;
    checkIOSPushPermissions(): void;
  };
  Pusher?: object;
  Zendesk?: {
    /** Opens the list of the member's support tickets. */
    startChat(tag?: string): void;
    showHelpCenter(id?: string): void;
  };
  Subscription?: object;
  FeedPlayer?: object;
  AppInstall?: object;
  AppUsage?: object;
  StepProgress?: ComponentType<StepProgressProps>;
  OnboardingCarousel?: ComponentType<{ selection_key: string }>;
  OnboardingCarouselV2?: ComponentType<OnboardingCarouselProps>;
  OnboardingCarouselV3?: ComponentType<OnboardingCarouselProps>;
  ActivityButton?: ComponentType<ActivityButtonProps>;
  OfferChallenge?: ComponentType<{ challenge: OfferChallengeRecord }>;
  Orbexa?: {
    Network: {
      remote: RemoteService;
      installedApps: InstalledApp[];
      init(callback?: () => void): void;
      isInactive(offer?: Offer): boolean;
      openOfferApp(offer?: Offer): void;
      convertChallengeToActivity(challenge: OfferChallengeRecord): object;
    };
    Install: {
      remote: RemoteService;
      forOffer(offer?: Offer): InstalledApp | undefined;
      opened(app?: InstalledApp): void;
      /** The offers whose apps the member still has to use today. */
      usage_required(): Offer[];
    };
    Usage: {
      /** The session that the member has started and that is not over yet. */
      app_session_active(): AppSession | undefined;
      /** Whether it was started on this phone. */
      can_cancel_app_session(): boolean;
      delete_app_session(id?: number): void;
      canToday(offer?: Offer): boolean;
      /** Starts a session for the app and opens it. */
      use(offer: Offer | undefined, app: InstalledApp, callback: () => void): void;
      add_daily_usage(app: InstalledApp, seconds: number): void;
    };
  };
}

export interface Offer {
  id?: number;
  title?: string;
  icon?: string;
}

export interface InstalledApp {
  id?: number;
  offer?: Offer;
  step_count?: number;
  completed_at?: string | null;
  ongoing_usage_unlocked?: boolean;
}

/** Time in which the member is to use an app. */
export interface AppSession {
  id?: number;
  installed_app_id?: number;
  installed_app?: InstalledApp;
  target_end_at?: string;
}

export interface ChosenPrize {
  id?: number;
  prize_type?: string;
  name?: string;
  title?: string;
  points?: number;
  image?: string;
  variant?: PrizeVariant;
}

export interface BonusCount {
  event_count?: number;
  event_counter?: number;
}

export interface StepProgressProps {
  /** One dot each. */
  steps: readonly { title?: string; points?: string }[];
  /** The first so many steps are done. */
  completed: readonly unknown[];
  width?: number;
  padding?: number;
}

export interface OnboardingCarouselProps {
  selection_key: string;
  /** The points for the first, the second and the third app. */
  install_point_schedule?: readonly number[];
}

export interface ActivityButtonProps {
  activity: object;
  listKey?: string;
  /** The analytics event of a press. */
  eventName?: string;
  isGrouped?: boolean;
  isExpired?: boolean;
  testID?: string;
}

export interface OfferChallengeRecord {
  guid?: string;
  app_id?: string;
  app_title?: string;
  challenge_title?: string;
  challenge_type?: string;
  available_at?: string;
  completed_at?: string | null;
  expires_at?: string;
  icon?: string;
  start_usage?: number;
  incremental_usage?: number;
  total_points?: number;
}
