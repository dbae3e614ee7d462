import { useEffect, useState } from 'react';
import { Lib } from '../../../lib/Lib';
import { useIsMounted } from '../../../lib/rendering/useIsMounted';
import { Trigger } from '../../../lib/Trigger';
import { withTimeout } from '../../../lib/time/withTimeout';
import { LoaderInit } from '../LoaderInit';
import { AgeGenderForm } from './AgeGenderForm';
import { DGOnboardingFork } from './DGOnboardingFork';
import { enterHome, nextQuestion, type Question } from './nextQuestion';

const timeout = 5000;

/** The older onboarding: asks the questions that are still open, then opens the member's home. */
export function Onboarding() {
  const [question, setQuestion] = useState<Question>();
  const isMounted = useIsMounted();

  const onboard = () => {
    const left = nextQuestion();
    setQuestion(left);
    if (!left) enterHome();
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, on mount
  useEffect(() => {
    Lib.Event.track('launching_onboarding');
    const profile = new Promise((resolve) => Trigger.once('Target.loaded', 'Onboarding', resolve));
    withTimeout(Promise.all([Lib.Feature.checkIOSLive(), profile]), timeout).then(() => {
      if (isMounted.current) onboard();
    });
  }, []);

  if (question === 'age and gender') return <AgeGenderForm onboard={onboard} />;
  if (question === 'club') return <DGOnboardingFork onboard={onboard} />;
  return <LoaderInit text="Setting Up..." />;
}
