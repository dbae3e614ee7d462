import { ScrollView, View } from 'react-native';
import { Lib } from '../lib/Lib';
import { Util } from '../lib/Util';
import { useRedraw } from '../lib/useRedraw';
import { openOffer } from '../offers/openOffer';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { AppGrid } from './AppGrid';
import { counted } from './counted';
import { HomeFeedEmptyTile } from './HomeFeedEmptyTile';
import { PlainTile } from './PlainTile';

/** What a plain tile leaves for its content. */
const width = Dimensions.SCREEN_WIDTH - 50;

/** The apps of a member who has three or more, nine at a time. */
export function OnboardingMyAppsTile() {
  useRedraw('OrbexaNetwork.getInstalledApps.complete');
  const { Network } = Lib.Orbexa;
  if (Network.installCount() < 3) return <HomeFeedEmptyTile />;
  return (
    <PlainTile
      title="Your Installed Apps"
      subtitle={`You have ${counted(Network.installedApps.length, 'app')} currently installed.`}
      testID="OnboardingMyAppsTileView"
    >
      <ScrollView horizontal pagingEnabled showsHorizontalScrollIndicator={false} style={{ width }}>
        {Util.chunk(Network.installedApps, 9).map((page) => (
          <View key={page[0]?.id} style={{ width }}>
            <AppGrid
              offers={page.flatMap(({ offer }) => offer ?? [])}
              tile_size={Dimensions.SCREEN_WIDTH / 4}
              showPoints={false}
              name="InstalledApp"
              onPress={(offer) => openOffer(offer, 'installed')}
            />
          </View>
        ))}
      </ScrollView>
      <AwesomeButton
        text="See All My Apps"
        onPress={() => Lib.Router.goto('myapps', { source: 'onboarding_my_apps_tile' })}
      />
    </PlainTile>
  );
}
