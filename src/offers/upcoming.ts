import type { ComponentType } from 'react';
import type { Activity } from '../lib/ActivityModel';
import type { InstalledApp } from '../lib/InstalledAppModel';
import type { Offer } from '../lib/OfferModel';
import type { Challenge } from '../lib/offerRecords';

declare module '../lib/handles' {
  interface Handles {
    /** The member has just started this app elsewhere: no reminder of it is due. */
    skipAppSessionHeaderDisplayFor?: number | null;
    /** The activity that the member has just begun, and when to ask how it went. */
    trackedPABDetails?: { pab: Activity | Challenge; check_at: Date } | null;
    /** The member is in a timed use of an app: no message may come up. */
    tracking_usage?: boolean;
  }
}

declare module '../lib/Lib' {
  interface Upcoming {
    OnboardingCarousel: ComponentType<{ selection_key: string }>;
    OnboardingCarouselV2: ComponentType<OnboardingCarouselProps>;
    OnboardingCarouselV3: ComponentType<OnboardingCarouselProps>;
    OfferChallenge: ComponentType<{ challenge: Challenge }>;
    /** The card that tells which apps were used for a day. */
    AppUsageFound: ComponentType<{ usage: readonly FoundUsage[] }>;
  }
}

/** The screens among the parts of `Lib.Orbexa`. */
export interface OrbexaUpcoming {
  /** What there is to do in an installed app, and what it earns: the lower part of `OfferView`. */
  OfferProgress: ComponentType<{
    offer: Offer;
    installedApp?: InstalledApp;
    /** The app was removed from the phone. */
    inactive?: boolean;
    /** Developers look at an app that nobody has installed. */
    preview?: InstalledApp;
    testMode?: boolean;
  }>;
  /** A row of apps that ends with the way to more of them. */
  AdCarouselSimple: ComponentType;
  /** Times the use of an app on a screen of its own. */
  AppLaunchTracker: { launchApp(app: InstalledApp, points: number): void };
}

/** A day of use that was just found. */
export interface FoundUsage {
  installedApp: InstalledApp;
  /** With the phone's offset: "2026-03-22T09:05:00-07:00". */
  date: string;
  /** All seconds that the app was used. */
  total_usage: number;
}

export interface OnboardingCarouselProps {
  selection_key: string;
  /** The points for the first, the second and the third app, under 1, 2 and 3. */
  install_point_schedule?: Readonly<Record<string, number>>;
}
