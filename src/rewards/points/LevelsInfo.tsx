import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { Button } from '../../ui/Button';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';
import { DailyStepProgress } from '../DailyStepProgress';
import { InfoRow } from '../InfoRow';

/** Explains the daily bonus, below the member's streak. */
export function LevelsInfo() {
  const { DailyBonus, Program, Router } = Lib;
  const goal = DailyBonus.goal_text();
  const rows = [
    [
      'fontawesome|lightbulb-o',
      'How',
      `Reach ${goal} points and you get a ${DailyBonus.daily_bonus_text()} point bonus!`,
    ],
    [
      'ion|android-time',
      'When',
      `Hit ${goal} points every day for the fastest way to earn rewards!`,
    ],
    [
      'fontawesome|star-o',
      'Where',
      `The bonus will automatically be added to your total points when you reach ${goal} points in one day!`,
    ],
  ] as const;
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <View style={styles.streak}>
        <DailyStepProgress completed={DailyBonus.currentDayEarned()} />
      </View>
      <Text role="heading" style={[styles.title, { color: Program.colors(1) }]}>
        Daily Bonus
      </Text>
      <Text style={styles.text}>Earn {goal} points and receive a bonus!</Text>
      <Button
        text="Keep earning points"
        buttonType="blue"
        style={styles.button}
        onPress={() => Router.goto('home')}
      />
      {rows.map(([icon, title, text]) => (
        <InfoRow key={title} icon={icon} color={Program.colors(2)} title={title}>
          {text}
        </InfoRow>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.offWhite },
  content: { alignItems: 'center', paddingTop: 60, paddingBottom: 40 },
  streak: { width: Dimensions.SCREEN_WIDTH - 60, marginBottom: 60 },
  title: { fontSize: 28, lineHeight: 34, fontWeight: 'bold' },
  text: { marginTop: 10, fontSize: 16 },
  button: { width: 250, marginVertical: 25 },
});
