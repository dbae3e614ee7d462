import { StyleSheet } from 'react-native';
import { Lib } from '../lib/Lib';
import { Text } from '../ui/Text';
import { verifyAccount } from './verifyAccount';

interface Props {
  color: string;
  onRetry: () => void;
}

/** Explains above a form why it is empty, so that members don't think that their data is lost. */
export function MissingProfile({ color, onRetry }: Props) {
  const [text, way, press] = Lib.JWT.isClosed()
    ? ['Your saved details show here after you verify your account.', 'Verify My Account', verify]
    : ['We could not load your saved details.', 'Try again', onRetry];
  return (
    <Text style={[styles.text, { color }]}>
      {text}{' '}
      <Text role="button" style={[styles.link, { color }]} onPress={press}>
        {way}
      </Text>
    </Text>
  );
}

const verify = () => verifyAccount();

const styles = StyleSheet.create({
  text: { marginVertical: 10, fontSize: 14, lineHeight: 20, textAlign: 'center' },
  link: { fontWeight: 'bold', textDecorationLine: 'underline' },
});
