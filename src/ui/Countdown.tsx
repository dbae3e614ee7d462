import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Text } from './Text';
import { type CountdownProps, useCountdown } from './useCountdown';

interface Props extends CountdownProps {
  prepend?: string;
  append?: string;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

/** Shows "Ends in 42:17", or "03:12:09" with hours. Use the end as `key`, so that a new end starts a new countdown. */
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
