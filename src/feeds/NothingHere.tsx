import { Lib } from '../lib/Lib';
import { Empty } from '../ui/Empty';
import { Page } from '../ui/Page';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';

/** Stands in for a tile that no longer exists. If a link opens it as a screen, it leads home. */
export const NothingHere = ({ navigation }: { navigation?: object }) =>
  navigation ? (
    <Page>
      <Empty
        icon="pika|star"
        message="There is nothing to show here right now."
        action={{ text: 'Back to Home', onPress: () => Lib.Router.goHome() }}
      />
    </Page>
  ) : (
    <HomeFeedEmptyTile />
  );
