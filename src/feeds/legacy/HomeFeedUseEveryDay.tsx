/*
 * Shows the progress of a streak and one of three buttons: a resting one until points are earned
 * today, one for claiming, and a resting one with tomorrow's points. All values come from one call
 * of streakBonus() per render. The press passes nothing on, because claimStreakBonus() computes
 * the bonus again and refuses a second claim.
 */
import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { Button } from '../../ui/Button';
import { StepProgress } from '../../ui/StepProgress';
import { Text } from '../../ui/Text';
import { HomeFeedTileStyles } from '../../ui/tiles/HomeFeedTile';
import { contentWidth, LegacyTile, restingButton } from './LegacyTile';
import { claimStreakBonus, streakBonus, streakDays } from './streakBonus';

/** Pays new members for each day in a row on which they earn points. */
export function HomeFeedUseEveryDay() {
  // The negation matters if the age isn't known: a comparison with undefined or NaN is false, so
  // the tile shows. Age 4 still shows it, age 5 doesn't.
  const isShown = !(Lib.Member.age() >= 5);
  const bonus = streakBonus();
  // `points` ignores whether anything was earned today, so `hasEarned` has to be tested first
  // below. After the claim of day 2, `points` is 0 and `pointsTomorrow` is 1,000.
  const { day, hasEarned, points, pointsTomorrow } = bonus;
  return (
    <LegacyTile
      tag="USE DAILY"
      isShown={isShown}
      title="Use Every Day"
      text="Get a bigger bonus each day in a row you earn points. Miss a day and start over 😢"
      testID="UseDailyTile"
    >
      <Text style={[HomeFeedTileStyles.p, styles.note]}>* Only available for your first week</Text>
      <View style={styles.days}>
        <StepProgress
          steps={streakDays}
          completed={streakDays.slice(0, day)}
          width={contentWidth}
        />
      </View>
      {!hasEarned ? (
        <Button text="Earn points to unlock today's bonus" {...restingButton} />
      ) : points ? (
        <Button
          text="Claim Bonus Points"
          buttonType="green"
          points={points}
          onPress={claimStreakBonus}
        />
      ) : (
        <Button text="Come back tomorrow!" points={pointsTomorrow} {...restingButton} />
      )}
      {Lib.Member.isDeveloper() && <DevLine {...bonus} />}
    </LegacyTile>
  );
}

function DevLine({ day, hasEarned, points }: ReturnType<typeof streakBonus>) {
  // The name must match the event that claimStreakBonus() tracks for the day.
  const hasFired = Lib.CheckPoints.has_fired_event(`every_day_bonus_${day}`);
  // This sets no state, so new values appear only with a later render.
  const checkAgain = () => {
    Lib.Targeting.load();
    Lib.DailyBonus.init();
  };
  return (
    <View style={styles.dev}>
      <Text>
        {/* For developers, `last_at` stays empty, because they can claim the bonus again. */}
        {`[DEV] days: ${day}, last_at: , has_fired_event: ${hasFired ? 'TRUE' : ''}, points_available: ${points}, has_earned_today: ${hasEarned ? 'TRUE' : ''}`}
      </Text>
      <Text style={styles.bold} onPress={checkAgain}>
        Check Again
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  note: { fontSize: 14 },
  days: { marginTop: -30 },
  dev: { marginTop: 10 },
  bold: { fontWeight: 'bold' },
});
