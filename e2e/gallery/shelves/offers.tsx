/*
 * The icon and card forms of one sample offer, side by side in a row. Each variant changes a
 * single thing about the offer or the props, so a difference between neighbours comes from that
 * change.
 */
import { View } from 'react-native';
import { AppFillImageCTA } from '../../../src/offers/browsing/AppFillImageCTA';
import { AppIconCTA } from '../../../src/offers/browsing/AppIconCTA';
import type { Shelf } from '../Shelf';

const picture = 'http://gallery.test/picture.png';
const offer = {
  id: 1,
  display_title: 'Word Harbor: Stories of the Sea',
  icon: picture,
  point_potential: { goal: 12_500 },
};
const open = () => {};

/** The small forms of an offer in grids and strips. */
export const offers: Shelf = {
  icons: () => (
    <View style={{ flexDirection: 'row' }}>
      <AppIconCTA offer={offer} onPress={open} />
      <AppIconCTA offer={{ ...offer, has_bonuses: true }} onPress={open} />
      <AppIconCTA offer={offer} onPress={open} showPoints={false} />
    </View>
  ),
  // The second card adds a fill image to the offer. The third leaves out `width` and falls back on
  // the component's own sizing.
  cards: () => (
    <View style={{ flexDirection: 'row', gap: 10 }}>
      <AppFillImageCTA offer={offer} width={145} onPress={open} />
      <AppFillImageCTA offer={{ ...offer, fill_image_url: picture }} width={145} onPress={open} />
      <AppFillImageCTA offer={offer} onPress={open} />
    </View>
  ),
};
