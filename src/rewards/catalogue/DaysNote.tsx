import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Text } from '../../ui/Text';

export const DaysNote = () => (
  <Text style={styles.note}>
    Days to earn is based upon a user who gets their daily point bonus every day.
  </Text>
);

const styles = StyleSheet.create({
  note: {
    marginTop: 25,
    color: Colors.gray6,
    fontSize: 12,
    lineHeight: 17,
    textAlign: 'center',
  },
});
