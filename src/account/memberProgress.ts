import {
  type FeatureModel,
  featuresByWeight,
  isOnboardingFeature,
} from '../lib/edition/FeatureModel';
import { TestMode } from '../lib/edition/TestMode';
import { Lib } from '../lib/Lib';
import type { FeatureEntry } from '../lib/records/memberRecords';
import { toPoints } from '../lib/records/points';
import { changes } from '../lib/rendering/changes';
import { TimeHelper } from '../lib/time/TimeHelper';

interface OnboardingStep {
  title?: string;
  points?: number;
  status?: string;
}

const pointsThreshold = 45_000;

/** Questions about how far the member has come. They are part of `Member`. */
export const memberProgress = {
  getFeatures(onlyOnboarding = false): FeatureModel[] {
    const features = featuresByWeight(Lib.Member.current.features);
    return onlyOnboarding ? features.filter(isOnboardingFeature) : features;
  },

  feature,

  /** Days since the account was made; not a number while that is unknown. */
  age: (): number => Number(Lib.Member.current.account_age ?? Number.NaN),
  /** 1 on the first day. */
  day: (): number => Lib.Member.age() + 1,

  birth_year: (): number | string | undefined => {
    const { birth_year, birthday } = Lib.Member.current;
    return birth_year || birthday?.split('-', 1)[0] || undefined;
  },
  /** The campaign that brought the member. */
  adset: (): unknown => {
    const attribution = Lib.Member.attribution;
    return attribution?.adset || attribution?.af_adset || attribution?.fb_adset_name;
  },

  isElite: (): boolean => Boolean(Lib.Member.current.elite || Lib.Member.current.elite_joined_at),
  elite_allowed: (): boolean =>
    !/NBA|MLS/.test(Lib.Program.league()) && !hasRedeemed() && !(Lib.Member.age() >= 7),

  /** How much of 5,000 points the member has earned today. */
  percentToday: (): number => Math.floor((toPoints(Lib.Member.current.daily_points) / 5000) * 100),

  onboardingPoints: (): number => pointsThreshold,
  hasMetPointsThreshold: (): boolean => toPoints(Lib.Member.current.points) >= pointsThreshold,

  /** Whether an answer of the first-run setup is still missing. */
  isSettingUp(): boolean {
    if (TestMode.testing || Lib.Feature.iosPrerelease()) return false;
    const { sports_team, gender, birth_year } = Lib.Member.current;
    return (
      (Lib.Program.isUniversal() && !sports_team) ||
      !gender ||
      !birth_year ||
      Lib.Feed.shouldDisplayOnboardingGiftCardSelection()
    );
  },

  isOnboarding(): boolean {
    if (Lib.Mentorix.getFeatureFlagValue('home_feed') === 'feed6') return false;
    // A member without this flag counts as skipping.
    const skips = Boolean(Lib.Mentorix.getFeatureFlagValue('skip_onboarding_prize'));
    return Lib.Member.isSettingUp() || (!skips && !hasRedeemed());
  },

  /** Counted from 1; −1 when no step is open. */
  currentOnboardingStep(): number {
    const index = onboardingSteps().findIndex(({ status }) => status === 'open');
    return index < 0 ? -1 : index + 1;
  },
  /** What the step of this title still pays. */
  pointsOfOpenStep(wanted: RegExp): number {
    const isWanted = ({ status, title = '' }: OnboardingStep) =>
      status === 'open' && wanted.test(title);
    return toPoints(onboardingSteps().find(isWanted)?.points);
  },
  allOnboardingStepsComplete(): boolean {
    const steps = onboardingSteps();
    return steps.length > 0 && steps.every(({ status }) => status === 'completed');
  },
  /** All but the last step are done. */
  isOnFinalStep(): boolean {
    const steps = onboardingSteps();
    return steps.findLastIndex(({ status }) => status === 'completed') === steps.length - 2;
  },

  fbLoginEnabled: (): boolean =>
    !(
      Lib.Program.is('track-perks') &&
      Lib.Feature.before(Lib.Build.isAndroid() ? '3.32.0' : '3.31.0')
    ),
};

/** The member's feature of that name, or one field of it; null when they have none. */
function feature(slug: string): FeatureEntry | null;
function feature<Key extends keyof FeatureEntry>(slug: string, key: Key): FeatureEntry[Key] | null;
function feature(slug: string, key?: keyof FeatureEntry) {
  if (!slug) throw new Error('Missing argument for Member.feature()');
  const entry = Lib.Member.current.features?.find((candidate) => candidate.slug === slug);
  if (!entry) return null;
  return key ? entry[key] : entry;
}

const hasRedeemed = () => toPoints(Lib.Member.current.redemption_count) >= 1;

function onboardingSteps(): OnboardingStep[] {
  const steps = feature('onboarding_steps', 'data');
  return Array.isArray(steps) ? steps : [];
}

let today = TimeHelper.date();
// The points of a day end with it, also while the member has the app in hand.
changes.follow(() => {
  if (today === TimeHelper.date()) return;
  today = TimeHelper.date();
  if (Lib.Member.anonymous()) return;
  Lib.Member.merge({ daily_points: 0 });
  Lib.Member.load();
});
