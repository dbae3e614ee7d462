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
  /** No turn is left: the app opens no more. */
  isPlayedOut: boolean;
}

/** Opens the app in which a battle is fought. Where it is missing, it is installed first. */
export function AppBattlePlayButton({ battle, isPlayedOut }: Props) {
  const { isFocused } = useNavigation();
  /** Of the app, once it has turned out to be missing. */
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
  useTrigger('App.resume', checkInstalled, { skipIfFired: true });

  return offer && !installOnIPhone(offer) ? (
    // It comes in the place of the one that was just pressed.
    <SettlingView>
      <InstallButton offer={offer} appBattle points={battle.reward_points} />
    </SettlingView>
  ) : (
    <AppBattleJoinButton isPlayedOut={isPlayedOut} isOpening={isOpening} onPress={play} />
  );
}

const ignore = () => {};

/** An iPhone does not tell which apps are on it, but the offer network knows what was installed. */
const installOnIPhone = (offer?: Offer) =>
  Lib.Build.isIOS() ? Lib.Orbexa.Install.forOffer(offer) : null;
