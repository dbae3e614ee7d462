import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { DifferenceGame } from '../../account/DifferenceGame';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import type { OfferModel } from '../../lib/records/OfferModel';
import { useSample } from '../../lib/rendering/useSample';
import { useServerData } from '../../lib/server/useServerData';
import { Button } from '../../ui/Button';
import { Carousel } from '../../ui/Carousel';
import { Dimensions } from '../../ui/Dimensions';
import { Empty } from '../../ui/Empty';
import { Image } from '../../ui/Image';
import { onPage } from '../../ui/onPage';
import { Row } from '../../ui/Row';
import { Skeleton } from '../../ui/Skeleton';
import { HomeFeedEmptyTile } from '../../ui/tiles/HomeFeedEmptyTile';
import { cardHeight, OfferCard } from './OfferCard';
import { useFirstView } from './useFirstView';
import { WaitingPoints } from './WaitingPoints';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'ad carousel': OfferModel[];
  }
}

interface Props {
  /** The number of offers. Links pass it as text. */
  limit?: number | string;
  /** For example "Games". */
  categories?: string;
  /** The message in which the strip is embedded. */
  message?: { full_screen?: boolean | null };
  /** Passed when the strip is a screen of its own. */
  navigation?: object;
}

const knownTypes = /^(use_3_days|cpa|cpi|ongoing_usage)$/;

/** A few offers as large cards, and a link to more apps. */
export function AdCarousel({ limit = 5, categories, message, navigation }: Props) {
  const strip = useRef<View>(null);
  const params = { search: searchWord(), limit: 20, categories };
  const { data, hasFailed } = useServerData(
    ['ad carousel', params],
    async () => {
      const offers = await Lib.Orbexa.Offer.list(params);
      if (offers) Lib.Event.track('ad_carousel_data_loaded');
      return offers;
    },
    { refreshOn: ['advertising_id.changed', 'Orbexa.Offer.blacklisted', 'Orbexa.install_created'] },
  );
  useEffect(() => {
    Lib.Event.track('orbexa_carousel_shown');
    Lib.Event.track('ad_carousel_mounted');
  }, []);

  const sample = useSample(data, Number(limit) || 5);
  const shown = sample?.filter(isForStrip) ?? [];
  const reportView = (index: number) => Lib.Orbexa.Offer.trackImpression(shown[index]);
  useFirstView(strip, shown.length > 0, () => reportView(0));

  if (Lib.Feature.iosPrerelease()) return <HomeFeedEmptyTile />;
  if (!Lib.AdTracking.adId()) return <Lib.AdIdAd />;
  if (hasFailed || sample?.length === 0) {
    return navigation ? (
      <Empty icon="pika|star" message="Limited offer availability due to supply." />
    ) : (
      <HomeFeedEmptyTile />
    );
  }

  const isNarrow = message && !message.full_screen;
  const width = isNarrow ? Dimensions.SCREEN_WIDTH - 40 : Dimensions.SCREEN_WIDTH;
  const cardWidth = width - 60;
  const card = [
    styles.card,
    { width: cardWidth, height: cardHeight(cardWidth), backgroundColor: Theme.background() },
  ];
  return (
    <View ref={strip} collapsable={false} style={[styles.strip, { width }]} testID="AdCarousel">
      {sample ? (
        <Carousel
          sliderWidth={width}
          itemWidth={cardWidth}
          onSnapToItem={reportView}
          testID="Ad Strip"
          contentContainerCustomStyle={styles.cards}
        >
          {shown.map((offer) => (
            <View key={offer.id} style={card}>
              <Row
                item={offer}
                renderItem={(offer) => <OfferCard offer={offer} width={cardWidth} />}
              />
            </View>
          ))}
          <View style={[card, styles.more]}>
            <MoreApps offers={sample.slice(0, 4)} width={cardWidth - 40} />
          </View>
        </Carousel>
      ) : (
        <Skeleton style={[styles.cards, styles.loading]}>
          <View style={card} />
        </Skeleton>
      )}
      <WaitingPoints />
    </View>
  );
}

export const AdCarouselScreen = onPage(AdCarousel);

/** The tile of the editions about one kind of game. Only members of the edition's club see it. */
export function AdCarouselTile() {
  const { slug } = Lib.Program.current;
  return slug && DifferenceGame.targetedBy(slug) ? <AdCarousel /> : <HomeFeedEmptyTile />;
}

/** Members of the club, and members who have redeemed points before, see the games of their edition. */
function searchWord() {
  const { slug } = Lib.Program.current;
  if (!slug || !DifferenceGame.isDifferenceGame(slug)) return '';
  const isPlayer = DifferenceGame.targetedBy(slug) || Lib.CheckPoints.has_redeemed();
  return isPlayer ? DifferenceGame.search(slug) : '';
}

const isForStrip = ({ campaign_type, no_messaging_bonuses }: OfferModel) =>
  knownTypes.test(campaign_type ?? '') && !(no_messaging_bonuses && Lib.Bonus.active());

const MoreApps = ({ offers, width }: { offers: readonly OfferModel[]; width: number }) => (
  <>
    <View style={styles.icons}>
      {offers.map(({ id, icon }) => (
        <Image
          key={id}
          source={{ uri: icon ?? '' }}
          style={styles.icon}
          imageStyle={styles.rounded}
        />
      ))}
    </View>
    <Button
      text="More Apps"
      buttonType="blue"
      style={{ width }}
      onPress={() => Lib.Router.goto('more_apps', { source: 'ad_carousel' })}
    />
  </>
);

const styles = StyleSheet.create({
  strip: { overflow: 'hidden', backgroundColor: Colors.purple },
  cards: { paddingVertical: 20 },
  loading: { alignItems: 'center' },
  card: { overflow: 'hidden', borderRadius: 10 },
  more: { alignItems: 'center', justifyContent: 'center' },
  icons: { width: 150, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  icon: { width: 60, height: 60, margin: 5 },
  rounded: { borderRadius: 10 },
});
