import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { Text } from '../../ui/Text';

/** Lets developers unlock something until they leave the screen. */
export const DevUnlock = ({ what, onPress }: { what: string; onPress: () => void }) =>
  Lib.Member.isDeveloper() && (
    <Text style={styles.text} onPress={onPress}>
      [DEV] Unlock {what}
    </Text>
  );

const styles = StyleSheet.create({
  text: { marginTop: 10, padding: 10, color: Colors.offWhite },
});
