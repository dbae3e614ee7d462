import { ScrollView, StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { GoalProgress } from './GoalProgress';

/** The way to the chosen prize in the modal window: `Modals.component(<MyProgress />)`. */
export const MyProgress = () => (
  <ScrollView style={styles.card}>
    <GoalProgress modal />
  </ScrollView>
);

const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', flexGrow: 0, backgroundColor: Colors.offWhite, borderRadius: 10 },
});
