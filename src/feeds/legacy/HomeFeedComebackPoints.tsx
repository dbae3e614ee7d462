/*
 * Lets a member collect points at intervals. The state of the current level comes from
 * comebackLevel: either the points are available, or a countdown runs to endAt. The same flag
 * selects the text, the look of the button and its test ID.
 */
import { StyleSheet } from 'react-native';
import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { Button } from '../../ui/Button';
import { Countdown } from '../../ui/Countdown';
import { Text } from '../../ui/Text';
import { HomeFeedTileStyles } from '../../ui/tiles/HomeFeedTile';
import { collectComebackPoints, comebackLevel } from './comebackLevels';
import { LegacyTile, restingButton } from './LegacyTile';

/** Pays new members each time they come back. */
export function HomeFeedComebackPoints() {
  // Day 7 is still included, and so are points equal to the onboarding points. Because the
  // comparison is negated, an age that is not a number keeps the tile visible, which age <= 7
  // would not.
  const isShown =
    !(Lib.Member.age() > 7) && toPoints(Lib.Member.current.xp) <= Lib.Member.onboardingPoints();
  // The countdown has endAt as its key, so a new end time mounts a fresh countdown instead of
  // updating the old one.
  const { points, endAt, isAvailable } = comebackLevel();
  return (
    <LegacyTile
      tag="COMEBACK"
      isShown={isShown}
      title="Comeback Points"
      testID="ComebackPointsTile"
    >
      {isAvailable ? (
        <Text style={HomeFeedTileStyles.p}>Keep coming back for more points.</Text>
      ) : (
        <Countdown
          key={endAt}
          end_at={endAt}
          prepend="Come back in "
          append={` for +${points} more points`}
          style={[HomeFeedTileStyles.p, styles.countdown]}
        />
      )}
      <Button
        text="Collect My Points"
        buttonType="green"
        points={points}
        {...(!isAvailable && restingButton)}
        onPress={collectComebackPoints}
        testID={`Comeback ${isAvailable ? 'Available' : 'Unavailable'} Button`}
      />
    </LegacyTile>
  );
}

const styles = StyleSheet.create({
  // With hours, larger text wouldn't fit into one line on narrow phones.
  countdown: { fontSize: 14 },
});
