import { StyleSheet } from 'react-native';
import { Text } from '../../ui/Text';
import { Card } from '../catalogue/Card';

/** Stands where a drawing has ended or can't be had. */
export const NoDrawing = () => (
  <Card style={styles.card}>
    <Text style={styles.sign} aria-hidden>
      🏆
    </Text>
    <Text style={styles.text}>Prize currently unavailable</Text>
  </Card>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: 30 },
  sign: { fontSize: 80, lineHeight: 100 },
  text: { fontSize: 20, lineHeight: 26, textAlign: 'center' },
});
