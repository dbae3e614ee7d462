import { Pressable, StyleSheet } from 'react-native';
import { Lib } from '../../../lib/Lib';
import { Ion } from '../../../ui/icons/Ion';
import { Text } from '../../../ui/Text';

interface Props {
  /** The name of the survey. */
  name: string;
  onLeave: () => void;
}

/** The toolbar's button to leave a survey. It asks for confirmation. */
export const SurveyAlert = ({ name, onLeave }: Props) => (
  <Pressable
    role="button"
    aria-label="Leave the survey"
    style={styles.row}
    onPress={() => Lib.Modals.confirm('Are you sure you want to leave survey ?', '', onLeave)}
  >
    <Ion name="chevron-back" size={30} color="white" />
    <Text style={styles.name} numberOfLines={1}>
      {name}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { height: 60, flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1, color: 'white', fontSize: 20, fontWeight: 'bold' },
});
