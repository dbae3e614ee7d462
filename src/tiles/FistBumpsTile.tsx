import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { FeaturedRedemption } from '../rewards/drawings/FeaturedRedemption';
import { SVG } from '../ui/icons/SVG';
import { PlainTile } from '../ui/tiles/PlainTile';

/** A fist bump for a member who has just redeemed a reward, which earns a few points. */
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
