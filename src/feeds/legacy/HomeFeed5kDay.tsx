/*
 * Combines two views of the daily bonus in one tile: a bar with today's percentage from Lib.Member
 * and a row of steps fed by Lib.DailyBonus. Both are read anew on each render and nothing is kept
 * here.
 */
import { StyleSheet } from 'react-native';
import { Lib } from '../../lib/Lib';
import { DailyStepProgress } from '../../rewards/DailyStepProgress';
import { ProgressBar } from '../../ui/ProgressBar';
import { Text } from '../../ui/Text';
import { HomeFeedTileStyles } from '../../ui/tiles/HomeFeedTile';
import { contentWidth, LegacyTile } from './LegacyTile';

/** The progress to today's 5,000 points, and the streak of days with that many. */
export function HomeFeed5kDay() {
  // The flag only goes to the frame. The values below are computed even while it is false, so they
  // have to work for members before phase 2 too.
  const isShown = Lib.CheckPoints.phase2Enabled();
  const percent = Lib.Member.percentToday();
  return (
    <LegacyTile
      tag="5K/DAY"
      isShown={isShown}
      title="Daily Bonus"
      text="Earn 5,000 points a day for a growing bonus."
      testID="FiveKDayTile"
    >
      <ProgressBar percent={percent} style={styles.bar} testID="5K/Day ProgressBar" />
      <Text style={[HomeFeedTileStyles.p, styles.text]}>
        Don't miss a day! Or your bonus starts over.
      </Text>
      <DailyStepProgress
        completed={Lib.DailyBonus.currentDayEarned()}
        testID="5K/Day DailyStepProgress"
      />
    </LegacyTile>
  );
}

const styles = StyleSheet.create({
  bar: { width: contentWidth, height: 20, marginVertical: 15 },
  text: { marginBottom: 15 },
});
