import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { MyDownloadedApps } from '../../offers/myApps/MyDownloadedApps';
import { Button } from '../../ui/Button';
import { LegacyTile } from './LegacyTile';

/** The apps that the member has to use before the next install. */
export function HomeFeedMyApps() {
  const isShown =
    Lib.CheckPoints.has_fired_trigger('OrbexaNetwork.getInstalledApps.complete') &&
    Lib.Orbexa.Network.installedApps.length > 0 &&
    !Lib.Feature.iosPrerelease();
  return (
    <LegacyTile
      tag="MY APPS"
      isShown={isShown}
      title="Use Your Apps daily"
      text="You need to use all your apps daily before installing new apps."
      testID="MyAppsTile"
    >
      <View style={styles.apps}>
        <MyDownloadedApps unlock />
      </View>
      <Button
        text="View All My Apps"
        buttonType="blue"
        onPress={() => Lib.Router.goto('my_downloaded_apps', { source: 'home_feed_my_apps' })}
      />
    </LegacyTile>
  );
}

const styles = StyleSheet.create({
  // The row of apps has margins of its own, which the tile has already. It may be empty.
  apps: { minHeight: 15, marginBottom: -15, marginHorizontal: -15 },
});
