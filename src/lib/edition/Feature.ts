import { dispatch } from '../actions';
import { handles } from '../handles';
import { Lib } from '../Lib';
import { VersionCompare } from '../phone/VersionCompare';
import { Store } from '../Store';
import { recordWith } from '../server/response';
import { cancelRetry, retryLater } from '../server/retryLater';
import { Trigger } from '../Trigger';
import { type EditionName, gameEditions } from './gameEditions';

declare module '../Trigger' {
  interface Events {
    'Feature.checkedIOSLive': undefined;
  }
}

declare module '../actions' {
  interface Actions {
    'Feature:checkIOSLive': { iosIsLive: boolean; version?: string };
  }
}

declare module '../Store' {
  interface StoredValues {
    /** The newest version of this app that was found in the App Store. */
    'Feature.liveVersion': string;
  }
}

/** The entry of a feature in the runtime configuration: a switch, or a record that contains one. */
type FeatureSwitch = boolean | number | { enabled?: boolean | number };

/** The App Store's data about this app. */
interface StoreData {
  results?: { version?: string }[];
}

interface Rule {
  /** Only for team editions and the universal one. */
  sportsOnly?: boolean;
  /** The only editions with the feature, or those without it. */
  include?: readonly EditionName[];
  exclude?: readonly EditionName[];
}

const rules = {
  trivia: { exclude: [...gameEditions, 'my-lustre-perks', 'gleam-play'] },
  rosters: { sportsOnly: true, exclude: ['track-perks'] },
  news: { exclude: [...gameEditions, 'gleam-play'] },
  app_battle: { exclude: gameEditions },
  gear: { exclude: [...gameEditions, 'my-lustre-perks', 'gleam-play'] },
  sticker: { exclude: [...gameEditions, 'my-lustre-perks'] },
  onboarding_giftcard: {},
  reviewCarousel: { sportsOnly: true },
  team_room: { sportsOnly: true },
} as const satisfies Record<string, Rule>;

const compared = (version: string) => VersionCompare(Lib.Build.version(), version);
const since = (version: string) => compared(version) >= 0;
const before = (version: string) => compared(version) < 0;

/** Whether a global variable of this name exists, or whether another value is present. */
const defined = (nameOrValue: unknown) =>
  typeof nameOrValue === 'string' ? nameOrValue in globalThis : nameOrValue != null;

/** Decides which features this edition and version of the app have. */
export const Feature = {
  rules,
  checkedLiveVersion: false,
  iosIsLive: false,

  features() {
    if (!Lib.Config.ready()) throw new Error('Feature cannot be used before Config.load');
    return Lib.Config.val<Record<string, FeatureSwitch | undefined>>('features') ?? {};
  },

  featureSettings(name: string, version = '3.0.0') {
    if (typeof version !== 'string') throw new Error('versionCompare expects a string value');
    const entry = Feature.features()[name] ?? false;
    return typeof entry === 'object' ? { ...entry, version } : { enabled: Number(entry), version };
  },

  enabled(name: string, minimumVersion = '0') {
    const { enabled, version } = Feature.featureSettings(name, minimumVersion);
    return Boolean(enabled) && since(version);
  },

  since,
  after: since,
  before,
  releasedBy: (version: string) => compared(version) <= 0,
  has: defined,

  /** Whether this edition has the feature. */
  isAvailable(name: keyof typeof rules): boolean {
    const { sportsOnly, include, exclude }: Rule = rules[name];
    const { current, is, isUniversal } = Lib.Program;
    const lacksTeam = sportsOnly && !isUniversal() && !current.sports_team_id;
    return !lacksTeam && !exclude?.some(is) && (include?.some(is) ?? true);
  },

  /** Checks whether the App Store offers this version. Once it does, this is stored for later starts. */
  async checkIOSLive() {
    cancelRetry('Feature.checkIOSLive');
    const own = Lib.Build.version();
    Feature.iosIsLive ||= Store.get('Feature.liveVersion', '') === own;
    const response = await Lib.Remote.get<StoreData>('/programs/:program_id/itunes_data.json');
    const store = recordWith(response, 'results');
    if (!store && Feature.iosPrerelease()) {
      retryLater('Feature.checkIOSLive', () => Feature.checkIOSLive(), { isForEverybody: true });
    }
    const version = store?.results[0]?.version;
    if (!version) return;
    const wasHeldBack = Feature.iosPrerelease();
    Feature.iosIsLive ||= Feature.releasedBy(version);
    Feature.checkedLiveVersion = true;
    if (Feature.iosIsLive) Store.set('Feature.liveVersion', own);
    if (wasHeldBack && !Feature.iosPrerelease()) Lib.Lifecycle.onReleased();
    dispatch({ type: 'Feature:checkIOSLive', iosIsLive: Feature.iosIsLive, version });
    Trigger.fire('Feature.checkedIOSLive');
  },

  /** On iPhones, a release build counts as a prerelease until the App Store offers its version. */
  iosPrerelease(): boolean {
    if (handles.prereleaseMode) return true;
    if (Lib.Member.isDeveloper() || Lib.Build.isDebug() || !Lib.Build.isIOS()) return false;
    return !Feature.iosIsLive;
  },
};
