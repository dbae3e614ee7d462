import { Assets } from '../../account/Assets';
import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/server/useServerData';
import type { OfferwallStatement } from '../../platform/offerwall';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    offerwall: OfferwallStatement & { canShow: boolean };
  }
}

/** Starts the offerwall and loads the member's points. Each return to the app restarts it. */
export const useOfferwall = (isWanted: boolean) =>
  useServerData(['offerwall'], startOfferwall, {
    enabled: isWanted && !Lib.Build.isIOS() && !Lib.Member.anonymous(),
    refreshOn: ['advertising_id.changed'],
  });

async function startOfferwall() {
  const { Adjoe, Developer, Event } = Lib;
  if (!(await Adjoe.start())) {
    Developer.toastMessage('Adjoe: initialization error');
    return undefined;
  }
  Adjoe.setProfile();
  const [canShow, statement] = await Promise.all([
    Adjoe.canShowOfferwall(),
    Adjoe.requestRewards(),
  ]);
  if (canShow === undefined || !statement) return undefined;
  Event.track('adjoe_bank_statement', {
    total_points: statement.reward,
    available_points: statement.available_for_payout,
    spent_points: statement.already_spent,
  });
  return { ...statement, canShow };
}

/** Opens the offerwall from a button. */
export function openOfferwall() {
  Lib.Event.track('adjoe_opened');
  Lib.Adjoe.showOfferwall();
}

export const offerwallPicture = () =>
  Assets.img(`extended-play-${Lib.Feature.isAvailable('gear') ? 'gear' : 'giftcard'}.png`);
