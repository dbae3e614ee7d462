import { Lib } from '../../lib/Lib';

/** Who has redeemed or spent the points of the first gift card, or has not earned them, has another home. */
export function leaveIfDone() {
  const { CheckPoints, Member, Mentorix, Router } = Lib;
  const mayRedeem = Member.hasMetPointsThreshold() && !CheckPoints.has_redeemed();
  if (mayRedeem || Mentorix.getHomeRoute() === 'onboarding_completion') return;
  Member.setHomeRoute(Member.current);
  Router.goHome();
}
