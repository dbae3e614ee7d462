/*
 * A plain link to the hourly prize: an icon, two lines of text and a button that passes its source
 * along.
 */
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { Button } from '../../ui/Button';
import { RERiri } from '../../ui/icons/RERiri';
import { LegacyTile } from './LegacyTile';

export function HomeFeedHourlyPrize() {
  // The same condition as for the fist bumps: phase 2, but not a prerelease on iOS.
  const isShown = Lib.CheckPoints.phase2Enabled() && !Lib.Feature.iosPrerelease();
  return (
    <LegacyTile
      tag="HOURLY PRIZE"
      isShown={isShown}
      icon={<RERiri name="clock" size={45} color={Colors.gray2} />}
      title="Hourly Prize"
      text="Enter to win new prizes every hour"
    >
      <Button
        text="Check it out"
        buttonType="blue"
        onPress={() => Lib.Router.goto('hourly_prize', { source: 'home_feed_hourly_prize' })}
      />
    </LegacyTile>
  );
}
