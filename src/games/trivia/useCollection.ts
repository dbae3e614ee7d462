import { useRef, useState } from 'react';
import { showsVideoAds } from '../../lib/edition/showsVideoAds';
import { Lib } from '../../lib/Lib';
import { countRight } from './levels';
import type { Round } from './records';

/** A press may lead to a video first; what fails is open again. */
type Step = 'open' | 'pressed' | 'running' | 'done';

/** The way from a press to the points of a game. */
export function useCollection(round: Round, points: number) {
  const [step, setStep] = useState<Step>('open');
  const latest = useRef(step);
  /** Each step is taken once: presses come before the next drawing, and videos end more than once. */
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

/** A video that is worth more than the game pays the difference. */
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

/** What the member's history says: "Trivia - Rookie 7/10 (trivia)". */
const notesOn = ({ game, level, progress }: Round, source?: string) =>
  `Trivia - ${level} ${countRight(progress)}/${game.question_count} (${source})`;
