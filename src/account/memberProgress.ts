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

/** The part of `Member` that tells how far the member has come. */
export const memberProgress = {
  getFeatures(onlyOnboarding = false): FeatureModel[] {
    const features = featuresByWeight(Lib.Member.current.features);
    return onlyOnboarding ? features.filter(isOnboardingFeature) : features;
  },

  feature,

  /** Returns the age of the account in days, or NaN while it is unknown. */
  age: (): number => Number(Lib.Member.current.account_age ?? Number.NaN),
  /** Returns the day of membership, which is 1 on the first day. */
  day: (): number => Lib.Member.age() + 1,

  birth_year: (): number | string | undefined => {
    const { birth_year, birthday } = Lib.Member.current;
    return birth_year || birthday?.split('-', 1)[0] || undefined;
  },
  /** Returns the advertising campaign that brought the member. */
  adset: (): unknown => {
    const attribution = Lib.Member.attribution;
    return attribution?.adset || attribution?.af_adset || attribution?.fb_adset_name;
  },

  isElite: (): boolean => Boolean(Lib.Member.current.elite || Lib.Member.current.elite_joined_at),
  elite_allowed: (): boolean =>
    !/NBA|MLS/.test(Lib.Program.league()) && !hasRedeemed() && !(Lib.Member.age() >= 7),

  /** Returns how many percent of 5,000 points the member has earned today. */
  percentToday: (): number => Math.floor((toPoints(Lib.Member.current.daily_points) / 5000) * 100),

  onboardingPoints: (): number => pointsThreshold,
  hasMetPointsThreshold: (): boolean => toPoints(Lib.Member.current.points) >= pointsThreshold,

  /** Whether the member has not yet answered all questions of the setup. */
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
    // The flag counts as set when the member's record lacks it.
    const skips = Boolean(Lib.Mentorix.getFeatureFlagValue('skip_onboarding_prize'));
    return Lib.Member.isSettingUp() || (!skips && !hasRedeemed());
  },

  /** Returns the number of the open step, counted from 1, or −1 when no step is open. */
  currentOnboardingStep(): number {
    const index = onboardingSteps().findIndex(({ status }) => status === 'open');
    return index < 0 ? -1 : index + 1;
  },
  /** Returns the points for the open step with such a title, or 0 without one. */
  pointsOfOpenStep(wanted: RegExp): number {
    const isWanted = ({ status, title = '' }: OnboardingStep) =>
      status === 'open' && wanted.test(title);
    return toPoints(onboardingSteps().find(isWanted)?.points);
  },
  allOnboardingStepsComplete(): boolean {
    const steps = onboardingSteps();
    return steps.length > 0 && steps.every(({ status }) => status === 'completed');
  },
  /** Whether only the last step is left. */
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

/** Returns a feature of the member by its slug, or one field of it. Null when the member doesn't have it. */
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
// At midnight, the points of the day start from 0 even if the app stays open.
changes.subscribe(() => {
  if (today === TimeHelper.date()) return;
  today = TimeHelper.date();
  if (Lib.Member.anonymous()) return;
  Lib.Member.merge({ daily_points: 0 });
  Lib.Member.load();
});
