/*
 * Prompts for a new reward until prize_chosen() is true, and then leaves an empty tile. The button
 * opens the gift cards through Lib.Prize, while the picture of the tab bar below it is a second
 * way to the rewards, with its own press handler.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { Text } from '../ui/Text';
import { CardTile } from '../ui/tiles/CardTile';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { RewardsLocationGuide } from './RewardsLocationGuide';

/** Asks members without a chosen reward to choose one. */
export function SelectRewardTile() {
  // Asked on each render and stored nowhere, so the tile comes back as soon as a render finds no
  // chosen reward.
  if (Lib.CheckPoints.prize_chosen()) return <HomeFeedEmptyTile />;
  return (
    <View testID="SelectRewardTileView">
      <CardTile
        icon="gift_outline"
        title="Time For a New Reward!"
        subtitle="Select your next reward so that we can keep you updated on how close you are."
      >
        <AwesomeButton
          text="Select A New Reward"
          style={styles.button}
          onPress={() => Lib.Prize.openGiftCards('select_reward_tile')}
        />
        <RewardsLocationGuide />
        <Text style={styles.hint}>
          If you need to view your claim code again, you can find your past rewards in the
          <Text style={styles.bold}> Trophy Room </Text>
          in the main menu.
        </Text>
      </CardTile>
    </View>
  );
}

/**
 * bold belongs to a Text nested inside the hint, so that it flows with the sentence. That inner
 * text carries its own spaces, because JSX drops the line breaks around it.
 */
const styles = StyleSheet.create({
  button: { width: Dimensions.SCREEN_WIDTH - 80 },
  hint: { marginTop: 20, color: Colors.gray6, lineHeight: 20, textAlign: 'center' },
  bold: { color: Colors.gray6, fontWeight: 'bold' },
});
