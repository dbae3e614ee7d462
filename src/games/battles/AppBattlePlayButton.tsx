import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Lib } from '../../lib/Lib';
import type { Offer } from '../../lib/records/OfferModel';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { InstallButton } from '../../offers/store/InstallButton';
import { AppAvailability } from '../../platform/appAvailability';
import { SettlingView } from '../../ui/SettlingView';
import { AppBattleJoinButton } from './AppBattleJoinButton';
import type { BattleRecord } from './records';

interface Props {
  battle: BattleRecord;
  /** The member has used all turns, so the button no longer opens the app. */
  isPlayedOut: boolean;
}

/** Opens the app of a battle. If it isn't installed, the button offers to install it. */
export function AppBattlePlayButton({ battle, isPlayedOut }: Props) {
  const { isFocused } = useNavigation();
  /** The offer to install the app, if it isn't on the phone. */
  const [offer, setOffer] = useState<Offer>();
  const [isOpening, setOpening] = useState(false);
  const app = battle.series.app_id ?? '';

  const play = () => {
    if (!isPlayedOut && !isOpening) AppAvailability.launchApp(app, ignore, findOffer);
  };
  const findOffer = async () => {
    setOpening(true);
    const found = await Lib.Battle.offer(battle);
    setOpening(false);
    const installed = installOnIPhone(found);
    if (found && !installed) setOffer(found);
    else if (!isFocused()) return;
    else if (installed) Lib.Orbexa.Usage.onAppMissing(installed);
    else Lib.Modals.alert('We could not find the app. Please try again later.', battle.title);
  };
  const checkInstalled = () => {
    if (offer) AppAvailability.checkInstalled(app, () => setOffer(undefined), ignore);
  };
  useTrigger('App.resume', checkInstalled);

  return offer && !installOnIPhone(offer) ? (
    // It replaces the button that was just pressed, so a double press must not reach it.
    <SettlingView>
      <InstallButton offer={offer} appBattle points={battle.reward_points} />
    </SettlingView>
  ) : (
    <AppBattleJoinButton isPlayedOut={isPlayedOut} isOpening={isOpening} onPress={play} />
  );
}

const ignore = () => {};

/** iPhones don't list their apps, but the offer network knows which ones the member has installed. */
const installOnIPhone = (offer?: Offer) =>
  Lib.Build.isIOS() ? Lib.Orbexa.Install.forOffer(offer) : null;
