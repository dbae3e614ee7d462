import type { ComponentType } from 'react';
import type { RemoteService } from '../lib/RemoteService';

declare module '../lib/handles' {
  interface Handles {
    /** The member has just started this app elsewhere: no reminder of it is due. */
    skipAppSessionHeaderDisplayFor?: number | null;
  }
}

declare module '../lib/Lib' {
  interface Upcoming {
    OnboardingCarousel: ComponentType<{ selection_key: string }>;
    OnboardingCarouselV2: ComponentType<OnboardingCarouselProps>;
    OnboardingCarouselV3: ComponentType<OnboardingCarouselProps>;
    ActivityButton: ComponentType<ActivityButtonProps>;
    OfferChallenge: ComponentType<{ challenge: OfferChallengeRecord }>;
    Orbexa: {
      Network: {
        remote: RemoteService;
        installedApps: InstalledApp[];
        init(): void;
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
        use(offer: Offer | undefined, app: InstalledApp): Promise<void>;
        add_daily_usage(app: InstalledApp, seconds: number): void;
      };
    };
  }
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
