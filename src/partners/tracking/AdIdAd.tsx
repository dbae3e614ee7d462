import { TouchableOpacity } from 'react-native';
import { Assets } from '../../account/Assets';
import { Lib } from '../../lib/Lib';
import { useViewed } from '../../lib/tracking/useViewed';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';

interface Props {
  width?: number;
  /** The default is the same as the width. */
  height?: number;
}

/** A banner in place of offers while the phone hides its advertising id. */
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
