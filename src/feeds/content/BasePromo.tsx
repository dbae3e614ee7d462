import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Lib } from '../../lib/Lib';
import { Button } from '../../ui/Button';
import { PromoSlide } from './PromoSlide';
import { openPromo, type PromoRecord } from './promos';

interface Props {
  data: PromoRecord;
  style?: StyleProp<ViewStyle>;
}

/** A promotion with a button that leads to what it promises. */
export const BasePromo = ({ data, style }: Props) => (
  <PromoSlide {...data} picture={data.image?.large} style={style}>
    {data.goto && (
      <Button
        text={data.call_to_action ?? ''}
        buttonType="blue"
        style={styles.button}
        textStyle={{ fontSize: Lib.Device.isSmallerDevice() ? 12 : 14 }}
        onPress={() => openPromo(data)}
      />
    )}
  </PromoSlide>
);

const styles = StyleSheet.create({ button: { height: 40, marginTop: 10, borderRadius: 20 } });
