import { Lib } from '../lib/Lib';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { PlainTile } from '../ui/tiles/PlainTile';

/** Invites members to enter the hourly drawing. */
export const HourlyPrizeTile = () => (
  <PlainTile
    icon="gift"
    title="Win The Hourly Prize"
    subtitle={
      'Every hour, we select a random winner to\nreceive enough points for a $5 gift card!\nJust take a survey to enter!'
    }
    testID="HourlyPrizeTileView"
  >
    <AwesomeButton
      text="Enter To Win!"
      icon="reriri|clock"
      points={45_000}
      max
      style={{ width: Dimensions.SCREEN_WIDTH - 80 }}
      onPress={() => Lib.Router.goto('hourly_prize', { source: 'hourly_prize_tile' })}
    />
  </PlainTile>
);
