/*
 * Makes the progress card scrollable, so that its list of prizes stays reachable on a low screen.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { GoalProgress } from './GoalProgress';

/** `GoalProgress` for the modal window. */
export const MyProgress = () => (
  <ScrollView style={styles.card}>
    <GoalProgress modal />
  </ScrollView>
);

/**
 * A ScrollView grows by default; `flexGrow: 0` keeps a short card as high as its content.
 */
const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', flexGrow: 0, backgroundColor: Colors.offWhite, borderRadius: 10 },
});
