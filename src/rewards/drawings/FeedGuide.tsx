/*
 * Renders a card that advertises the training camp and disappears once the guide is complete. One
 * percentage from Lib.Guide decides both whether the card is there and how far its bar is filled.
 * The button hands MyProgress to Lib.Modals, so the details open in a modal window and not as a
 * route.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { Button } from '../../ui/Button';
import { Dimensions } from '../../ui/Dimensions';
import { RERiri } from '../../ui/icons/RERiri';
import { onPage } from '../../ui/onPage';
import { ProgressBar } from '../../ui/ProgressBar';
import { Text } from '../../ui/Text';
import { Card } from '../catalogue/Card';
import { MyProgress } from './MyProgress';

/** Shows the progress in the training camp until all steps are done. */
export function FeedGuide() {
  const percent = Lib.Guide.completedPercentage();
  // Renders nothing from 100 on, so at 99 the card is still there with an almost full bar.
  if (percent >= 100) return null;
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <RERiri name="checkcli" size={30} color="black" />
        <View style={styles.texts}>
          <Text role="heading" style={styles.title}>
            TRAINING CAMP
          </Text>
          <Text>Learn to get the most out of your experience.</Text>
        </View>
        <Button
          text="Open"
          buttonType="green"
          size="small"
          style={styles.button}
          onPress={() => Lib.Modals.component(<MyProgress />)}
        />
      </View>
      <ProgressBar
        percent={percent}
        fillColor={Colors.green}
        backgroundColor={Colors.lightGray}
        style={styles.bar}
      />
    </Card>
  );
}

export const FeedGuideScreen = onPage(FeedGuide);

/**
 * On a screen 390 wide the bar gets 330. The card's own padding, 15 on each side, accounts for 30
 * of the 60 taken off.
 */
const styles = StyleSheet.create({
  card: { padding: 15, backgroundColor: '#ecf9ef' },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 12 },
  texts: { flex: 1 },
  title: { color: 'black', fontSize: 16, fontWeight: 'bold' },
  button: { width: 80, marginTop: 0 },
  bar: { width: Dimensions.SCREEN_WIDTH - 60, marginTop: 12 },
});
