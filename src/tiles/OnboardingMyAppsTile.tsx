/*
 * Lists the installed apps with a button to 'myapps', or leaves an empty tile while there are too
 * few. The threshold asks installCount(), whereas the subtitle and the pages both read
 * installedApps.
 */
import { Lib } from '../lib/Lib';
import { pluralize } from '../lib/records/pluralize';
import { AppPages } from '../offers/browsing/AppPages';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { PlainTile } from '../ui/tiles/PlainTile';

/** Shows a new member's apps in pages of nine, as soon as there are three. */
export function OnboardingMyAppsTile() {
  const { Network } = Lib.Orbexa;
  // Two installs still give the empty tile. Nothing is remembered, so the tile also goes away
  // again if a later render finds the count back below three.
  if (Network.installCount() < 3) return <HomeFeedEmptyTile />;
  return (
    <PlainTile
      title="Your Installed Apps"
      subtitle={`You have ${pluralize(Network.installedApps.length, 'app')} currently installed.`}
      testID="OnboardingMyAppsTileView"
    >
      <AppPages apps={Network.installedApps} width={Dimensions.SCREEN_WIDTH - 50} />
      <AwesomeButton
        text="See All My Apps"
        onPress={() => Lib.Router.goto('myapps', { source: 'onboarding_my_apps_tile' })}
      />
    </PlainTile>
  );
}
