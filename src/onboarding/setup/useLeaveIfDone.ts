import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { Lib } from '../../lib/Lib';

/**
 * Leaves the screen when the member can't redeem the first gift card, because they lack the points or have
 * redeemed one already, maybe on another phone. With `fromMenu`, a developer looks at the screen, which then
 * stays.
 */
export function useLeaveIfDone(fromMenu?: boolean) {
  const leaves = fromMenu !== true && isDone();
  const leaveIfDone = useCallback(() => {
    if (leaves) leave();
  }, [leaves]);
  useFocusEffect(leaveIfDone);
}

function isDone() {
  const { CheckPoints, Member, Mentorix } = Lib;
  const mayRedeem = Member.hasMetPointsThreshold() && !CheckPoints.has_redeemed();
  return !mayRedeem && Mentorix.getHomeRoute() !== 'onboarding_completion';
}

function leave() {
  Lib.Member.setHomeRoute(Lib.Member.current);
  Lib.Router.goHome();
}
