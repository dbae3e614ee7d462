import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { Dimensions } from '../../ui/Dimensions';
import { ModalCard } from '../../ui/ModalCard';
import { Text } from '../../ui/Text';

interface Props {
  testID?: string;
}

/** Explains that points for using apps require usage access, and how to grant it. */
export function UsageAccessModal({ testID = 'UsageAccessModal' }: Props) {
  return (
    <ModalCard closeTestID="Close UsageAccessModal Button" testID={testID} style={styles.card}>
      <Text role="heading" style={styles.title}>
        Make sure you get your points!
      </Text>
      <Text style={styles.text}>
        <Text style={styles.bold}>In order to reward you points for using apps, </Text>
        we need to know that you've used the app!
      </Text>
      <Text style={styles.text}>
        <Text style={styles.bold}>To enable access,</Text>
        {` click "Enable Usage Access" below, find "${Lib.Program.name()}" in your app list, and set "usage access" to ON.`}
      </Text>
      <Lib.RequestUsageStatsPermissions buttonOnly buttonStyle={styles.button} />
    </ModalCard>
  );
}

const styles = StyleSheet.create({
  card: { paddingTop: 40, paddingBottom: 15 },
  title: { color: Colors.textBlue, fontSize: 22, fontWeight: 'bold', textAlign: 'center' },
  text: { marginTop: 15, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  bold: { fontWeight: 'bold' },
  button: { width: Dimensions.SCREEN_WIDTH - 80 },
});
