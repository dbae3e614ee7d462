import { StyleSheet, View } from 'react-native';
import type { Offer } from '../../lib/records/OfferModel';
import { Dimensions } from '../../ui/Dimensions';
import { useNearItems } from '../../ui/GrowingRows';
import { Skeleton } from '../../ui/Skeleton';
import { AppIconCTA } from './AppIconCTA';

interface Props {
  offers: readonly Offer[];
  onPress: (offer: Offer) => void;
  /** The size of a cell. The icon is 25 points smaller. */
  tile_size?: number;
  showPoints?: boolean;
  showUsage?: boolean;
  /** The first part of each cell's test ID, for example "InstalledApp". */
  name: string;
}

const usualSize = Dimensions.SCREEN_WIDTH / 4 + 15;
const screenful = 21;

/** The icons of apps, three in a row. */
export function AppGrid({ offers, onPress, tile_size = usualSize, name, ...icon }: Props) {
  const { near, mark } = useNearItems(offers, screenful);
  return (
    <View style={styles.grid}>
      {near.map((offer) => (
        <View key={offer.id} style={styles.cell} testID={`${name}: ${offer.id}`}>
          <AppIconCTA
            {...icon}
            offer={offer}
            tile_size={tile_size}
            onPress={() => onPress(offer)}
          />
        </View>
      ))}
      {mark}
    </View>
  );
}

interface SkeletonProps {
  rows?: number;
  tile_size?: number;
  showPoints?: boolean;
}

export const AppGridSkeleton = ({
  rows = 1,
  tile_size = usualSize,
  showPoints = true,
}: SkeletonProps) => {
  const edge = tile_size - 25;
  return (
    <Skeleton style={styles.grid}>
      {Array.from({ length: 3 * rows }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the cells never change their order
        <View key={index} style={styles.cell}>
          <View style={[styles.icon, { width: edge, height: edge }]} />
          {showPoints && <View style={[styles.points, { width: tile_size - 12 }]} />}
        </View>
      ))}
    </Skeleton>
  );
};

const styles = StyleSheet.create({
  grid: { alignSelf: 'stretch', flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '33.33%', alignItems: 'center' },
  icon: { marginVertical: 5, borderRadius: 10 },
  points: { height: 36, marginTop: 5, marginBottom: 15, borderRadius: 20 },
});
