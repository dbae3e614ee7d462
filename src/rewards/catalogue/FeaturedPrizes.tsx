import { StyleSheet, View } from 'react-native';
import { Assets } from '../../account/Assets';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { useSample } from '../../lib/rendering/useSample';
import { useServerData } from '../../lib/server/useServerData';
import { Carousel } from '../../ui/Carousel';
import { Dimensions } from '../../ui/Dimensions';
import { Empty } from '../../ui/Empty';
import { Image } from '../../ui/Image';
import { ListStatus } from '../../ui/List';
import { Loader } from '../../ui/Loader';
import { onPage } from '../../ui/onPage';
import { Text } from '../../ui/Text';
import type { PrizeRecord } from '../records';
import { PrizeItem } from './PrizeItem';
import { popularPrizes } from './popularPrizes';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'featured prizes': Found;
  }
}

/** Where the prizes come from. The parameters of a link are texts. */
interface Props {
  /** Name of a collection. Without it, the other parameters query the catalogue. */
  prize_collection?: string;
  scope?: string;
  order?: string;
  min_points?: number | string;
  max_points?: number | string;
  q?: string;
  limit?: number | string;
  /** Set when this is a screen, and not a part of a feed. */
  navigation?: object;
}

/** A featured prize above a carousel of others. */
export function FeaturedPrizes({
  prize_collection,
  scope = 'gear',
  order,
  min_points,
  max_points,
  q,
  limit,
  navigation,
}: Props) {
  const source = { prize_collection, scope, order, min_points, max_points, q, limit };
  const list = useServerData(['featured prizes', source], () => load(source));
  const { data, hasFailed } = list;
  const mixed = useSample(data?.prizes);
  const prizes = (data?.isMixed ? mixed : data?.prizes) ?? [];
  const [first, ...others] = prizes;
  if (!first) {
    // In a feed, an empty or failed list takes no space.
    if (!navigation && (data || hasFailed)) return null;
    return (
      <ListStatus
        list={list}
        what="The list of prizes"
        empty={<Empty icon="pika|medal" message="No prizes to show right now." />}
        skeleton={<Loader style={styles.loader} />}
      />
    );
  }

  const isCarouselHidden = scope === 'fanatics_carousel' && Lib.Member.blacklisted();
  return (
    <View style={styles.container}>
      <Image source={{ uri: Assets.rewardBackground() }} style={styles.background} />
      <View style={styles.featured}>
        <Text style={styles.label}>FEATURED</Text>
        <PrizeItem item={first} />
      </View>
      {others.length > 0 && !isCarouselHidden && (
        <Carousel
          itemWidth={Dimensions.SCREEN_WIDTH / 2}
          firstItem={1}
          data={others}
          renderItem={({ item }) => <PrizeItem item={item} />}
        />
      )}
    </View>
  );
}

export const FeaturedPrizesScreen = onPage(FeaturedPrizes);

interface Found {
  prizes: PrizeRecord[];
  /** The prizes are shown in random order. */
  isMixed?: boolean;
}

async function load({ prize_collection, ...query }: Props): Promise<Found | undefined> {
  const { Prize, PrizeCollection } = Lib;
  if (prize_collection) {
    const prizes = await PrizeCollection.find(prize_collection);
    return prizes?.length ? { prizes } : loadPopular();
  }
  const { limit = 6, order = 'redemption_count desc' } = query;
  const prizes = await Prize.scoped({ ...query, limit, order });
  return prizes && { prizes: prizes.slice(0, Number(limit) || 6) };
}

async function loadPopular(): Promise<Found | undefined> {
  const popular = await popularPrizes();
  if (!popular) return undefined;
  return { prizes: [...popular.gear.slice(0, 4), ...popular.cards.slice(0, 2)], isMixed: true };
}

const { SCREEN_WIDTH, SCREEN_HEIGHT } = Dimensions;

const styles = StyleSheet.create({
  loader: { height: 500, alignSelf: 'stretch', backgroundColor: 'transparent' },
  container: {
    flexGrow: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 20,
    rowGap: 20,
    overflow: 'hidden',
  },
  background: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: SCREEN_WIDTH,
    height: SCREEN_HEIGHT,
  },
  featured: { width: SCREEN_WIDTH / 2 + 40 },
  label: {
    alignSelf: 'center',
    paddingHorizontal: 12,
    paddingVertical: 4,
    backgroundColor: Colors.readableBackground(Colors.green3),
    color: 'white',
    fontSize: 12,
    fontWeight: 'bold',
  },
});
