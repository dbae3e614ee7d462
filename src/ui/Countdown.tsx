import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Text } from './Text';
import { type CountdownProps, useCountdown } from './useCountdown';

interface Props extends CountdownProps {
  prepend?: string;
  append?: string;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

/** "Ends in 42:17", and with hours "03:12:09". Another end needs another countdown: key it by the end. */
export function Countdown({
  prepend = '',
  append = '',
  style,
  testID = 'Countdown Timer',
  ...countdown
}: Props) {
  const [hours, ...rest] = useCountdown(countdown);
  const left = (hours === '00' ? rest : [hours, ...rest]).join(':');
  return (
    <Text numberOfLines={1} role="timer" style={[styles.text, style]} testID={testID}>
      {prepend + left + append}
    </Text>
  );
}

const styles = StyleSheet.create({ text: { fontVariant: ['tabular-nums'] } });
