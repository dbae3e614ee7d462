import { ScrollView, StyleSheet } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { Button } from './Button';
import { DialogCard } from './DialogCard';

export interface ForkOption {
  title: string;
  callback?: () => void;
  /** The option deletes something permanently. */
  isDestructive?: boolean;
}

interface Props {
  headline?: string;
  text?: string;
  options: readonly ForkOption[];
  cancelText?: string;
  cancelCallback?: () => void;
}

/** A question with a row for each option. */
export function ForkCard({ headline, text, options, cancelText, cancelCallback }: Props) {
  // The modal closes first, because an option may open the next one.
  const choose = (callback?: () => void) => () => {
    Lib.Modals.close();
    callback?.();
  };
  const buttonProps = { style: styles.row, textShadow: false };
  const red = { color: Colors.red };
  // "Cancel" is red unless one of the options is.
  const isDangerous = options.some(({ isDestructive }) => isDestructive);

  return (
    <DialogCard
      headline={headline}
      text={text}
      headlineStyle={styles.headline}
      textStyle={styles.text}
      style={styles.card}
    >
      <ScrollView style={styles.rows} bounces={false}>
        {options.map(({ title, callback, isDestructive }, index) => (
          <Button
            // biome-ignore lint/suspicious/noArrayIndexKey: two options may have the same title
            key={index}
            text={title}
            textStyle={isDestructive && red}
            onPress={choose(callback)}
            {...buttonProps}
          />
        ))}
        <Button
          text={cancelText || 'Cancel'}
          textStyle={!isDangerous && red}
          onPress={choose(cancelCallback)}
          {...buttonProps}
        />
      </ScrollView>
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: 'center' },
  headline: { marginVertical: 0 },
  text: { marginBottom: 20, lineHeight: 20 },
  rows: { flexGrow: 0, flexShrink: 1 },
  row: {
    width: 260,
    height: 40,
    marginTop: 0,
    borderWidth: 0,
    borderTopWidth: 1,
    borderColor: '#eee',
    borderRadius: 0,
  },
});
