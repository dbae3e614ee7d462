import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';

interface Props {
  onYes: () => void;
  onNo: () => void;
}

/** Shown below an activity that its app should have reported by now. */
export const CompletionQuestion = ({ onYes, onNo }: Props) => (
  <View style={styles.panel}>
    <Text style={styles.question}>Did you complete this goal?</Text>
    <View style={styles.buttons}>
      <AwesomeButton theme="primary" text="YEP!" style={styles.button} onPress={onYes} />
      <AwesomeButton theme="decline" text="NOPE!" style={styles.button} onPress={onNo} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  panel: {
    width: Dimensions.SCREEN_WIDTH - 80,
    alignSelf: 'center',
    // The panel starts behind the row, so that the row's shadow falls on it.
    zIndex: -1,
    marginTop: -15,
    marginBottom: 12,
    paddingTop: 20,
    paddingBottom: 6,
    backgroundColor: Colors.paleYellow,
    borderBottomLeftRadius: 7,
    borderBottomRightRadius: 7,
  },
  question: { color: Colors.charcoal, fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly' },
  button: { width: Dimensions.SCREEN_WIDTH / 3, height: 45 },
});
