import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { FontAwesome } from '../../ui/icons/FontAwesome';

/** The large mark on an answered question. */
export const TriviaAnswerIndicator = ({ correct }: { correct: boolean }) => (
  <View style={[StyleSheet.absoluteFill, styles.container]}>
    <View
      role="img"
      aria-label={correct ? 'Right' : 'Wrong'}
      style={[styles.mark, { backgroundColor: correct ? Colors.green : Colors.red }]}
    >
      <FontAwesome name={correct ? 'check' : 'times'} size={50} color={Colors.offWhite} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  container: {
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  mark: {
    width: 140,
    height: 140,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 70,
    opacity: 0.7,
  },
});
