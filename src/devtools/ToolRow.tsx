import { StyleSheet } from 'react-native';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { clipboard } from '../platform/clipboard';
import { Text } from '../ui/Text';

interface Props {
  title: string;
  /** Missing values are shown as "null". */
  value: unknown;
}

/** Shows a value with its name. A press copies the value. */
export function ToolRow({ title, value }: Props) {
  const text = String(value ?? null);
  const copy = () => {
    clipboard.copy(text);
    Lib.Developer.toastMessage('Copied');
  };
  return (
    <Text onPress={copy} style={[styles.row, { color: Theme.text() }]}>
      <Text style={[styles.title, { color: Theme.text() }]}>{`${title}: `}</Text>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', fontSize: 14, lineHeight: 20 },
  title: { fontWeight: 'bold' },
});
