import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Lib } from '../../lib/Lib';
import { useInvitation } from '../../messaging/friends/useInvitation';
import { Button } from '../../ui/Button';
import { PromoSlide } from './PromoSlide';
import type { PromoRecord } from './promos';

interface Props {
  data: PromoRecord;
  style?: StyleProp<ViewStyle>;
}

/** A promotion with a button. */
export function BasePromo({ data, style }: Props) {
  const { isOpening, invite } = useInvitation();
  const open = () => {
    if (data.goto === 'inviteFriends') invite();
    else if (data.goto === 'playGames') Lib.Social.playGames();
    else Lib.Router.follow(data.goto);
  };
  return (
    <PromoSlide {...data} picture={data.image?.large} style={style}>
      {data.goto && (
        <Button
          text={data.call_to_action ?? ''}
          buttonType="blue"
          disabled={isOpening}
          style={styles.button}
          textStyle={{ fontSize: Lib.Device.isSmallerDevice() ? 12 : 14 }}
          onPress={open}
        />
      )}
    </PromoSlide>
  );
}

const styles = StyleSheet.create({ button: { height: 40, marginTop: 10, borderRadius: 20 } });
