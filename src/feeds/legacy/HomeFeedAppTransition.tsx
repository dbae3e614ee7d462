import { View } from 'react-native';
import { retirement } from '../../tiles/AppTransitionTile';
import { SiblingInvitation } from '../../tiles/SiblingInvitation';
import { isRetired } from '../../tiles/useSiblingApp';
import { LegacyTile } from './LegacyTile';

/** The same as `AppTransitionTile`, in the frame of the older feeds. */
export const HomeFeedAppTransition = () => (
  <LegacyTile
    tag="KEEP PLAYING"
    isShown={isRetired()}
    title={retirement}
    isCentered
    testID="AppTransitionTileView"
  >
    <View style={{ alignItems: 'center' }}>
      <SiblingInvitation hint="Please install via the link below and you will automatically be connected to your existing account and can continue earning." />
    </View>
  </LegacyTile>
);
