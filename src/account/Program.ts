import { dispatch, setProgram } from '../lib/actions';
import type { EditionName } from '../lib/edition/gameEditions';
import { Lib } from '../lib/Lib';
import type { ProgramRecord, SportsTeam } from '../lib/records/memberRecords';
import { textOf } from '../lib/records/textOf';
import { hasClearOutcome, recordOf } from '../lib/server/response';
import { cancelRetry, retryLater } from '../lib/server/retryLater';
import { Trigger } from '../lib/Trigger';
import { Assets } from './Assets';

declare module '../lib/Trigger' {
  interface Events {
    /** Fires when the edition is known, and when its colours have changed. */
    'Program.set': undefined;
  }
}

const themedColors: Record<string, string> = {
  'my-lustre-perks': '#652342,#4b081c',
  'gleam-play': '#114805,#f8b231',
  'track-perks': '#c33638,#fed563,#127bc0',
};

/** The names that the legal pages use in editions with a brand of their own. */
const brands: Record<string, { company: string; product: string }> = {
  'my-lustre-perks': { company: 'Sheenwell', product: 'My Lustre Perks' },
  'track-perks': { company: 'Track Perks', product: 'Track Perks' },
};

const movedTeams: Record<string, { slug: string; fullname: string }> = {
  'nfl-oakland-raiders': { slug: 'nfl-las-vegas-raiders', fullname: 'Las Vegas Raiders' },
  'nfl-san-diego-chargers': { slug: 'nfl-los-angeles-chargers', fullname: 'Los Angeles Chargers' },
};

let ready = false;

/** The edition that this app was built as: its name, team, league and colours. */
export const Program = {
  /** The record from the build. The team picker changes its colours while the app runs. */
  current: {} as ProgramRecord,
  /** The record from the server. It has the store links, for example. */
  remote: {} as ProgramRecord,

  /** Sets `current` at once, and resolves after the request for `remote`. */
  init(): Promise<void> {
    const { Build } = Lib;
    Program.current = {
      id: Build.get('PROGRAM_RAW_ID'),
      name: Build.get('NAME'),
      slug: Build.get('PROGRAM_ID'),
      app_name: Build.get('APP_NAME'),
      sports_team_id: Build.get('SPORTS_TEAM_ID'),
      appinvite_image: Build.get('APPINVITE_IMAGE'),
      sports_team: Build.get('SPORTS_TEAM'),
      mobile_app_icon: Build.get('ICON_URL'),
      colors: Build.get('COLORS'),
    };
    ready = true;
    dispatch(setProgram({ ...Program.current }));
    Trigger.fire('Program.set');
    return Program.load();
  },

  async load() {
    cancelRetry('Program.load');
    const response = await Lib.Remote.get<ProgramRecord>(`/${Program.current.slug}.json`);
    if (!hasClearOutcome(response)) {
      retryLater('Program.load', () => Program.load(), { isForEverybody: true });
    }
    const program = recordOf(response);
    if (!program) return;
    Program.remote = program;
    dispatch(setProgram(program));
  },

  ready: () => ready,

  name: () => (Program.is('gridiron-universal') ? 'Gridiron General' : Program.current.name),
  first_name: () => Program.remote.first_name,
  app_store_url: () =>
    Lib.Build.isAndroid() ? Program.remote.android_app_link : Program.remote.ios_app_link,

  is: (slug: EditionName) => Program.current.slug === slug,
  /** Whether one app serves all teams of a league. Its members pick a team. */
  isUniversal: () => Program.current.slug?.includes('universal') === true,
  isCollegeTeam: () => /college|ncaa/i.test(Program.current.slug ?? ''),

  team(): SportsTeam {
    const team = Program.current.sports_team;
    return team ? Object.assign(team, movedTeams[team.slug ?? '']) : {};
  },

  /** "NFL", "MLB" and so on, or an empty text for editions without sports. */
  league(): string {
    if (Program.is('gridiron-universal')) return 'NFL';
    return Program.team().sport_name?.split(' ', 1)[0] ?? '';
  },

  colors,

  baseColors(text?: string | null): string[] {
    const list = (textOf(text) || '#2196F3,#FFFFFF').split(',').map((color) => color.trim());
    return list.length === 1 ? [...list, '#000000'] : list;
  },

  s3_image(folder: string, extension: string) {
    const name = Program.isUniversal()
      ? (Program.teamEditionSlug(Lib.Member.current.sports_team) ?? '')
      : Program.current.slug;
    return Assets.program(`${folder}/${name}.${extension}`);
  },
  s3_league_image: (extension: string) =>
    Assets.program(`sticker-league/${Program.league()}.${extension}`),

  /** Adapts a legal page to this edition: its padding and, in themed editions, the names in it. */
  textReplace(text: string) {
    let page = text.replaceAll('100px 100px 40px 80px', '20px 10px 40px 10px');
    const slug = Program.current.slug ?? '';
    const brand = brands[slug];
    if (!brand) return page;
    const { companies, products, domains } = Lib.Build.get('LEGAL_NAMES') ?? {};
    page = rename(page, companies, brand.company);
    page = rename(page, products, brand.product);
    return rename(page, domains, Lib.Build.get('PROGRAM_DOMAINS')?.[slug]);
  },

  /** Returns the edition of a football team: "green-bay-football" for "nfl-green-bay-packers". */
  teamEditionSlug(team?: string | null): string | undefined {
    if (!team?.includes('nfl')) return undefined;
    const exception = Lib.Build.get('TEAM_EDITION_SLUGS')?.[team];
    return exception ?? team.replace('nfl-', '').replace(/[^-]*$/, 'football');
  },
};

/** Returns all colours of the edition, or the n-th one, counted from 1. The second one is never white. */
function colors(): string[];
function colors(n: number): string;
function colors(n?: number) {
  const { current } = Program;
  current.colors = themedColors[current.slug ?? ''] ?? current.colors;
  const list = Program.baseColors(current.colors);
  if (list[1]?.toLowerCase().startsWith('#fff')) list[1] = '#000000';
  return n ? (list[n - 1] ?? '#000000') : list;
}

/** Replaces the names in their order: a long name comes before a short one that it contains. */
function rename(text: string, names: readonly string[] = [], name?: string) {
  if (!name) return text;
  return names.reduce((renamed, old) => renamed.split(old).join(name), text);
}

Trigger.on('Build.initialized', 'Program.init', () => Program.init());
