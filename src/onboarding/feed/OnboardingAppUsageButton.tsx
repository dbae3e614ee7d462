import { useRef, useState } from 'react';
import type { BonusReply } from '../../account/memberAccount';
import { Lib } from '../../lib/Lib';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { noResponseText } from '../../lib/server/response';
import { useAccessRequest } from '../../offers/activities/useAccessRequest';
import { AwesomeButton } from '../../ui/AwesomeButton';

type State = 'needs access' | 'has access' | 'granted';

/** Opens the phone's settings for usage access, and claims the points for it afterwards. */
export function OnboardingAppUsageButton({ points = 0 }: { points?: number }) {
  const [state, setState] = useState<State>('needs access');
  const [isClaiming, setClaiming] = useState(false);
  /** The points were claimed, or are being claimed. */
  const isClaimed = useRef(false);

  const check = async (isPressed = false) => {
    const needsAccess = await Lib.AppUsage.needPermission();
    // The app claims the points by itself after the return from the settings, maybe just before the press.
    if (isClaimed.current) return;
    if (needsAccess) {
      setState('needs access');
      return;
    }
    isClaimed.current = true;
    setState('has access');
    setClaiming(true);
    const body = await Lib.Member.takeOnboardingStep('app_tracking_enabled');
    setClaiming(false);
    const { bonus } = body;
    isClaimed.current =
      bonus?.status === 'granted' && bonus.bonus_name === 'bonus_onboarding_enabled_app_tracking';
    if (isClaimed.current) setState('granted');
    else if (isPressed) Lib.Modals.alert(reasonIn(body), 'Sorry');
    // The new record has the next step.
    if (bonus) Lib.Member.load();
  };
  useTrigger('App.resume', () => check(), { startNow: true });
  // `App.resume` claims the points after the return from the settings.
  const request = useAccessRequest(() => setState('has access'));

  return (
    <AwesomeButton
      text={state === 'needs access' ? 'Enable App Tracking' : 'Redeem Bonus Points'}
      points={points}
      loading={isClaiming}
      disabled={state === 'granted'}
      onPress={state === 'needs access' ? request : () => check(true)}
    />
  );
}

function reasonIn({ bonus, error }: BonusReply) {
  if (error) return error;
  return bonus ? 'These points were paid already.' : noResponseText;
}
