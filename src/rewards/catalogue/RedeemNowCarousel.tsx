import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { Button } from '../../ui/Button';
import { Carousel } from '../../ui/Carousel';
import { Dimensions } from '../../ui/Dimensions';
import { decodeHtml } from '../../ui/decodeHtml';
import { Image } from '../../ui/Image';
import { Loader } from '../../ui/Loader';
import { onPage } from '../../ui/onPage';
import { Text } from '../../ui/Text';
import { useGiftCards } from './useGiftCards';

/** Gift cards whose first value costs `price` dollars. A link passes it as a text. */
export function RedeemNowCarousel({ price = 5 }: { price?: number | string }) {
  const { cards, hasFailed } = useGiftCards();
  if (!cards && !hasFailed) return <Loader style={styles.loader} />;

  const { Prize } = Lib;
  const shown = cards?.filter(
    ({ cards: values }) => values?.[0] && Number(values[0].price) === Number(price),
  );
  if (!shown?.length) return <View />;
  return (
    <View style={styles.container}>
      <Carousel
        itemWidth={Dimensions.SCREEN_WIDTH - 60}
        firstItem={1}
        data={shown}
        renderItem={({ item: card }) => (
          <View style={styles.slide}>
            <Image
              source={{ uri: Prize.image(card) }}
              resizeMode="contain"
              style={styles.picture}
            />
            <Text style={styles.title}>{decodeHtml(card.title || card.name || '')}</Text>
            <Button
              text="Redeem Now!"
              buttonType="blue"
              size="small"
              style={styles.button}
              onPress={() => Prize.redeem(Prize.prize_with_variant(card, card.cards?.[0]))}
            />
          </View>
        )}
      />
    </View>
  );
}

export const RedeemNowCarouselScreen = onPage(RedeemNowCarousel);

const styles = StyleSheet.create({
  loader: { height: 300, alignSelf: 'stretch', backgroundColor: 'transparent' },
  container: { paddingVertical: 15, backgroundColor: Colors.teal },
  slide: {
    height: 300,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    marginHorizontal: 5,
    padding: 20,
    backgroundColor: 'white',
    borderRadius: 10,
  },
  picture: { width: 200, height: 100 },
  title: { fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
  button: { width: 200, marginTop: 0 },
});
