import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { ProgressCircle } from '../../ui/ProgressCircle';
import { Text } from '../../ui/Text';

/** Shows members without orders their progress towards the chosen prize. */
export function NoRedemptions() {
  const color = { color: Theme.text() };
  const link = [styles.bold, styles.link, color];
  return (
    <View testID="Redemptions Empty" style={styles.column}>
      <Text role="heading" style={[styles.title, color]}>
        What?! You haven't earned any rewards!
      </Text>
      <ProgressCircle
        size={200}
        value={Lib.Prize.progress()}
        maxValue={100}
        barWidth={10}
        barColor={[Colors.green]}
        rimColor="#dfdfdf"
      />
      <Text style={[styles.text, color]}>
        <Text style={[styles.bold, color]}>Hit {Lib.DailyBonus.goal_text()} points every day</Text>{' '}
        for the{'\n'}quickest way to redeem your reward.
      </Text>
      <Text style={[styles.text, color]}>
        Check out{' '}
        <Text style={link} onPress={() => Lib.Prize.openGiftCards('redemptions')}>
          other rewards
        </Text>{' '}
        if you{'\n'}don't like waiting!
      </Text>
      <Text style={[styles.text, color]}>
        <Text style={[styles.bold, color]}>Need Help?</Text>{' '}
        <Text style={link} onPress={() => Lib.Zendesk.showHelpCenter()}>
          Check out our FAQs
        </Text>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  title: {
    marginBottom: 30,
    fontSize: 22,
    lineHeight: 28,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  text: { marginBottom: 20, fontSize: 16, lineHeight: 24, textAlign: 'center' },
  bold: { fontSize: 16, fontWeight: 'bold' },
  link: { textDecorationLine: 'underline' },
});
