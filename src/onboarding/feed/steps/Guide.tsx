import type { Destination } from '../../../app/navigation/Router';
import { Lib } from '../../../lib/Lib';
import { toPoints } from '../../../lib/records/points';
import { Store } from '../../../lib/Store';
import { Throttle } from '../../../lib/Throttle';
import { platformName } from '../../../platform/platformName';
import { ProgressModal } from '../../../rewards/drawings/ProgressModal';
import { Transition } from './Transition';

declare module '../../../lib/Store' {
  interface StoredValues {
    [step: `completed/${string}`]: boolean;
  }
}

/** Something that a new member should try. */
export interface GuideStep {
  title: string;
  /** Empty where the member's own goal shows. */
  image: string;
  goto: Destination;
  /** What a member reads who comes to it, and on the button that leads there. */
  transition_in: string;
  call2action: string;
  /** What a member reads who has done it. */
  transition_out_title: string;
  transition_out_subtitle: string;
}

const articles: GuideStep = {
  title: 'Read Articles',
  image: '',
  goto: 'feed',
  transition_in: 'Stay up on the latest team news',
  transition_out_title: 'Data Head',
  transition_out_subtitle: 'Great job reading articles',
  call2action: "Let's get reading",
};
const fistBump: GuideStep = {
  title: 'Fist Bump Someone',
  image: 'transitions/illustration-high-five.png',
  goto: 'feed',
  transition_in: 'Spread some love with your fellow fans',
  transition_out_title: 'Life of the party',
  transition_out_subtitle: 'Great job high fiving',
  call2action: 'Give Props Now',
};
const trivia: GuideStep = {
  title: 'Play Trivia',
  image: 'transitions/graphic-trivia.png',
  goto: 'trivia/home',
  transition_in: "Knowledge is power, let's get a brain workout!",
  transition_out_title: 'Schooled',
  transition_out_subtitle: 'Great job playing trivia',
  call2action: 'Play Trivia Now',
};
const install: GuideStep = {
  title: 'Install an app',
  image: 'transitions/graphic-apps.png',
  goto: 'feed',
  transition_in: 'Now App like you mean it.',
  transition_out_title: 'Like a boss',
  transition_out_subtitle: 'Great job installing your first app',
  call2action: 'Checkout new apps Now',
};
const points: GuideStep = {
  title: 'Earn 5,000 points today',
  image: 'transitions/graphic-5k.png',
  goto: 'feed',
  transition_in: '',
  transition_out_title: "5k Big Ballin'",
  transition_out_subtitle: 'Great job Earning 5k points!',
  call2action: "Let's do it",
};
const giveaway: GuideStep = {
  title: 'Enter daily giveaway',
  image: '',
  goto: 'dailyGiveaway',
  transition_in: 'Get in the running for FREE',
  transition_out_title: 'In it to win it!',
  transition_out_subtitle: 'Great job entering the daily giveaway',
  call2action: 'Enter Now',
};

const track = {
  title: 'Training Camp',
  steps:
    platformName === 'android'
      ? [articles, fistBump, trivia, install, points, giveaway]
      : [articles, fistBump, trivia, giveaway, points],
};

/** What new members should try, and what of it they have done. */
export const Guide = {
  currentTrack: () => track,

  isStepCompleted: (title: string): boolean => Store.get(`completed/${title}`, false),
  completedSteps: () => track.steps.filter(({ title }) => Guide.isStepCompleted(title)),
  completedPercentage: () => (Guide.completedSteps().length * 100) / track.steps.length,
  nextStep: () => track.steps.find(({ title }) => !Guide.isStepCompleted(title)),
  getStep: (wanted: string) => track.steps.find(({ title }) => title === wanted),

  /** For what can't be done today. */
  removeStep(trackTitle: string, title: string) {
    if (trackTitle === track.title) {
      track.steps = track.steps.filter((step) => step.title !== title);
    }
  },

  /** Ticks a step, and leads to the next one the first time. */
  stepCompleted(title: string) {
    const before = Guide.completedPercentage();
    Store.set(`completed/${title}`, true);
    Lib.Event.track('guide_step_completed', { step: title });
    const after = Guide.completedPercentage();
    if (after > before && after === 100) return;
    Throttle.once(`transition/${title}`, () => Guide.transition(title));
  },

  transition(fromTitle: string, toTitle?: string) {
    const fromStep = Guide.getStep(fromTitle);
    const toStep = toTitle ? Guide.getStep(toTitle) : Guide.nextStep();
    if (!fromStep || !toStep) return;
    Lib.Modals.component(<Transition fromStep={fromStep} toStep={toStep} />);
  },

  /** Enters who has earned enough today into the giveaway. */
  onEarnPoints() {
    if (toPoints(Lib.Member.current.daily_points) < Lib.DailyBonus.goal()) return;
    Throttle.daily('modal-5k', enterGiveaway);
  },
};

async function enterGiveaway() {
  const { Modals, Prize } = Lib;
  if (!(await Prize.redeem_daily())) return;
  Modals.component(
    <ProgressModal
      title="You hit 5,000 points!"
      subtitle={`You have been entered to win a ${Prize.daily?.title}`}
    />,
  );
}
