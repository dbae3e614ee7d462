import { View } from 'react-native';
import { SiblingInvitation } from '../../offers/siblingApp/SiblingInvitation';
import { isRetired, retirement } from '../../offers/siblingApp/useSiblingApp';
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
