import { CardTile } from './CardTile';
import { HomeFeedEmptyTile } from './HomeFeedEmptyTile';
import { SiblingInvitation } from './SiblingInvitation';
import { isRetired } from './useSiblingApp';

export const retirement =
  'Gridiron General will be removed from the Google Play Store on August 15th, 2021.';

/** Invites the members of an app that leaves the store into its sibling. */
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
