import { Pressable, StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';
import { DailyStepProgress } from '../DailyStepProgress';

/** Tells how many daily bonuses in a row earn the chosen prize, above the member's streak. */
export function BonusHeader() {
  const { DailyBonus, Modals, Prize, Program, Router } = Lib;
  const color = Program.colors(1);
  const openLevels = () => {
    Modals.close();
    Router.goto('levelsInfo');
  };
  return (
    <View style={styles.header}>
      <Text style={[styles.text, { color }]}>
        Hit your daily bonus{' '}
        <Text style={[styles.days, { color: Program.colors(2) }]}>{Prize.days_to_earn()} days</Text>
      </Text>
      <Text style={[styles.text, { color }]}>in a row to earn your reward fast!</Text>
      <Text style={styles.hint}>Earn 5k every day and watch your bonus grow!</Text>
      <Pressable role="button" aria-label="Daily bonus" onPress={openLevels} style={styles.streak}>
        <DailyStepProgress completed={DailyBonus.currentDayEarned()} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center' },
  text: { fontSize: 16, lineHeight: 22, textAlign: 'center' },
  days: { fontSize: 16, fontWeight: 'bold' },
  hint: { marginVertical: 10, fontSize: 12, opacity: 0.5, textAlign: 'center' },
  streak: { width: Dimensions.SCREEN_WIDTH - 60 },
});
