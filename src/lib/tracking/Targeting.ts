import { dispatch, setTargeting } from '../actions';
import { Debug } from '../Debug';
import { Lib } from '../Lib';
import { onAccountSwitch } from '../onAccountSwitch';
import { Store } from '../Store';
import { RemoteService } from '../server/RemoteService';
import { recordOf } from '../server/response';
import { Trigger } from '../Trigger';
import { TimeHelper, type TimeUnit } from '../time/TimeHelper';
import { Util } from '../Util';

/** What the targeting service knows about a player. Any field may be missing. */
interface TargetProfile {
  /** The segments that the player belongs to. */
  profiles?: string[];
  events?: Record<string, { first_at?: string; last_at?: string; count?: number }>;
  usage_days?: number | string;
  redemption_count?: number | null;
  attribution?: { af_status?: string; media_source?: string } | null;
  /** The player's guid by edition. */
  members?: Record<string, string>;
  build_version?: string;
  [detail: string]: unknown;
}

/** A segment to which the app itself has added the member for a limited time. */
interface LocalProfile {
  profile_name: string;
  duration: number;
  /** After a restart, this is a text. */
  expire_at: Date | string;
}

declare module '../Store' {
  interface StoredValues {
    target: TargetProfile;
    'Targeting.localProfiles': LocalProfile[];
  }
}

declare module '../Trigger' {
  interface Events {
    'Target.loaded': undefined;
  }
}

const remote = new RemoteService(
  () => Lib.Build.remote('targeting', 'api'),
  () => ({ api_key: Lib.Build.get('TARGETING_API_KEY') }),
);

const timeout = 5000;

let lastLoad = { player: '', time: 0 };
const currentPlayer = () => String(Lib.Member.current.player_id);

/** The player's target profile: their segments and past events. */
export const Targeting = {
  data: undefined as TargetProfile | undefined,
  localProfiles: [] as LocalProfile[],
  isLoaded: false,

  init() {
    Targeting.cache(Store.get('target', {}));
    Targeting.localProfiles = Store.get('Targeting.localProfiles', []);
  },

  cache(profile: TargetProfile) {
    Targeting.data = profile;
    Store.set('target', profile);
    dispatch(setTargeting(profile));
  },

  /** Loads the profile. Further calls within 5 seconds are ignored. */
  async load() {
    const player = currentPlayer();
    if (player === lastLoad.player && Date.now() - lastLoad.time < timeout) return;
    lastLoad = { player, time: Date.now() };
    Debug.log('targeting', 'Target.load');
    if (!Targeting.isLoaded) setTimeout(continueWithoutResponse, timeout);
    const { player_id } = Lib.Member.current;
    const response = await remote.get<TargetProfile>('/targets/player.json', { player_id });
    // Another player may have signed in during the request.
    if (player !== currentPlayer()) return;
    Targeting.loaded(recordOf(response));
  },

  /** Without a new profile, the previous one is kept. */
  loaded(profile?: TargetProfile) {
    const latest = profile ?? Targeting.data;
    Debug.log('targeting', 'Target.loaded');
    Targeting.isLoaded = true;
    Targeting.cache({
      ...latest,
      profiles: unique(latest?.profiles, Targeting.localProfileNames()),
      build_version: Lib.Build.version(),
    });
    Trigger.fire('Target.loaded');
  },

  update(changes: TargetProfile) {
    Targeting.cache(Util.deepMerge(Targeting.data, changes));
    remote.post('/targets.json', { ...changes, player_id: Lib.Member.current.player_id });
  },

  profiles: () => Targeting.data?.profiles ?? [],
  allProfiles: () => unique(Targeting.profiles(), Targeting.localProfileNames()),
  localProfileNames: () =>
    Targeting.localProfiles
      .filter(({ expire_at }) => new Date(expire_at).getTime() > Date.now())
      .map(({ profile_name }) => profile_name),

  /** Adds the member to a segment for a limited time. */
  target(profile_name: string, duration = 1, unit: TimeUnit = 'hours') {
    const expire_at = TimeHelper.after(duration, unit);
    storeLocalProfiles([...Targeting.localProfiles, { profile_name, duration, expire_at }]);
    Targeting.update({ profiles: Targeting.allProfiles() });
  },

  untarget(name: string) {
    storeLocalProfiles(Targeting.localProfiles.filter(({ profile_name }) => profile_name !== name));
    const profiles = Targeting.allProfiles().filter((profile) => profile !== name);
    // `update` joins lists, so the old names have to go first.
    Targeting.data = { ...Targeting.data, profiles: [] };
    Targeting.update({ profiles });
  },

  targeted_by: (name: string) => Targeting.profiles().includes(name),
  has_fired_event: (name: string) => Boolean(Targeting.data?.events?.[name]),

  min_usage_days(days: number) {
    const used = Number(Targeting.data?.usage_days);
    return used !== 0 && used >= days;
  },
};

function continueWithoutResponse() {
  if (Targeting.isLoaded) return;
  Debug.log('targeting', 'Target slow loading fallback');
  Targeting.loaded();
}

function unique(names: unknown, more: readonly string[]): string[] {
  return [...new Set([...(Array.isArray(names) ? names : []), ...more])];
}

function storeLocalProfiles(profiles: LocalProfile[]) {
  Targeting.localProfiles = profiles;
  Store.set('Targeting.localProfiles', profiles);
}

function forget() {
  Targeting.data = undefined;
  Targeting.localProfiles = [];
  Store.rm('target');
  Store.rm('Targeting.localProfiles');
}

// A sign-out removes the token. A merge of two accounts keeps it.
Trigger.on('JWT.removed', 'Targeting.forget', forget);
onAccountSwitch('Targeting.forget', forget);
Targeting.init();
