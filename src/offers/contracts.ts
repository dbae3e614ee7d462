import type { ActivityModel } from '../lib/ActivityModel';
import type { InstalledApp, InstalledAppModel } from '../lib/InstalledAppModel';
import type { Offer, OfferModel } from '../lib/OfferModel';
import type {
  AppSession,
  Challenge,
  ChallengeGroup,
  OfferAction,
  OfferBonus,
  TodaysActions,
} from '../lib/offerRecords';
import type { RemoteService } from '../lib/RemoteService';

/**
 * What the services of the offer network do. Calls that a limiter holds back answer nothing at once.
 * Whoever asks for lists hears "OrbexaNetwork.getInstalledApps.complete" and "Orbexa.Actions.Updated".
 */
export interface OrbexaServices {
  Network: OrbexaNetwork;
  Install: OrbexaInstall;
  Offer: OrbexaOffer;
  Usage: OrbexaUsage;
  Challenge: OrbexaChallenge;
  Modals: OrbexaModals;
}

/** My apps, today's actions, and what follows from both. */
export interface OrbexaNetwork {
  /** Installs a day that earn daily points. */
  readonly DAILY_REWARDED_INSTALL_LIMIT: number;
  remote: RemoteService;
  /** Offers that the member has reported or hidden in this run. */
  readonly blacklistedOfferIds: readonly number[];
  installedApps: readonly InstalledAppModel[];
  /** Apps that were uninstalled or have expired. */
  inactiveApps: readonly InstalledAppModel[];

  /** Loads my apps and today's actions. */
  init(): void;
  /** The same; once a second. */
  refresh_cache(): void;
  getTodaysActions(): Promise<void> | undefined;
  todaysActions(): TodaysActions;
  /** Today's paid use of an offer's app. */
  actionsToday(offer?: Offer | null): OfferAction[];
  hasInstalledFirstApp(): boolean;
  setInstalledFirstApp(): void;

  /** My apps as lists show them, those with the most points first. */
  getInstalledApps(): InstalledAppModel[];
  getUninstalledApps(): InstalledAppModel[];
  isAfterUnconfirmedGracePeriod(app?: InstalledApp | null): boolean;
  isAfterUninstallGracePeriod(app?: InstalledApp | null): boolean;
  /** Whether the offer's app was uninstalled or has expired; true without an offer. */
  isInactive(offer?: Offer | null): boolean;
  hasInstalled(offer?: Offer | null): boolean;
  /** Active and inactive ones. */
  installCount(): number;
  hasReachedRewardedInstallLimit(): boolean;

  canShowPoints(offer?: Offer | null): boolean;
  /** What an offer can still earn. */
  getPointsAvailable(offer?: Offer | null): number;
  getCollectionPointsAvailable(offers: readonly (Offer | null)[]): number;
  myAppsPointsAvailable(): number;

  /** What the phone knows an installed app by; "web-2301" for a web offer. */
  getAppId(app?: InstalledApp | null): string | null;
  /** The same for an offer: a package name on Android, a store id on iOS. */
  packageName(offer?: Offer | null): string | null;
  /** Opens the app of an offer without counting its use. */
  openOfferApp(offer?: Offer | null): void;
  requestExistingAppPermission(title?: string, message?: string): void;
  /** The member's phone as the offer network knows it. */
  device(): Promise<{ confirmation_rate?: number; [detail: string]: unknown } | undefined>;
  /** Tells that an install was seen and waits for its sponsor. */
  confirmAppOnDeviceMessage(offer: Offer): void;
  /** What goes along with every analytics event about an offer. */
  eventAttributes(offer?: Offer | null): Record<string, unknown>;

  /** Seconds of use that make a day. */
  targetSessionDuration(): number;
  /** "3:00"; "0" below zero. */
  targetSessionDurationString(seconds?: number): string;
  /** "Play for 3:00 minutes" */
  targetSessionDurationDisplayString(verb?: string): string;

