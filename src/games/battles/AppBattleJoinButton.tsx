import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { phoneTime } from '../../lib/server/serverClock';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { CountdownTicker } from '../../ui/CountdownTicker';
import { Dimensions } from '../../ui/Dimensions';
import { LoadingDots } from '../../ui/LoadingDots';
import { Text } from '../../ui/Text';
import { useBattleHour } from './useBattleHour';

interface Props {
  onPress: () => void;
  /** The member has used all turns. */
  isPlayedOut?: boolean;
  /** The button was pressed, and the app is being looked for. */
  isOpening?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The button that leads into a battle, with the time left until the battle ends. */
export function AppBattleJoinButton({ isPlayedOut, isOpening, containerStyle, ...button }: Props) {
  const end = phoneTime(useBattleHour());
  const textColor = Colors.textOn(faceColor());
  const text = [styles.text, { color: textColor }];
  return (
    <AwesomeButton
      colorOf={faceColor}
      style={styles.size}
      containerStyle={[styles.button, isPlayedOut && styles.faded, containerStyle]}
      {...button}
    >
      <View style={styles.face}>
        {isOpening ? (
          <LoadingDots prepend="Just a moment" style={text} />
        ) : (
          <Text style={text}>Join The Battle!</Text>
        )}
        <CountdownTicker
          key={end.getTime()}
          hourly
          end_at={end}
          backgroundColor={boxColor()}
          colonColor={textColor}
        />
      </View>
    </AwesomeButton>
  );
}

const faceColor = () =>
  Colors.readableBackground(Colors.programButtonType(false, true, Lib.Program.is('gleam-play')));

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
    // Larger text wouldn't fit beside the countdown on narrow phones.
    fontSize: 17,
    lineHeight: 22,
    fontWeight: 'bold',
    textAlign: 'center',
  },
});
