import { ScrollView, View } from 'react-native';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import { Util } from '../../lib/Util';
import { Dimensions } from '../../ui/Dimensions';
import { openOffer } from '../openOffer';
import { AppGrid } from './AppGrid';

interface Props {
  apps: readonly InstalledApp[];
  width: number;
}

/** The member's apps on pages of nine. */
export const AppPages = ({ apps, width }: Props) => (
  <ScrollView
    horizontal
    pagingEnabled
    showsHorizontalScrollIndicator={false}
    style={{ width, flexGrow: 0 }}
  >
    {Util.chunk(apps, 9).map((page) => (
      <View key={page[0]?.id} style={{ width }}>
        <AppGrid
          offers={page.flatMap(({ offer }) => offer ?? [])}
          tile_size={Dimensions.SCREEN_WIDTH / 4}
          showPoints={false}
          name="InstalledApp"
          onPress={(offer) => openOffer(offer, 'installed')}
        />
      </View>
    ))}
  </ScrollView>
);
