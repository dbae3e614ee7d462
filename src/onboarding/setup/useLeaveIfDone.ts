import { useFocusEffect } from '@react-navigation/native';
import { Lib } from '../../lib/Lib';

/**
 * Who has redeemed or spent the points of the first gift card, or has not earned them, has another home.
 * `fromMenu`: developers look at the screen whatever they have.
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
