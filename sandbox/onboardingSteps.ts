import type { FeatureEntry } from '../src/lib/records/memberRecords';
import { isToday, type Member, perMember, type World } from './world';

interface Step {
  /** The type of the step, by which the app knows what to show for it. */
  type: 'orbexa_offers' | 'enable_app_tracking' | 'orbexa_challenge_list' | 'app_usage';
  /** The text in the list of steps. */
  step: string;
  title: string;
  sub_title: string;
  points: number;
  activity_context?: { selection_key?: string; group_name?: string };
  /** The points for the first, the second and the third installed app. */
  install_point_schedule?: Record<number, number>;
}

/** The steps of a new member to the first reward, which costs 45,000 points. */
const allSteps: Step[] = [
  {
    type: 'orbexa_offers',
    step: 'Install 3 apps',
    title: 'Pick Your First Apps',
    sub_title: 'Install **three_apps** and open them to earn ((15000)) points!',
    points: 15_000,
    activity_context: { selection_key: 'onboarding' },
    install_point_schedule: { 1: 4000, 2: 5000, 3: 6000 },
  },
  {
    type: 'enable_app_tracking',
    step: 'Enable app tracking',
    title: 'Get Credit For Playing',
    sub_title: 'Let us count the **time_you_play** and earn ((5000)) points.',
    points: 5000,
  },
  {
    type: 'orbexa_challenge_list',
    step: 'Finish 3 activities',
    title: 'Finish These Activities',
    sub_title: 'Do them in any order, in the apps you installed.',
    points: 15_000,
    activity_context: { group_name: 'cg1' },
  },
  {
    type: 'app_usage',
    step: 'Use an app again',
    title: 'Come Back And Play',
    sub_title: 'Use one of your apps **today** for ((10000)) points.',
    points: 10_000,
  },
];

const taken = perMember(() => ({ steps: 0, latest_at: '' }));

/** The features on the home screen of a new member. */
export const onboardingFeatures = (): (FeatureEntry & { available?: boolean })[] => [
  ...progress(0),
  { slug: 'onboarding_prize', weight: 80, data: [] },
  { slug: 'onboarding_my_apps', weight: 70, data: [] },
  { slug: 'onboarding_elite', weight: 60, available: true, data: { elite: false } },
  { slug: 'onboarding_activity_list', weight: 50, data: [] },
  { slug: 'onboarding_ad_carousel', weight: 40, data: [] },
  { slug: 'onboarding_location_reward', weight: 30, data: [] },
  { slug: 'onboarding_location_permissions', weight: 20, data: [] },
  { slug: 'onboarding_reviews', weight: 10, data: [] },
];

/** The features that depend on the member's progress. */
function progress(stepsTaken: number, isOlderFeed = false, hasJustCome = false): FeatureEntry[] {
  const next = hasJustCome ? forTomorrow(allSteps[stepsTaken]) : allSteps[stepsTaken];
  const steps = allSteps.map(({ step, points }, index) => ({
    title: step,
    points,
    status: index < stepsTaken ? 'completed' : 'open',
    position: index + 1,
  }));
  return [
    {
      slug: 'onboarding_challenge',
      weight: 100,
      data: next && isOlderFeed ? withOlderMarks(next) : (next ?? {}),
    },
    { slug: 'onboarding_steps', weight: 90, data: steps },
  ];
}

/** Names tomorrow in place of today, for members who have already used an app today. */
const forTomorrow = (step?: Step) =>
  step && { ...step, sub_title: step.sub_title.replace('**today**', '**tomorrow**') };

/** Whether the member's feed is older than version 4. Such feeds know only one mark: "^three apps^". */
const hasOlderFeed = ({ record }: Member) =>
  Number(record.feature_flags?.find(({ name }) => name === 'onboarding_sub_feed')?.value) < 4;

const withOlderMarks = (step: Step): Step => ({
  ...step,
  sub_title: step.sub_title
    .replace(/\(\((\d+)\)\)/g, (_, points) => Number(points).toLocaleString('en-US'))
    .replaceAll('**', '^')
    .replaceAll('_', ' '),
});

/** Updates the features in the member's record, with texts that fit their feed and the day. */
export function showProgress(member: Member): void {
  const { steps, latest_at } = taken(member);
  const hasJustCome = latest_at !== '' && isToday(member, latest_at);
  const changed = progress(steps, hasOlderFeed(member), hasJustCome);
  member.record.features = member.record.features?.map(
    (feature) => changed.find(({ slug }) => slug === feature.slug) ?? feature,
  );
}

/** Returns the next step of the member, if there is any. */
export function nextStep(member: Member): Step | undefined {
  const isOnboarding = member.record.features?.some(({ slug }) => slug === 'onboarding_steps');
  return isOnboarding ? allSteps[taken(member).steps] : undefined;
}

/**
 * Completes the next step if it has this type. Pays the points for the step, minus `paid`, the points that the
 * member has already received.
 */
export function takeStep(world: World, member: Member, type: Step['type'], paid = 0): boolean {
  const step = nextStep(member);
  if (step?.type !== type) return false;
  const position = taken(member).steps + 1;
  Object.assign(taken(member), { steps: position, latest_at: new Date().toISOString() });
  showProgress(member);
  if (step.points > paid) world.credit(member, step.points - paid, step.step, 'onboarding');
  const event = { step: type, position, points_granted: step.points };
  world.sendEvent(member, 'onboarding_step_completed', event);
  return true;
}
