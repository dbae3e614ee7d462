import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Colors } from '../../account/Colors';
import type { Offer } from '../../lib/records/OfferModel';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { SVG } from '../../ui/icons/SVG';
import { Text } from '../../ui/Text';

interface Props {
  offer?: Offer | null;
  onPress: () => void;
  /** The width of the tile. The picture is 25 points narrower. */
  width?: number;
}

/** A tall card with the picture and the title of an offer. */
export function AppFillImageCTA({
  offer,
  onPress,
  width: tileWidth = Dimensions.SCREEN_WIDTH / 4 - 5,
}: Props) {
  if (!offer) return <View />;
  const width = tileWidth - 25;
  const height = width * 1.6;
  const icon = { uri: offer.icon_url || offer.icon || '' };
  const iconBox = {
    left: width * 0.125,
    top: width * 0.3,
    width: width * 0.75,
    height: width * 0.75,
  };
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={offer.display_title ?? 'App'}
      testID={`App Fill Image ${offer.id}`}
      activeOpacity={0.8}
      onPress={onPress}
      style={[styles.card, { width, height }]}
    >
      {offer.fill_image_url ? (
        <Image source={{ uri: offer.fill_image_url }} style={styles.fill} resizeMode="contain" />
      ) : (
        <>
          <Image source={icon} style={styles.fill} resizeMode="cover" />
          <View style={[styles.fill, styles.overlay]} />
          <Image source={icon} style={[styles.icon, iconBox]} imageStyle={styles.rounded} />
        </>
      )}
      <SVG
        name="linear_gradient"
        fills={Colors.gradientBlack}
        height={height}
        width={width}
        style={styles.fill}
      />
      {offer.display_title && (
        <View style={styles.band}>
          <Text style={[styles.title, { maxWidth: width - 10 }]} numberOfLines={3}>
            {offer.display_title.toUpperCase()}
          </Text>
        </View>
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    marginBottom: 10,
    backgroundColor: Colors.loadingGray,
    borderRadius: 15,
    boxShadow: '0 3px 5px rgba(0, 0, 0, 0.3)',
  },
  fill: StyleSheet.absoluteFill,
  overlay: { backgroundColor: Colors.shadow, opacity: 0.5 },
  icon: { position: 'absolute' },
  rounded: { borderRadius: 10 },
  band: {
    position: 'absolute',
    right: 0,
    bottom: 10,
    left: 0,
    height: 50,
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  title: {
    color: Colors.offWhite,
    fontSize: 12,
    fontWeight: 'bold',
    letterSpacing: 1,
    lineHeight: 16,
    textAlign: 'center',
    textShadowColor: 'rgba(0, 0, 0, 0.6)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
});
