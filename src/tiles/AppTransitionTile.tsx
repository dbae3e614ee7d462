import { SiblingInvitation } from '../offers/siblingApp/SiblingInvitation';
import { isRetired, retirement } from '../offers/siblingApp/useSiblingApp';
import { CardTile } from '../ui/tiles/CardTile';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';

/** Invites members to move to a new app when this edition leaves the store. */
export const AppTransitionTile = () =>
  isRetired() ? (
    <CardTile
      icon="mega_phone_outline"
      iconSize={70}
      title={retirement}
      testID="AppTransitionTileView"
    >
      <SiblingInvitation />
    </CardTile>
  ) : (
    <HomeFeedEmptyTile />
  );
