import { FlatList, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/server/useServerData';
import { useViewed } from '../../lib/tracking/useViewed';
import { Dimensions } from '../../ui/Dimensions';
import { Ion } from '../../ui/icons/Ion';
import { onPage } from '../../ui/onPage';
import { Skeleton } from '../../ui/Skeleton';
import { Text } from '../../ui/Text';
import { AppIconCTA } from '../browsing/AppIconCTA';
import type { OffersReply } from '../Offer';
import { openOffer } from '../openOffer';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'ad carousel simple': OffersReply;
  }
}

interface Props {
  /** For example "Games". */
  categories?: string;
  width?: number;
}

/** A row of apps with their points, and a link to more apps. */
export function AdCarouselSimple({ categories, width = Dimensions.SCREEN_WIDTH }: Props) {
  const params = { limit: 20, categories };
  const { data, hasFailed } = useServerData(
    ['ad carousel simple', params],
    () => Lib.Orbexa.Offer.index(params),
    {
      refreshOn: [
        'OrbexaNetwork.getInstalledApps.complete',
        'Orbexa.install_created',
        'Orbexa.Offer.blacklisted',
      ],
    },
  );
  useViewed('orbexa_icon_carousel_shown');

  return (
    <View style={[styles.band, { width }]} testID="Orbexa Icon Carousel">
      {data || hasFailed ? (
        <FlatList
          horizontal
          data={data?.result ?? []}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => <AppIconCTA offer={item} onPress={() => openOffer(item)} />}
          ListFooterComponent={More}
          showsHorizontalScrollIndicator={false}
          directionalLockEnabled
          bounces={false}
          contentContainerStyle={styles.row}
          testID="Ad Carousel"
        />
      ) : (
        <Skeleton style={styles.row}>
          {[1, 2, 3, 4, 5].map((key) => (
            <View key={key} style={styles.app}>
              <View style={styles.icon} />
              <View style={styles.points} />
            </View>
          ))}
        </Skeleton>
      )}
    </View>
  );
}

export const AdCarouselSimpleScreen = onPage(AdCarouselSimple);

const More = () => (
  <TouchableOpacity
    accessibilityRole="button"
    activeOpacity={0.3}
    onPress={() => Lib.Router.goto('more_apps')}
    style={[styles.icon, styles.more]}
  >
    <Ion name="md-add" size={30} color={Colors.activityPurple} />
    <Text style={styles.moreText}>MORE</Text>
  </TouchableOpacity>
);

const size = Dimensions.SCREEN_WIDTH / 4 - 5;

const styles = StyleSheet.create({
  band: { height: size + 58, backgroundColor: Colors.purple },
  row: { flexDirection: 'row', paddingVertical: 10, paddingHorizontal: 5 },
  app: { width: size + 5, alignItems: 'center' },
  icon: { width: size - 25, height: size - 25, marginTop: 5, borderRadius: 10 },
  points: { width: size - 12, height: 36, marginTop: 10, borderRadius: 20 },
  more: {
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: 15,
    backgroundColor: 'white',
  },
  moreText: { color: Colors.activityPurple, fontSize: 11, fontWeight: 'bold' },
});