  /** What can be reached in an offer's app at the moment. */
  availableBonuses(offerId?: number | null): Promise<OfferBonus[] | undefined>;
  /** Reports a goal that the app forgot to report. Answers whether the server has taken it. */
  completeBonus(params: { installed_app_id: number; offer_bonus_id: number }): Promise<boolean>;
  completeChallenge(guid?: string | null): Promise<boolean>;
  createNewChallengeGroup(params?: object): Promise<ChallengeGroup | undefined>;
  /** How an offer's app would look once installed. */
  getInstalledAppPreview(offerId: number): Promise<InstalledAppModel | undefined>;
  /** Answers whether the server has taken it. */
  reportUninstalledApp(id: number): Promise<boolean>;

  /** An empty activity when the bonus is of no listed app. */
  convertBonusToActivity(bonus: OfferBonus, app?: InstalledApp | null): ActivityModel;
  convertChallengeToActivity(challenge?: Challenge | null): ActivityModel;
  mapBonusesToActivities(
    bonuses?: readonly OfferBonus[] | null,
    app?: InstalledApp | null,
  ): ActivityModel[];
  mapChallengesToActivities(challenges?: readonly Challenge[] | null): ActivityModel[];
}

/** Installed apps and the days of use that they are paid for. */
export interface OrbexaInstall {
  remote: RemoteService;
  /** Seconds that the phone counted for each package name. */
  readonly total_usage: Readonly<Record<string, number>>;

  /** Loads my apps; once a second. */
  index(): Promise<void> | undefined;
  index_unthrottled(): Promise<void>;
  find_in_cache(id?: number | null): InstalledAppModel | undefined;
  isInactive(app?: InstalledApp | null): boolean;
  /** The member's install of an offer, active or not; null for an offer that can have none. */
  forOffer(offer?: Offer | null): InstalledAppModel | null;

  /** Seconds of use that the server does not know of yet. */
  usage_change(app: InstalledApp): number;
  /** The offers whose apps the member still has to use today, before another install. */
  usage_required(): Offer[];
  usage_required_for(app: InstalledApp): boolean;
  min_usage_met(app: InstalledApp): boolean;
  trial_complete(app: InstalledApp): boolean;
  /** Days of use out of three, in percent. */
  progress(app?: InstalledApp | null): number;
  hasCompletedAnyBonus(app: InstalledApp): boolean;
  /** Opens the app, in a session of its own when it can earn today. */
  use(app: InstalledApp): void;

  /** Notes that the app was opened; `silent` leaves out the analytics event. */
  opened(app?: InstalledApp | null, silent?: boolean): void;
  /** Records an install. Nothing when the server did not take it. */
  create(offer: Offer, developer?: boolean): Promise<InstalledAppModel | undefined>;
  update(app: InstalledApp, changes: InstalledApp): Promise<void>;
  rate(id: number, rating: object): Promise<boolean>;
  /** Whether the offer's app is on this phone. */
  check(offer?: Offer | null): Promise<boolean>;

  /** Notes that an install has begun and opens the store. Answers whether the store has opened. */
  onInstalledStarted(offer: Offer, storeUrl?: string): Promise<boolean>;
}

export interface OffersReply {
  result: OfferModel[];
  status?: string;
  /** "daily_ongoing_usage_capped" when no more installs earn today. */
  fill_status?: string;
}

/** The offers that a member may see, and what is reported about them. */
export interface OrbexaOffer {
  /**
   * `limit`, `fill_location`, `search`, `categories`, `selection_key`, `campaign_type`, `rewarded`, `cb`.
   * Null when the request failed: what shows then stays.
   */
  index(params?: Record<string, unknown>): Promise<OffersReply | null>;
  /** One offer with `available`; nothing when the server does not know it. */
  get(id: number, params?: object): Promise<(Offer & { available?: boolean }) | undefined>;
  /** Lets the offer network follow a link by itself. */
  click(click: {
    offer_id: number;
    link: string;
    user_agent: string;
  }): Promise<{ destination?: string | null; redirects?: string[] } | undefined>;
  trackImpression(offer?: Offer | null): void;
  trackClick(offer: Offer, click: Record<string, unknown>): void;
  /** Reports an offer as wrong, or hides it: "hidden_by_user". It shows no more. */
  trackBlacklist(offer: Offer, reason: BlacklistReason): Promise<void>;
  /** Whether it has an id, an app and a campaign. */
  isWellFormed(offer?: Offer | null): boolean;
  clickid(offer: Offer): string;
  /** Where the way to the store begins. It holds keys and ids: never log it. */
  click_url(offer: Offer): string;
  link_check_url(offer: Offer): string | null;
  /** What each step pays, the install first. */
  points(offer?: Offer | null): number[];
  /** False while the member has to use their apps first. */
  canInstallNew(): boolean;
}

