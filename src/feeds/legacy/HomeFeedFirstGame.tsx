/*
 * Offers up to nine apps to a member whose tile step is first_game, with a button to the full
 * list. The grid is shared with HomeFeedNewApps.
 */
import { Lib } from '../../lib/Lib';
import { Button } from '../../ui/Button';
import { Offers } from './HomeFeedNewApps';
import { LegacyTile } from './LegacyTile';

/** The first app to install. */
export function HomeFeedFirstGame() {
  // HomeFeedNewApps compares the same step with new_apps, so at most one of the two tiles is
  // shown.
  const isShown = Lib.CheckPoints.orbexaTileStep() === 'first_game';
  return (
    <LegacyTile
      tag="PLAY GAMES"
      isShown={isShown}
      title="Try your first game"
      text="This is the fastest way to earn points."
      testID="FirstGameTile"
    >
      <Offers limit={9} />
      <Button
        text="View More Games"
        buttonType="blue"
        onPress={() => Lib.Router.goto('more_apps', { source: 'home_feed_first_game' })}
      />
    </LegacyTile>
  );
}
