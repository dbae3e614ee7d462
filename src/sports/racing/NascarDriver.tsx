/*
 * Lays out the page of one driver from the record that it is given. A black band holds the action
 * shot and the heart; the headshot with the car number, the name and the `sponser` text follow
 * below it.
 */
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Image } from '../../ui/Image';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';
import { Heart } from '../Heart';
import type { DriverRecord } from '../records';
import { DriverPicture } from './DriverPicture';

/** A NASCAR driver, who can be followed like a player. */
export function NascarDriver({ driver }: { driver: DriverRecord }) {
  const { action_shot, headshot, slug, car_number, full_name, sponser } = driver;
  // Read on each render, because the styles below are created only once, when the module loads.
  const color = { color: Theme.text() };
  return (
    <Page style={styles.page}>
      <View style={styles.band}>
        {action_shot && <Image source={{ uri: action_shot }} style={styles.action} />}
        <View style={styles.favorite}>
          <Text style={styles.label}>Favorite</Text>
          <Heart key_type="player" slug={slug} />
        </View>
      </View>
      <DriverPicture headshot={headshot} size={150} badge={car_number} badgeSize={60} />
      <Text style={[styles.name, color]}>{full_name}</Text>
      <Text style={color}>{sponser}</Text>
    </Page>
  );
}

/**
 * The action shot is positioned absolutely, so it takes no room from the heart's row. At half
 * opacity the black band darkens it behind the white label.
 */
const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  band: { alignSelf: 'stretch', height: 200, marginBottom: 20, backgroundColor: 'black' },
  action: { ...StyleSheet.absoluteFill, opacity: 0.5 },
  favorite: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    columnGap: 5,
    padding: 10,
  },
  label: { color: 'white' },
  name: { marginTop: 20, fontSize: 20, fontWeight: 'bold' },
});
