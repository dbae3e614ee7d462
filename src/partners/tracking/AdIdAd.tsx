import { TouchableOpacity } from 'react-native';
import { Assets } from '../../account/Assets';
import { Lib } from '../../lib/Lib';
import { useViewed } from '../../lib/tracking/useViewed';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';

interface Props {
  width?: number;
  /** As high as wide without it. */
  height?: number;
}

/** Stands where offers would be, as long as the phone hides the id that they need. */
export function AdIdAd({ width = Dimensions.SCREEN_WIDTH, height = width }: Props) {
  useViewed(Lib.AdTracking.adId() ? undefined : 'advertising_id_disabled_view_showed');
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel="Turn on your advertising ID to get offers"
      activeOpacity={0.3}
      onPress={() => Lib.Router.goto('turn-on-ad-tracking')}
    >
      <Image source={{ uri: Assets.adIdBanner() }} style={{ width, height }} />
    </TouchableOpacity>
  );
}
