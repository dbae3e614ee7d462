import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { Carousel } from './Carousel';
import { CarouselDots } from './CarouselDots';
import { Dimensions } from './Dimensions';
import { Image } from './Image';

interface Props {
  /** Returns the address of a slide's picture. */
  picture: (slide: number) => string;
  /** The analytics event that is tracked with the `page` of each slide that the member opens. */
  event: string;
  activeColor?: string;
  inactiveColor?: string;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

const slides = [0, 1, 2];
const width = Dimensions.SCREEN_WIDTH - 80;

/** Instructions in three pictures. */
export function InstructionCarousel({
  picture,
  event,
  activeColor,
  inactiveColor,
  style,
  containerStyle,
}: Props) {
  const [current, setCurrent] = useState(0);
  return (
    <View style={[styles.box, containerStyle]}>
      <Carousel
        itemWidth={width}
        data={slides}
        renderItem={({ item }) => (
          <View style={[styles.slide, Theme.shadow()]}>
            <Image source={{ uri: picture(item) }} resizeMode="contain" style={styles.picture} />
          </View>
        )}
        onSnapToItem={(index) => {
          setCurrent(index);
          Lib.Event.track(event, { page: index });
        }}
        containerCustomStyle={[styles.carousel, style]}
        contentContainerCustomStyle={styles.slides}
      />
      <CarouselDots
        dots={slides}
        currentDot={current}
        activeColor={activeColor}
        inactiveColor={inactiveColor}
        containerStyle={styles.dots}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', borderRadius: 10 },
  carousel: { marginTop: 20 },
  slides: { paddingTop: 10, paddingBottom: 20 },
  slide: { backgroundColor: Colors.offWhite, borderRadius: 10 },
  picture: { width, height: 0.6 * width, borderRadius: 10, overflow: 'hidden' },
  dots: { height: 40, marginBottom: 10 },
});
