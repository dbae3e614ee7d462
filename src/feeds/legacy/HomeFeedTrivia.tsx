/*
 * Renders a tile with a button that opens the trivia screen, as long as the trivia feature is
 * available.
 */
import { StyleSheet } from 'react-native';
import { Assets } from '../../account/Assets';
import { Lib } from '../../lib/Lib';
import { Button } from '../../ui/Button';
import { Image } from '../../ui/Image';
import { LegacyTile } from './LegacyTile';

export function HomeFeedTrivia() {
  // This only changes the points on the button, 0 instead of 100. Whether the tile shows is left
  // to isAvailable('trivia').
  const isPrerelease = Lib.Feature.iosPrerelease();
  return (
    <LegacyTile
      tag="TRIVIA"
      isShown={Lib.Feature.isAvailable('trivia')}
      icon={
        <Image
          source={{ uri: Assets.img('promos/icon-trivia.png') }}
          resizeMode="contain"
          style={styles.icon}
        />
      }
      title="Play Trivia"
      text="Challenge and prove your fan knowledge!"
      testID="TriviaTile"
    >
      <Button
        text="Play Trivia Now"
        buttonType="blue"
        points={isPrerelease ? 0 : 100}
        onPress={() => Lib.Router.goto('trivia/home', { source: 'home_feed_trivia' })}
      />
    </LegacyTile>
  );
}

const styles = StyleSheet.create({ icon: { width: 70, height: 70 } });
