import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { FeaturedRedemption } from '../rewards/drawings/FeaturedRedemption';
import { SVG } from '../ui/icons/SVG';
import { PlainTile } from '../ui/tiles/PlainTile';

/** Lets the member earn a few points with a fist bump for someone who has just redeemed a reward. */
export const FistBumpsTile = () => (
  <PlainTile
    icon={
      <SVG
        name="fistbump"
        size={140}
        fills={[Colors.getGold(), Theme.text(), Theme.text()]}
        style={{ marginBottom: -20 }}
      />
    }
    title="Bump It"
    subtitle="Show you're a team player!"
    testID="FistBumpsTileView"
  >
    <FeaturedRedemption tile textColor={Theme.text()} buttonType={Colors.programButtonType()} />
  </PlainTile>
);
