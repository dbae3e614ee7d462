import { StyleSheet } from 'react-native';
import { Text } from '../ui/Text';

interface Props {
  color: string;
  onRetry: () => void;
}

/** Stands above a form whose data did not come, so that nobody takes their data for lost. */
export const MissingProfile = ({ color, onRetry }: Props) => (
  <Text style={[styles.text, { color }]}>
    We could not load what you told us before.{' '}
    <Text role="button" style={[styles.link, { color }]} onPress={onRetry}>
      Try again
    </Text>
  </Text>
);

const styles = StyleSheet.create({
  text: { marginVertical: 10, fontSize: 14, lineHeight: 20, textAlign: 'center' },
  link: { fontWeight: 'bold', textDecorationLine: 'underline' },
});