export type BlacklistReason =
  'wrong_app' | 'incompatible' | 'other' | 'bad_link' | 'hidden_by_user';

/** Whether offers earn today, using their apps, and confirming installs. */
export interface OrbexaUsage {
  canToday(offer?: Offer | null): boolean;
  /** Starts a session for the app and opens it. Answers whether it has opened. */
  use(offer: Offer | null | undefined, app: InstalledApp): Promise<boolean>;
  /** Answers whether the install is confirmed, and asks what happened when the app is missing. */
  confirmInstall(offer: Offer): Promise<boolean> | undefined;
  logPurchase(offer: Offer): void;
}

export interface OrbexaChallenge {
  /** Loads the member's group, also into the application state. */
  offerChallenges(params?: {
    count?: number;
    group_name?: string;
    [name: string]: unknown;
  }): Promise<ChallengeGroup | undefined>;
  /** The challenge that asks for more time in an app than a day of use. */
  getExtendedUsage(bundle?: string | null): Challenge | undefined;
  /** In percent. */
  getExtendedUsageProgress(bundle?: string | null): number;
}

/** What went wrong with an install? */
export interface OrbexaModals {
  installIncomplete(offer?: Offer | null): void;
  somethingWentWrong(offer: Offer): void;
}

export interface PendingInstall {
  /** Unix seconds. */
  insertedTime: number;
  ad: Offer;
  /** The member was asked why the app is not there. */
  prompted?: boolean;
}

/** Watches the installs that were started until their apps are there. */
export interface AppInstallService {
  /** Those of the last day that are not among my apps yet. */
  getStartedAppInstalls(): PendingInstall[];
  isStarted(offer?: Offer | null): boolean;
  /** Gives an install up. */
  handleAppInstallCanceled(offer: Offer): void;
}

/** When a member may be asked again whether they have reached a goal. */
export interface ActivitySkipTrackerService {
  canDisplay(activity?: ActivityModel | null, app?: InstalledApp | null): boolean;
  /** Notes that the member said no; "Activity.skipped" tells of it. */
  set(activity: ActivityModel, app?: InstalledApp | null): void;
  getDetails(activity?: ActivityModel | null): SkippedPrompt | undefined;
}

export interface SkippedPrompt {
  /** The app's seconds of use at that time. */
  usage: number;
  skipCount: number;
  skippedAt: string;
}

/** How long other apps were used, as the phone counts it. */
export interface AppUsageService {
  /** False where the phone counts nothing: then the app counts by itself. */
  supported(): boolean;
  /** The last known answer. */
  readonly permitted: boolean;
  /** Whether the member still has to allow it; false where nothing is counted. */
  needPermission(): Promise<boolean>;
  /** Opens the phone's settings. */
  grantPermission(): void;
  /** Shows the request. */
  requestPermission(): void;
  /** Milliseconds by package name, from so many days ago until now. */
  getUsageStats(
    offers: Offer | readonly Offer[],
    days: number,
  ): Promise<Readonly<Record<string, number>>>;
}

/** Use that the app counts by itself, and the session in which the member uses an app. */
export interface InstallUsageService {
  /** Today's seconds. */
  get_daily_usage(app: InstalledApp): number;
  set_daily_usage(app: InstalledApp, seconds: number): void;
  add_daily_usage(app: InstalledApp, seconds: number): void;
  reset_daily_usage(): void;
  /** The session that is not over yet. */
  app_session_active(): AppSession | undefined;
  /** Whether it was started on this phone. */
  can_cancel_app_session(): boolean;
  /** Ends one session, by default the active one. */
  delete_app_session(id?: number): Promise<void>;
}
