/*
 * Renders a static announcement with a picture and the name of the current program. It has no
 * condition of its own, so it appears wherever a feed lists it. The picture's file name contains
 * the program's slug, which means that each edition with this tile needs its own picture.
 */
import { StyleSheet, View } from 'react-native';
import { Assets } from '../../account/Assets';
import { Lib } from '../../lib/Lib';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import { HomeFeedTile, HomeFeedTileStyles } from '../../ui/tiles/HomeFeedTile';

/** Announces the design that replaces the older feeds. */
export const HomeFeedDesignChanges = () => (
  <View style={styles.tile}>
    <HomeFeedTile tag="UPDATES" fullSize testID="DesignChangesTile">
      <Image
        source={{
          uri: Assets.program(`design-changes/upcoming_design_${Lib.Program.current.slug}.png`),
        }}
        resizeMode="cover"
        style={styles.picture}
      />
      <View style={styles.texts}>
        <Text role="heading" style={HomeFeedTileStyles.h1}>
          Fresh Look, more ways to earn!
        </Text>
        <Text style={HomeFeedTileStyles.p}>
          {`${Lib.Program.name()} is getting a slick makeover with new features and more ways to earn points and rewards than ever before! Your app will automatically update.`}
        </Text>
      </View>
    </HomeFeedTile>
  </View>
);

/**
 * The texts bring their own padding while the picture has none. With a fixed height and the cover
 * mode, the picture is cropped rather than distorted.
 */
const styles = StyleSheet.create({
  // The same distance as between the other tiles.
  tile: { alignSelf: 'stretch', marginTop: 7 },
  picture: { height: 160 },
  texts: { padding: 15 },
});
