import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import type { Offer } from '../../lib/OfferModel';
import { TimeHelper } from '../../lib/TimeHelper';
import { useTrigger } from '../../lib/useTrigger';
import { InstallButton } from '../../offers/store/InstallButton';
import { AppAvailability } from '../../platform/appAvailability';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { CountdownTicker } from '../../ui/CountdownTicker';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';
import type { BattleRecord } from './records';

interface Props {
  battle: BattleRecord;
  /** No turn is left: the app opens no more. */
  isPlayedOut?: boolean;
  /** Takes the place of opening the battle's app. */
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Opens the app of a battle, which has to be installed first, and shows how long the battle lasts. */
export function AppBattleJoinButton({
  battle,
  isPlayedOut = false,
  onPress,
  containerStyle,
  testID,
}: Props) {
  const { isFocused } = useNavigation();
  const [end] = useState(TimeHelper.endOfHour);
  /** Of the app, once it has turned out to be missing. */
  const [offer, setOffer] = useState<Offer>();
  const app = battle.series.app_id ?? '';
  const checkApp = () => {
    if (offer) AppAvailability.checkInstalled(app, () => setOffer(undefined), ignore);
  };
  useTrigger('App.resume', checkApp, { skipIfFired: true });

  const findOffer = async () => {
    const found = await Lib.Battle.offer(battle);
    const installed = installOnIPhone(found);
    if (found && !installed) setOffer(found);
    else if (!isFocused()) return;
    else if (installed) Lib.Orbexa.Usage.onAppMissing(installed);
    else Lib.Modals.alert('We could not find the app. Please try again later.', battle.title);
  };
  const play = () => {
    if (!isPlayedOut) AppAvailability.launchApp(app, ignore, findOffer);
  };

  if (offer && !installOnIPhone(offer)) {
    return <InstallButton offer={offer} appBattle points={battle.reward_points} />;
  }
  const letters = Colors.lettersOn(faceColor());
  return (
    <AwesomeButton
      colorOf={faceColor}
      style={styles.size}
      containerStyle={[styles.button, isPlayedOut && styles.faded, containerStyle]}
      onPress={onPress ?? play}
      testID={testID}
    >
      <View style={styles.face}>
        <Text style={[styles.text, { color: letters }]}>Join The Battle!</Text>
        <CountdownTicker hourly end_at={end} backgroundColor={boxColor()} colonColor={letters} />
      </View>
    </AwesomeButton>
  );
}

const ignore = () => {};

/** An iPhone does not tell which apps are on it, but the offer network knows what was installed. */
const installOnIPhone = (offer?: Offer) =>
  Lib.Build.isIOS() ? Lib.Orbexa.Install.forOffer(offer) : null;

const faceColor = () => Colors.programButtonType(false, true, Lib.Program.is('gleam-play'));

function boxColor() {
  if (Lib.Program.is('gleam-play')) return Colors.gpGreen;
  return Lib.Program.is('my-lustre-perks') ? Colors.lpPinkDark : Colors.getGold();
}

const styles = StyleSheet.create({
  size: { width: Dimensions.SCREEN_WIDTH - 30, height: 70 },
  button: { marginVertical: 20 },
  faded: { opacity: 0.5 },
  face: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 10,
    paddingHorizontal: 8,
  },
  text: {
    flexShrink: 1,
    // On narrow phones too it fits beside the time.
    fontSize: 17,
    lineHeight: 22,
    fontWeight: 'bold',
    textAlign: 'center',
  },
});
