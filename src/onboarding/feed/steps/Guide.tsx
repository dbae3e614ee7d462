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
  /** The path of the picture. Empty to show the reward that the member saves for. */
  image: string;
  goto: Destination;
  /** The texts before the step: the description, and the button that leads to it. */
  transition_in: string;
  call2action: string;
  /** The texts after the step. */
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

/** The steps that new members should try, and which of them are done. */
export const Guide = {
  currentTrack: () => track,

  isStepCompleted: (title: string): boolean => Store.get(`completed/${title}`, false),
  completedSteps: () => track.steps.filter(({ title }) => Guide.isStepCompleted(title)),
  completedPercentage: () => (Guide.completedSteps().length * 100) / track.steps.length,
  nextStep: () => track.steps.find(({ title }) => !Guide.isStepCompleted(title)),
  getStep: (wanted: string) => track.steps.find(({ title }) => title === wanted),

  /** Removes a step that can't be done today. */
  removeStep(trackTitle: string, title: string) {
    if (trackTitle === track.title) {
      track.steps = track.steps.filter((step) => step.title !== title);
    }
  },

  /** Marks a step as done. The first time, the member is led to the next one. */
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

  /** Enters the member into the daily giveaway once they have earned enough points for it. */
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
