import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import type { InstalledAppModel } from '../../lib/records/InstalledAppModel';
import type { Offer } from '../../lib/records/OfferModel';
import { formatNumber, toPoints } from '../../lib/records/points';
import { PointsBubble } from '../../rewards/PointsBubble';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { FontAwesome } from '../../ui/icons/FontAwesome';
import { insetShadow } from '../../ui/insetShadow';
import { Text } from '../../ui/Text';
import { AppIconCTA } from '../browsing/AppIconCTA';

interface Props {
  /** The points for the first, second and third app, under the keys 1, 2 and 3. */
  schedule?: Readonly<Record<string, number>>;
  onPress: (offer: Offer) => void;
  testID: string;
}

/** The first three apps that the member installed, and the points for each. */
export function InstallSlots({ schedule = {}, onPress, testID }: Props) {
  const apps = Lib.Orbexa.Network.getInstalledApps().sort(byInstallation).slice(0, 3);
  useReloadOfMember(apps);

  return (
    <View>
      <Text role="heading" style={styles.title}>
        Your Installed Apps
      </Text>
      <View style={styles.slots} testID={testID}>
        {[1, 2, 3].map((number) => {
          const app = apps[number - 1];
          const points = toPoints(schedule[number]);
          return app?.offer ? (
            <Slot key={number} app={app} offer={app.offer} points={points} onPress={onPress} />
          ) : (
            <View key={number} style={styles.slot} testID={`Empty Slot ${number - 1}`}>
              <View style={[styles.empty, insetShadow]}>
                <Text style={styles.number}>{number}</Text>
              </View>
              <View style={styles.below}>
                <PointsBubble points={points} />
              </View>
            </View>
          );
        })}
      </View>
    </View>
  );
}

/** The points depend on the order of the installs, so each app keeps its place. */
const byInstallation = (a: InstalledAppModel, b: InstalledAppModel) =>
  (a.created_at ?? '').localeCompare(b.created_at ?? '');

interface SlotProps {
  app: InstalledAppModel;
  offer: Offer;
  points: number;
  onPress: (offer: Offer) => void;
}

function Slot({ app, offer, points, onPress }: SlotProps) {
  const open = () => onPress(offer);
  return (
    <View style={styles.slot} testID={`Offer ${offer.id}`}>
      <AppIconCTA offer={offer} tile_size={size} showPoints={false} onPress={open} />
      <View style={styles.below}>
        {app.opened_at ? (
          <View style={styles.earned}>
            <FontAwesome name="check" size={16} color={Colors.green2} />
            <Text style={styles.points}>{formatNumber(points)}</Text>
          </View>
        ) : (
          <AwesomeButton
            text="Use"
            style={styles.button}
            containerStyle={styles.buttonContainer}
            textStyle={styles.label}
            onPress={open}
          />
        )}
      </View>
    </View>
  );
}

/** Opening an app may have earned points or completed a step. */
function useReloadOfMember(apps: readonly InstalledAppModel[]) {
  const opened = apps.filter(({ opened_at }) => opened_at).length;
  const known = useRef<number>(undefined);
  const hasApps = apps.length > 0;
  useEffect(() => {
    if (!hasApps) return;
    if (opened > (known.current ?? opened)) setTimeout(() => Lib.Member.load(), 1500);
    known.current = opened;
  }, [hasApps, opened]);
}

const size = Dimensions.SCREEN_WIDTH / 3 - 15;

const styles = StyleSheet.create({
  title: { marginVertical: 10, fontSize: 18, fontWeight: 'bold', textAlign: 'center' },
  slots: { flexDirection: 'row' },
  slot: { flex: 1, alignItems: 'center' },
  // The same size as the icon that takes its place.
  empty: {
    width: size - 25,
    height: size - 25,
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: 5,
    backgroundColor: Colors.gray4,
    borderRadius: 10,
  },
  number: { color: Colors.gray6, fontSize: 48, fontWeight: 'bold' },
  below: { height: 60, alignItems: 'center', justifyContent: 'center' },
  earned: { flexDirection: 'row', alignItems: 'center', columnGap: 5 },
  points: { fontSize: 16, fontWeight: 'bold' },
  button: { width: size - 20, height: 40 },
  buttonContainer: { marginTop: 0 },
  label: { color: 'white', fontSize: 14 },
});
