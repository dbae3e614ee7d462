import { StyleSheet, View } from 'react-native';
import { Assets } from '../../account/Assets';
import { Lib } from '../../lib/Lib';
import { Button } from '../../ui/Button';
import { Image } from '../../ui/Image';
import { PromoSlide } from './PromoSlide';
import type { NoticeRecord } from './promos';

/** A slide with a short notice. */
export const NoticePromo = ({ data }: { data: NoticeRecord }) => (
  <View>
    <PromoSlide {...data} style={styles.slide}>
      {data.goto && (
        <Button
          text={data.call_to_action ?? ''}
          buttonType="blue"
          size="small"
          style={styles.button}
          onPress={() => Lib.Router.follow(data.goto)}
        />
      )}
    </PromoSlide>
    <Image source={{ uri: Assets.img('GreenCorner_Upper_50x50.png') }} style={styles.corner} />
  </View>
);

const styles = StyleSheet.create({
  // Long texts make the slide higher, and must not overlap the picture in the corner.
  slide: { height: 'auto', minHeight: 150, paddingVertical: 12, paddingRight: 15 },
  button: { height: 30, alignSelf: 'flex-start', marginTop: 8, paddingHorizontal: 20 },
  corner: { position: 'absolute', top: 0, right: 0, width: 50, height: 50 },
});
