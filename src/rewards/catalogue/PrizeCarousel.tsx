import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { formatNumber } from '../../lib/records/points';
import { useSample } from '../../lib/rendering/useSample';
import { useServerData } from '../../lib/server/useServerData';
import { Button } from '../../ui/Button';
import { Carousel } from '../../ui/Carousel';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { Loader } from '../../ui/Loader';
import { onPage } from '../../ui/onPage';
import { Text } from '../../ui/Text';
import { toDollars } from '../prizePrices';
import type { PrizeRecord } from '../records';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'prize carousel': PrizeRecord[];
  }
}

const peanuts = 'peanuts_and_cracker_jacks_carousel';
const merchants = new Map([
  ['fanprint_carousel', 'fanprint'],
  [peanuts, 'peanutsandcrackerjacks'],
]);

interface Props {
  scope?: string;
  /** A text when it comes from a link. */
  min_points?: number | string;
  /** False hides the buttons to buy the prizes. */
  purchase?: boolean;
}

/** A carousel with some prizes of a merchant and a link to more. */
export function PrizeCarousel({ scope = 'fanatics_carousel', min_points, purchase }: Props) {
  const { data, hasFailed } = useServerData(['prize carousel', scope, min_points], () =>
    Lib.Prize.scoped({ scope: scope === peanuts ? merchants.get(peanuts) : scope, min_points }),
  );
  const prizes = useSample(data, 5) ?? [];
  const merchant = merchants.get(scope) ?? 'fanatics';
  const isHidden = merchant === 'fanatics' && Lib.Member.blacklisted();

  if (!Lib.Feature.isAvailable('gear') || hasFailed || isHidden) return <View />;
  if (!data) return <Loader style={styles.loader} />;
  if (!prizes.length) return <View />;

  const isSold = merchants.has(scope) && purchase !== false;
  return (
    <Carousel itemWidth={slideWidth} firstItem={1}>
      {prizes.slice(0, -1).map((prize, index) => (
        <PrizeSlide key={prize.id ?? index} prize={prize} isSold={isSold} />
      ))}
      <LastSlide prizes={prizes.slice(0, 4)} scope={scope} merchant={merchant} isSold={isSold} />
    </Carousel>
  );
}

export const PrizeCarouselScreen = onPage(PrizeCarousel);

function PrizeSlide({ prize, isSold }: { prize: PrizeRecord; isSold: boolean }) {
  const { Device, Prize } = Lib;
  const days = Prize.days_to_earn(Prize.discounted_points(prize));
  const showMore = () => Prize.goToMoreInfo(prize);
  const buttonProps = Device.isSmallerDevice()
    ? { style: { width: 110 }, textStyle: { fontSize: 12 } }
    : { style: { width: 120 }, textStyle: { fontSize: 13 } };

  return (
    <View style={styles.slide}>
      <Pressable role="button" aria-label={prize.name} onPress={showMore} style={styles.picture}>
        <Image source={{ uri: Prize.image(prize) }} resizeMode="contain" style={styles.whole} />
      </Pressable>
      <View style={styles.buttons}>
        <View style={styles.button}>
          <Button
            {...buttonProps}
            text="Earn"
            lightText={days ? `in ${days} days` : 'NOW'}
            buttonType="blue"
            size="small"
            onPress={showMore}
          />
          <Text style={styles.note}>USING ABOUT 1 HR EACH DAY</Text>
        </View>
        {isSold && (
          <View style={[styles.button, styles.secondButton]}>
            <Button
              {...buttonProps}
              text="Buy"
              // Shipping costs $5.
              lightText={`$${Math.round(100 * (toDollars(prize.price) + 5)) / 100}`}
              buttonType="green"
              size="small"
              onPress={() => Prize.buy(prize)}
            />
            <Text style={styles.note}>
              earn {formatNumber(Prize.purchase_points(prize))} points
            </Text>
          </View>
        )}
      </View>
    </View>
  );
}

interface LastSlideProps {
  prizes: readonly PrizeRecord[];
  scope: string;
  merchant: string;
  isSold: boolean;
}

function LastSlide({ prizes, scope, merchant, isSold }: LastSlideProps) {
  const { Prize } = Lib;
  return (
    <View style={styles.slide}>
      <View style={styles.pictures}>
        {prizes.map((prize, index) => (
          <Image
            key={prize.id ?? index}
            source={{ uri: Prize.image(prize) }}
            resizeMode="contain"
            style={styles.smallPicture}
          />
        ))}
      </View>
      <MoreButton scope={scope} merchant={merchant} isSold={isSold} />
    </View>
  );
}

function MoreButton({ scope, merchant, isSold }: Omit<LastSlideProps, 'prizes'>) {
  const { Router } = Lib;
  if (scope === 'giftcards') {
    return (
      <Button
        text="More"
        lightText="Giftcards"
        buttonType="green"
        style={styles.more}
        onPress={() => Router.goto('gift_cards', { scope: merchant })}
      />
    );
  }
  if (isSold || merchant === 'fanprint') {
    return (
      <Button
        text="More Gear"
        lightText=" to BUY"
        buttonType="blue"
        style={styles.more}
        onPress={() => Router.goto('gear', { scope: merchant, mode: 'shopping' })}
      />
    );
  }
  return (
    <Button
      text="More"
      lightText="Gear"
      buttonType="green"
      style={styles.more}
      onPress={() => Router.goto('gear', { scope: merchant })}
    />
  );
}

const { SCREEN_WIDTH, SCREEN_HEIGHT } = Dimensions;
const slideWidth = SCREEN_WIDTH - 60;
const height = Math.max(SCREEN_HEIGHT / 2, SCREEN_WIDTH / 2 + 130);

const styles = StyleSheet.create({
  loader: { height, alignSelf: 'stretch', backgroundColor: 'transparent' },
  slide: {
    height,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    marginHorizontal: 5,
    padding: 10,
    backgroundColor: 'white',
    borderRadius: 10,
  },
  picture: { width: SCREEN_WIDTH / 2, height: SCREEN_WIDTH / 2 },
  whole: { width: '100%', height: '100%' },
  buttons: { flexDirection: 'row' },
  button: { flex: 1, alignItems: 'center' },
  secondButton: { borderLeftWidth: 1, borderColor: Colors.lightGray },
  note: { marginTop: 8, color: Colors.gray6, fontSize: 10, textAlign: 'center' },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10 },
  smallPicture: { width: 100, height: 100 },
  more: { width: 200, marginTop: 0 },
});
