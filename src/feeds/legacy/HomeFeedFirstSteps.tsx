/*
 * Renders one of three welcome guides from a table, chosen by the guide property. Each entry holds
 * its texts, its steps, the event to track and its own condition for being shown. A press on the
 * button tracks the event and reveals the numbered steps below it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { Button } from '../../ui/Button';
import { Text } from '../../ui/Text';
import { HomeFeedTileStyles } from '../../ui/tiles/HomeFeedTile';
import { LegacyTile } from './LegacyTile';

/**
 * To add a guide, add an entry to the table below. The type of the guide property follows from its
 * keys.
 */
interface Guide {
  title: string;
  text: string;
  /** Steps that begin with a star are highlighted. */
  steps: readonly string[];
  event: string;
  /**
   * A function, because the answer depends on the member and has to be read at render time, not
   * when the module loads.
   */
  isShown: () => boolean;
}

/**
 * True while the age is 0, so guides A and B disappear once it reaches 1.
 */
const isFirstDay = () => Lib.Member.age() <= 0;

const guides = {
  A: {
    title: 'Instantly earn a free reward',
    text: 'It takes under 10 minutes',
    steps: [
      'Try your first game',
      'Install, open and play for a few minutes ',
      '*Return to our app',
      'Install, open and play a second game',
      '*Return to our app',
      'Collect your free reward (team sticker)',
      'Keep going for a free $5 gift card',
      '*Return Tomorrow for more specials',
    ],
    event: 'test_welcome_tile_a_press',
    isShown: isFirstDay,
  },
  B: {
    title: 'Earn free exclusive reward',
    text: 'It takes under 10 minutes',
    steps: [
      'Select an app you like from below',
      'Install, open and play a few minutes ',
      '*Return to our app',
      'Repeat and follow the instructions on the tile',
      'Redeem your free reward',
      'Keep going for another free reward',
      '*Return Tomorrow for more specials',
    ],
    event: 'test_welcome_tile_b_press',
    isShown: isFirstDay,
  },
  post_sticker: {
    title: 'You want to earn more free stuff?',
    text: 'This takes under 30 minutes',
    steps: [
      'Keep installing apps to earn $5 gift card',
      'Collect Comeback Points to earn free gear',
      'Play trivia for points towards free gear',
      'Collect Comeback Points again',
      'Choose the reward you want to earn next',
      '*Return tomorrow for more points!',
    ],
    event: 'test_welcome_tile_post_sticker_press',
    // Unlike the other two, this guide doesn't depend on age: it stays until the first redemption.
    isShown: () => !Lib.CheckPoints.has_redeemed(),
  },
} satisfies Record<string, Guide>;

/** Promises a reward. When pressed, it lists the steps to it. */
export function HomeFeedFirstSteps({ guide }: { guide: keyof typeof guides }) {
  // The key must exist in the table, which the type ensures.
  const { title, text, steps, event, isShown } = guides[guide];
  // Kept in the component only, so the steps are folded again after the tile has been unmounted.
  const [isStarted, setStarted] = useState(false);
  // The button stays after the first press. Pressing it again tracks the event once more but
  // changes nothing on the screen.
  const start = () => {
    Lib.Event.track(event);
    setStarted(true);
  };
  // The number comes from the position and the star is removed: '*Return to our app' at index 2
  // becomes a bold "3. Return to our app". Only the first star of a step is removed.
  return (
    <LegacyTile tag="WELCOME" isShown={isShown()} title={title} text={text}>
      <Button text="Get Started" buttonType="blue" onPress={start} />
      {isStarted && (
        <View style={styles.steps}>
          {steps.map((step, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: steps have no id and never change their order
            <Text key={index} style={[HomeFeedTileStyles.p, step.startsWith('*') && styles.bold]}>
              {`${index + 1}. ${step.replace('*', '')}`}
            </Text>
          ))}
        </View>
      )}
    </LegacyTile>
  );
}

const styles = StyleSheet.create({
  steps: { marginTop: 15, rowGap: 4 },
  bold: { fontWeight: 'bold' },
});
