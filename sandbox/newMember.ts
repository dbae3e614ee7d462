import { SampleFeatures, SampleMember, SamplePII } from '../src/devtools/samples/sampleData';
import type { PersonalData } from '../src/lib/records/memberRecords';
import { onboardingFeatures } from './onboardingSteps';
import { DAY } from './time';
import type { KnownRecord, Member, PointsEntry } from './world';

/**
 * "settled" has completed the setup and sees the tabs at once. "new" starts with the setup, and so does
 * "decade", who is asked for the decade of birth and not for a first reward. "years" is a settled member
 * with hundreds of apps, orders, messages and friends from five years.
 */
const KINDS = ['settled', 'new', 'decade', 'years'] as const;

type Kind = (typeof KINDS)[number];

/** Returns the kind of member, which is the first word of the device ID. */
const kindOf = (deviceId: string): Kind =>
  KINDS.find((kind) => deviceId.startsWith(`${kind}-`)) ?? 'new';

interface Ids {
  id: number;
  guid: string;
}

export function newMember(deviceId: string, ids: Ids) {
  const kind = kindOf(deviceId);
  if (kind === 'years') return longMember(ids);
  return kind === 'settled' ? settledMember(ids) : freshMember(ids, kind);
}

/** Whether the member has completed the setup. Such members start with friends and a trivia question. */
export const isSettled = ({ record }: Member) => Boolean(record.onboarding_completed_at);

export const hasYears = ({ record }: Member) =>
  Date.parse(record.created_at ?? '') < Date.now() - 1000 * DAY;

type Beginnings = Pick<Member, 'record' | 'personal' | 'history'>;

function freshMember(ids: Ids, kind: Kind): Beginnings {
  return {
    record: {
      ...record(ids, 0),
      features: [...onboardingFeatures(), ...structuredClone(SampleFeatures)],
      feature_flags: flags({
        home_feed: 'feed8',
        onboarding_sub_feed: kind === 'decade' ? '15' : '10',
        skip_onboarding_prize: false,
        demographics_question_tile: 'visible',
      }),
    },
    personal: personal(),
    history: [],
  };
}

function settledMember(ids: Ids): Beginnings {
  const history = [6200, 5400, 7100, 5050, 5300]
    .map((points, index) => entry(index + 1, points, 'Apps used'))
    .concat(entry(6, 32_200, 'Install bonus'));
  const points = history.reduce((sum, entry) => sum + entry.points, 0);
  return {
    record: {
      ...record(ids, 12),
      points,
      xp: points,
      gender: 'female',
      birth_year: 1990,
      birthday: '1990-01-01',
      phone_verification_status: 'verified',
      redemption_count: 2,
      onboarding_completed_at: daysAgo(11),
      features: structuredClone(SampleFeatures),
      feature_flags: flags({
        home_feed: 'feed7',
        onboarding_sub_feed: '2',
        skip_onboarding_prize: true,
        demographics_question_tile: 'hidden',
      }),
    },
    personal: { ...SamplePII, ...phoneNumbers(ids.id), email: `tess.${ids.id}@example.com` },
    history,
  };
}

/** Makes a member who has earned points every day for five years and ordered many gift cards. */
function longMember(ids: Ids): Beginnings {
  const days = 1800;
  const orders = 400;
  const history = Array.from({ length: days }, (_, day) =>
    entry(day + 1, 10_000 + ((day * 97) % 1000), 'Apps used'),
  );
  const xp = history.reduce((sum, { points }) => sum + points, 0);
  const { record, personal } = settledMember(ids);
  const created_at = daysAgo(days);
  return {
    record: {
      ...record,
      created_at,
      player_created_at: created_at,
      xp,
      points: xp - orders * 45_000,
      redemption_count: orders,
    },
    personal,
    history,
  };
}

function record({ id, guid }: Ids, age: number): KnownRecord {
  return {
    ...SampleMember,
    id,
    member_id: id,
    player_id: id + 3_000_000,
    guid,
    created_at: daysAgo(age),
    player_created_at: daysAgo(age),
    player_age: null,
    prize_variant: null,
    phone_verification_status: 'no_phone_number',
    // These fields are set at the sign-in, which tells the edition.
    program_id: undefined,
    program_slug: undefined,
    sports_league: null,
    sports_team: null,
    sports_team_icon: null,
  };
}

const personal = (): PersonalData => ({
  phone_number: null,
  confirmed_phone_number: null,
  address: null,
  zip: null,
  city: null,
  state: null,
  email: null,
  first_name: null,
  last_name: null,
});

function phoneNumbers(id: number) {
  const number = `602${String(id).slice(-7)}`;
  return { phone_number: number, confirmed_phone_number: number };
}

const flags = (values: Record<string, unknown>) =>
  Object.entries({ ad_joe_tile: 'hidden', tab_bar: 'hidden', ...values }).map(([name, value]) => ({
    name,
    value,
  }));

const entry = (age: number, points: number, notes: string): PointsEntry => ({
  date: daysAgo(age),
  points,
  notes,
  type: 'app_usage',
});

const daysAgo = (days: number) => new Date(Date.now() - days * DAY).toISOString();
