/*
 * Advertises the app battle with a row of four app icons and a button that opens it. The icons
 * come from a fixed list of ids.
 */
import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { Button } from '../../ui/Button';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { LegacyTile } from './LegacyTile';

/**
 * Each id is both the React key and a part of the icon's address, so the ids must be unique and
 * have an icon at that path.
 */
const apps = [681871, 348945, 780208, 419645];

export function HomeFeedAppBattle() {
  // All three conditions must hold. A prerelease on iOS hides the tile even where the feature is
  // available.
  const isShown =
    Lib.CheckPoints.phase2Enabled() &&
    Lib.Feature.isAvailable('app_battle') &&
    !Lib.Feature.iosPrerelease();
  return (
    <LegacyTile
      tag="APP BATTLE"
      isShown={isShown}
      title="App Battle"
      text="Compete for top scores in super fun games!"
    >
      <View style={styles.icons}>
        {apps.map((app) => (
          <Image
            key={app}
            source={{
              uri: `${Lib.Build.get('APP_PICTURE_HOST')}/orbexa/production/app/${app}/icon.jpg`,
            }}
            style={styles.icon}
            imageStyle={styles.rounded}
          />
        ))}
      </View>
      <Button
        text="Battle Now"
        buttonType="blue"
        onPress={() => Lib.Router.goto('app_battle', { source: 'home_feed_app_battle' })}
      />
    </LegacyTile>
  );
}

/**
 * Four icons take 76% of the screen width, and space-between spreads the rest. On a width of 400
 * each icon is 76 wide.
 */
const size = Dimensions.SCREEN_WIDTH * 0.19;

const styles = StyleSheet.create({
  icons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 15 },
  icon: { width: size, height: size },
  rounded: { borderRadius: 8 },
});
