import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { Button } from '../../ui/Button';
import { Dimensions } from '../../ui/Dimensions';
import { onPage } from '../../ui/onPage';
import { ProgressCircle } from '../../ui/ProgressCircle';
import { Text } from '../../ui/Text';
import { DayBurst } from '../DayBurst';
import { goalPicture } from '../goalPicture';
import { prizeKinds } from '../prizeKinds';

/** The progress towards the chosen prize, with a button to order it. */
export function PrizeProgress({ rimColor = 'white' }: { rimColor?: string }) {
  const { CheckPoints, Prize, Router } = Lib;
  const hasPrize = CheckPoints.prize_chosen();
  const prize = Prize.chosen();
  const progress = Prize.progress();
  const color = { color: Theme.text() };
  const open = () =>
    hasPrize ? Router.goto('prize', { prize }) : Prize.openGiftCards('prize_progress');

  return (
    <View style={styles.container}>
      <Pressable role="button" aria-label={prize.name || 'Choose a reward'} onPress={open}>
        <ProgressCircle
          size={0.6 * Dimensions.SCREEN_WIDTH}
          value={progress}
          maxValue={100}
          barWidth={7}
          barColor={[Colors.green]}
          labelColor={Colors.green}
          rimColor={rimColor}
          image={goalPicture()}
        />
        <DayBurst points={Prize.cost(prize)} />
      </Pressable>
      {progress >= 100 ? (
        <Button
          text="Redeem Now"
          buttonType="green"
          style={styles.button}
          onPress={() => Prize.redeem()}
        />
      ) : (
        <>
          <Button
            text="More Rewards"
            buttonType="green"
            size="small"
            style={styles.button}
            onPress={() => Prize.openGiftCards()}
          />
          <Text style={[styles.title, color]}>Redeem some rewards in days!</Text>
          <Text style={[styles.text, color]}>{prizeKinds()}</Text>
        </>
      )}
    </View>
  );
}

export const PrizeProgressScreen = onPage(PrizeProgress);

const styles = StyleSheet.create({
  container: { alignItems: 'center', padding: 15 },
  button: { width: 250, marginTop: 0 },
  title: { marginTop: 15, fontSize: 16, textAlign: 'center' },
  text: { marginTop: 4, fontSize: 13, textAlign: 'center' },
});
