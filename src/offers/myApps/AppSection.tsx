import { FlatList, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import type { Offer } from '../../lib/records/OfferModel';
import { formatNumber } from '../../lib/records/points';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { FontAwesome } from '../../ui/icons/FontAwesome';
import { Ion, type IonName } from '../../ui/icons/Ion';
import { ProgressBar } from '../../ui/ProgressBar';
import { Text } from '../../ui/Text';

interface Props {
  /** Without a title, the section has no header. */
  title?: string;
  subtitle?: string;
  icon?: IonName;
  iconColor?: string;
  /** Only apps in use show their progress and points. */
  kind?: 'used' | 'installing' | 'complete';
  apps: readonly InstalledApp[];
}

const minSlots = 5;

/** A row of the member's apps. Empty sections are hidden. */
export function AppSection({ title, subtitle, icon, iconColor, kind = 'used', apps }: Props) {
  const shown = apps.flatMap((app) => (app.offer ? { app, offer: app.offer } : []));
  if (!shown.length) return null;
  return (
    <View
      style={[styles.card, Theme.shadow(), kind === 'installing' && styles.installing]}
      testID={title}
    >
      {title && (
        <View style={styles.header}>
          {icon && <Ion name={icon} size={35} color={iconColor ?? Colors.blue} />}
          <View style={styles.titles}>
            <Text role="heading" style={styles.title}>
              {title}
            </Text>
            <Text style={styles.subtitle}>{subtitle}</Text>
          </View>
        </View>
      )}
      <FlatList
        horizontal
        showsHorizontalScrollIndicator={false}
        data={shown}
        keyExtractor={({ app, offer }) => String(app.id ?? offer.id)}
        renderItem={({ item }) => <AppItem {...item} kind={kind} />}
        ListFooterComponent={<Placeholders count={minSlots - shown.length} />}
        initialNumToRender={minSlots}
        windowSize={3}
        contentContainerStyle={styles.row}
      />
    </View>
  );
}

/** Placeholders that fill the row when there are only a few apps. */
const Placeholders = ({ count }: { count: number }) => (
  <View style={styles.places}>
    {Array.from({ length: Math.max(count, 0) }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the placeholders are all alike
      <View key={index} style={[styles.icon, styles.placeholder]} />
    ))}
  </View>
);

interface ItemProps {
  app: InstalledApp;
  offer: Offer;
  kind: Props['kind'];
}

function AppItem({ app, offer, kind }: ItemProps) {
  const { Install, Network, Usage } = Lib.Orbexa;
  const isDone = kind === 'complete' || Usage.isDone(offer);
  return (
    <View style={styles.app}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={`${offer.display_title ?? 'App'}${isDone && kind === 'used' ? ', done today' : ''}`}
        activeOpacity={0.8}
        onPress={() => Lib.Router.goto('offer_detail', { offer })}
      >
        <Image source={{ uri: offer.icon ?? '' }} style={styles.icon} imageStyle={styles.rounded} />
        {isDone && (
          <View style={[styles.icon, styles.done]}>
            <FontAwesome name="check" size={30} color="white" />
          </View>
        )}
      </TouchableOpacity>
      {kind === 'used' && (
        <>
          <ProgressBar
            percent={Install.progress(app)}
            backgroundColor={Theme.track()}
            style={styles.progress}
          />
          <Text style={styles.points}>+{formatNumber(Network.getPointsAvailable(offer))}</Text>
        </>
      )}
    </View>
  );
}

const size = Dimensions.SCREEN_WIDTH / 5;

const styles = StyleSheet.create({
  card: {
    width: Dimensions.SCREEN_WIDTH - 30,
    marginBottom: 15,
    paddingVertical: 15,
    backgroundColor: Colors.offWhite,
    borderRadius: 10,
  },
  installing: { backgroundColor: Colors.lightGreenBG },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    marginBottom: 15,
    paddingHorizontal: 15,
  },
  titles: { flex: 1 },
  title: { fontSize: 18, fontWeight: 'bold' },
  subtitle: { color: Colors.charcoal, fontSize: 12 },
  row: { paddingLeft: 15, paddingRight: 3 },
  app: { width: size, marginRight: 12 },
  icon: { width: size, height: size, borderRadius: 15, backgroundColor: Colors.loadingGray },
  rounded: { borderRadius: 15 },
  places: { flexDirection: 'row' },
  placeholder: { marginRight: 12, backgroundColor: Colors.lightGray4 },
  done: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(35, 64, 28, 0.5)',
  },
  progress: { width: size, height: 15, marginTop: 8 },
  points: { marginTop: 4, fontWeight: 'bold', textAlign: 'center' },
});
