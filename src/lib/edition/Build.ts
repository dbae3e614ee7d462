import { deviceInfo } from '../../platform/deviceInfo';
import { platformName } from '../../platform/platformName';
import { buildLoadSuccess, dispatch } from '../actions';
import { Debug } from '../Debug';
import type { PersonalData, SportsTeam } from '../records/memberRecords';
import { Trigger } from '../Trigger';

/** Service, then key, then base address: `{ sevrin: { api: 'https://…' } }`. */
type HostTable = Record<string, Record<string, string>>;

type Deployment = 'beta' | 'staging' | 'production';

/** The values of this build. Hosts and keys of services are settings like all others. */
export interface BuildValues {
  PROGRAM_ID: string;
  PROGRAM_RAW_ID: number;
  NAME: string;
  APP_NAME: string;
  PACKAGE_NAME: string;
  VERSION: string;
  SPORTS_TEAM_ID: number | string;
  SPORTS_TEAM: SportsTeam;
  APPINVITE_IMAGE: string;
  ICON_URL: string;
  COLORS: string;
  DEBUG: boolean;
  /** A build for tests, in which days can pass on demand. */
  TESTING: boolean;
  LOG_LEVEL: string;
  URL_SCHEME: string;
  ISO_SCHEME: string;
  APP_STORE_ID: string;
  DEVICE_ID: string;

  /** The main API's own address, for builds whose tables do not name one. */
  API_HOST: string;
  /** Pictures, clips and icons: a whole origin, such as "https://content.example.com". */
  CONTENT_HOST: string;
  /** The pictures of apps that the offer network pays for: a whole origin too. */
  APP_PICTURE_HOST: string;
  /** Answers a GET with the caller's public address as plain text. */
  ADDRESS_ECHO_URL: string;
  SEVRIN_STAGING_HOST: string;
  ORBEXA_STAGING_HOST: string;
  GATEWAY_STAGING_HOST: string;
  SURVEYS_STAGING_HOST: string;

  API_KEY: string;
  CONFIG_API_KEY: string;
  ORBEXA_API_KEY: string;
  ORBEXA_STAGING_API_KEY: string;
  GATEWAY_API_KEY: string;
  GATEWAY_STAGING_API_KEY: string;
  MESSAGING_API_KEY: string;
  TARGETING_API_KEY: string;
  EVENTS_API_KEY: string;
  SPORTS_API_KEY: string;
  SPORTS_V2_API_KEY: string;
  SURVEYS_API_KEY: string;
  SURVEYS_STAGING_API_KEY: string;
  REALTIME_KEY: string;
  REALTIME_URL: string;
  INSTALL_TOKEN: string;
  APPSFLYER_API_KEY: string;
  LIVE_UPDATE_KEYS: Partial<Record<'android' | 'ios', Partial<Record<Deployment, string>>>>;

  /** Public addresses whose devices belong to developers. */
  TRUSTED_ADDRESSES: string[];
  /** The account with which the stores review the app. */
  STORE_REVIEW_EMAIL: string;
  DEVELOPER_CONFIRMATION_CODE: string;
  /** Editions of football teams whose slug does not follow from the team's. */
  TEAM_EDITION_SLUGS: Record<string, string>;
  /** Names in the legal pages that two themed editions replace by their own. */
  LEGAL_NAMES: { companies?: string[]; products?: string[]; domains?: string[] };
  PROGRAM_DOMAINS: Record<string, string>;
  /** Of the addresses that accounts without one of their own get. */
  EMAIL_DOMAIN: string;
  /** Of the addresses that testers' accounts get. */
  QA_EMAIL_DOMAIN: string;
  /** Of our account at the help desk. */
  HELP_DESK_KEY: string;
  HELP_DESK_URL: string;
  /** A page that shows its visitor's public address and the place it belongs to. */
  ADDRESS_LOOKUP_URL: string;
  /** The edition that members of retired ones go over to, and the link to its store page. */
  SIBLING_PACKAGE_NAME: string;
  SIBLING_INSTALL_LINK: string;
  /** The exchange for surveys, and the one of its surveys that is ours. */
  EXCHANGE_HOST: string;
  EXCHANGE_SURVEY_ID: string;
  EXCHANGE_TOKEN: string;
  /** For ads when the server names no place for them. */
  NATIVE_AD_PLACEMENT: string;
  /** Tells members why they see an ad. */
  AD_CHOICES_URL: string;
  /** Slugs of the team editions that leave the store. */
  RETIRED_TEAM_EDITIONS: string[];
  /** Of the lists of first steps. */
  ONBOARDING_PICTURES: Partial<
    Record<'header' | 'apps_for_points' | 'gift_card_brand' | 'gift_card_envelope', string>
  >;
  /** Fills the forms of developers. */
  SAMPLE_PERSON: PersonalData;
}

/** The `build` section of the configuration document: the values in any case, and the hosts. */
export interface BuildSection {
  remotes?: HostTable;
  local_remotes?: HostTable;
  [value: string]: unknown;
}

declare module '../Trigger' {
  interface Events {
    'Build.initialized': undefined;
  }
}

let section: BuildSection = {};
let ready = false;

/** What was fixed when this app was built, and on which phone it runs. */
export const Build = {
  values: {} as Partial<BuildValues>,

  init(build: BuildSection = {}) {
    section = build;
    const { remotes, local_remotes, ...values } = build;
    for (const [key, value] of Object.entries(values)) {
      Object.assign(Build.values, { [key.toUpperCase()]: value });
    }
    ready = true;
    Debug.log('config:build', 'init', Object.keys(values));
    dispatch(buildLoadSuccess({ ...Build.values }));
    Trigger.fire('Build.initialized');
  },

  ready: () => ready,

  get<Key extends keyof BuildValues>(key: Key): BuildValues[Key] | undefined {
    if (key === 'DEVICE_ID') return deviceInfo.uniqueId() as BuildValues[Key];
    return Build.values[key];
  },

  /** The base address of a service: `Build.remote('sevrin', 'api')`. */
  remote(namespace: string, key: string): string | null {
    const local = section[`use_local_${namespace}`] === true;
    const host =
      section.remotes &&
      ((local && section.local_remotes?.[namespace]?.[key]) || section.remotes[namespace]?.[key]);
    Debug.verbose('config:build', 'remote', namespace, key, host);
    return host || null;
  },

  platform: () => platformName,
  isAndroid: () => platformName === 'android',
  isIOS: () => platformName === 'ios',
  version: () => deviceInfo.version(),
  isDebug: () => Build.values.DEBUG === true,
  storeName: () => (Build.isAndroid() ? 'Play Store' : 'App Store'),
};
