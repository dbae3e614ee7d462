import { useRef, useState } from 'react';
import { showsVideoAds } from '../../lib/edition/showsVideoAds';
import { Lib } from '../../lib/Lib';
import { countRight } from './levels';
import type { Round } from './records';

/** After a press, a video may come first. After a failure, the step is `open` again. */
type Step = 'open' | 'pressed' | 'running' | 'done';

/** Collects the points of a game after a press. */
export function useCollection(round: Round, points: number) {
  const [step, setStep] = useState<Step>('open');
  const latest = useRef(step);
  /** Takes each step only once, although there may be several presses before the next render. */
  const go = (from: Step, to: Step) => {
    if (latest.current !== from) return false;
    latest.current = to;
    setStep(to);
    return true;
  };

  const collect = async () => {
    if (!go('pressed', 'running')) return;
    Lib.Event.track('trivia_results_waterfall_complete');
    const isPaid = await Lib.Trivia.collect(points, notesOn(round, 'trivia'));
    go('running', isPaid ? 'done' : 'open');
  };
  const press = () => {
    if (!go('open', 'pressed')) return;
    if (showsVideoAds()) showVideo(round, points, collect);
    else collect();
  };
  return { isOpen: step === 'open', isDone: step === 'done', press };
}

/** If the video pays more than the game, the difference is paid as well. */
function showVideo(round: Round, points: number, collect: () => void) {
  const { AdMediator, Event, Reward } = Lib;
  AdMediator.show('post-trivia-video', {
    onComplete: collect,
    onError() {
      Event.track('trivia_results_waterfall_error');
      collect();
    },
    onDismiss: () => Event.track('trivia_results_waterfall_dismiss'),
    onReward(reward, { adNetwork }) {
      Event.track('trivia_results_waterfall_reward');
      if (reward <= points) return;
      Reward.grant(reward - points, {
        exp: 'none',
        notes: notesOn(round, adNetwork),
        point_type: 'ad_supported',
      });
    },
  });
}

/** The entry in the member's points history: "Trivia - Rookie 7/10 (trivia)". */
const notesOn = ({ game, level, progress }: Round, source?: string) =>
  `Trivia - ${level} ${countRight(progress)}/${game.question_count} (${source})`;
