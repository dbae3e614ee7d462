import { deviceInfo } from '../../platform/deviceInfo';
import { platformName } from '../../platform/platformName';
import { buildLoadSuccess, dispatch } from '../actions';
import { Debug } from '../Debug';
import type { PersonalData, SportsTeam } from '../records/memberRecords';
import { Trigger } from '../Trigger';

/** Base addresses by service and key: `{ sevrin: { api: 'https://…' } }`. */
type HostTable = Record<string, Record<string, string>>;

type Deployment = 'beta' | 'staging' | 'production';

/** The values of this build, including the hosts and API keys of services. */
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
  /** True for test builds, in which days can pass on demand. */
  TESTING: boolean;
  LOG_LEVEL: string;
  URL_SCHEME: string;
  ISO_SCHEME: string;
  APP_STORE_ID: string;
  DEVICE_ID: string;

  /** The address of the main API if the host tables don't contain one. */
  API_HOST: string;
  /** The origin of pictures, clips and icons, such as "https://content.example.com". */
  CONTENT_HOST: string;
  /** The origin of the pictures of offered apps. */
  APP_PICTURE_HOST: string;
  /** The address of a service that returns the caller's public IP address as plain text. */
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

  /** The public IP addresses of developers. */
  TRUSTED_ADDRESSES: string[];
  /** The account that the stores use to review the app. */
  STORE_REVIEW_EMAIL: string;
  DEVELOPER_CONFIRMATION_CODE: string;
  /** The editions of football teams whose slug can't be derived from the team's. */
  TEAM_EDITION_SLUGS: Record<string, string>;
  /** The names in the legal pages that two themed editions replace with their own. */
  LEGAL_NAMES: { companies?: string[]; products?: string[]; domains?: string[] };
  PROGRAM_DOMAINS: Record<string, string>;
  /** The domain of the placeholder email addresses of accounts without one. */
  EMAIL_DOMAIN: string;
  /** The domain of the email addresses of testers' accounts. */
  QA_EMAIL_DOMAIN: string;
  /** The address of our account at the help desk. */
  HELP_DESK_KEY: string;
  HELP_DESK_URL: string;
  /** A page that shows the visitor's public IP address and its location. */
  ADDRESS_LOOKUP_URL: string;
  /** The edition for members of retired editions, and the link to its store page. */
  SIBLING_PACKAGE_NAME: string;
  SIBLING_INSTALL_LINK: string;
  /** The survey exchange, and the ID of our survey there. */
  EXCHANGE_HOST: string;
  EXCHANGE_SURVEY_ID: string;
  EXCHANGE_TOKEN: string;
  /** The ad placement that is used if the server names none. */
  NATIVE_AD_PLACEMENT: string;
  /** The page that explains to members why they see ads. */
  AD_CHOICES_URL: string;
  /** The slugs of the team editions that are being removed from the store. */
  RETIRED_TEAM_EDITIONS: string[];
  /** The pictures for the first steps of new members. */
  ONBOARDING_PICTURES: Partial<
    Record<'header' | 'apps_for_points' | 'gift_card_brand' | 'gift_card_envelope', string>
  >;
  /** The values that developers get in their forms. */
  SAMPLE_PERSON: PersonalData;
}

/** The `build` section of the configuration document: the values, with keys in any case, and the hosts. */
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

/** The values that were fixed when this app was built, and the platform that it runs on. */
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

  /** Returns the base address of a service: `Build.remote('sevrin', 'api')`. */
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
