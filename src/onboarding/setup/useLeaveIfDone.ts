import { useFocusEffect } from '@react-navigation/native';
import { Lib } from '../../lib/Lib';

/**
 * Leaves the screen when the member can't redeem the first gift card, because they lack the points or have
 * redeemed one already. With `fromMenu`, a developer looks at the screen, which then stays.
 */
export const useLeaveIfDone = (fromMenu?: boolean) =>
  useFocusEffect(fromMenu === true ? stay : leaveIfDone);

const stay = () => {};

function leaveIfDone() {
  const { CheckPoints, Member, Mentorix, Router } = Lib;
  const mayRedeem = Member.hasMetPointsThreshold() && !CheckPoints.has_redeemed();
  if (mayRedeem || Mentorix.getHomeRoute() === 'onboarding_completion') return;
  Member.setHomeRoute(Member.current);
  Router.goHome();
}
