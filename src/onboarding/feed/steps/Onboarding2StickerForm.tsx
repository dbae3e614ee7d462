import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../../account/Colors';
import { UserSettings } from '../../../account/UserSettings';
import { Lib } from '../../../lib/Lib';
import { Throttle } from '../../../lib/Throttle';
import { orderSticker } from '../../../rewards/redemption/orderSticker';

/** The step that asks for the address to which the free sticker is sent. */
export function Onboarding2StickerForm() {
  useEffect(() => {
    Throttle.once('Event.track.sticker_earned', () => Lib.Event.track('sticker_earned'));
  }, []);
  return (
    <View style={styles.form}>
      <UserSettings formOnly cta="Mail me that sweet sticker!" onSave={orderSticker} />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { alignSelf: 'stretch', marginTop: 20, padding: 20, backgroundColor: Colors.offWhite },
});
