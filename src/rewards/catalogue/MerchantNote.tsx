import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Text } from '../../ui/Text';

/** The legal note about the merchants' names and logos. */
export const MerchantNote = () => (
  <View style={styles.note}>
    <Text style={styles.text}>
      The merchants represented are not sponsors of the rewards or otherwise affiliated with Kavari
      Rewards. The logos and other identifying marks attached are trademarks of and owned by each
      represented company and/or its affiliates.
    </Text>
    <Text style={styles.text}>
      Please visit each company's website for additional terms and conditions.
    </Text>
  </View>
);

const styles = StyleSheet.create({
  note: { rowGap: 12, padding: 20, backgroundColor: Colors.lightGray4 },
  text: { color: '#666', fontSize: 12, lineHeight: 18 },
});
