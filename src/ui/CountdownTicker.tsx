import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Text } from './Text';
import { type CountdownProps, useCountdown } from './useCountdown';

interface Props extends CountdownProps {
  /** Hides the hours. */
  hourly?: boolean;
  /** The colour of the boxes. */
  backgroundColor?: string;
  colonColor?: string;
  testID?: string;
}

/** Shows the remaining time with a box for each digit. */
export function CountdownTicker({
  hourly = false,
  backgroundColor = Colors.lightNavy,
  colonColor = Colors.gray6,
  testID = 'CountdownTicker Timer',
  ...countdown
}: Props) {
  const [hours = '', minutes = '', seconds = ''] = useCountdown(countdown);
  const textColor = Colors.textOn(backgroundColor);
  const parts = Object.entries(hourly ? { minutes, seconds } : { hours, minutes, seconds });
  return (
    <View
      role="timer"
      aria-label={parts.map(([, digits]) => digits).join(':')}
      style={styles.row}
      testID={testID}
    >
      {parts.map(([unit, digits], index) => (
        <Fragment key={unit}>
          {index > 0 && <Text style={[styles.colon, { color: colonColor }]}>:</Text>}
          {digits.split('').map((digit, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: digits have no other identity
            <View key={index} style={[styles.box, { backgroundColor }]}>
              <Text style={[styles.digit, { color: textColor }]}>{digit}</Text>
            </View>
          ))}
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  box: { minWidth: 37, alignItems: 'center', marginHorizontal: 2, padding: 10, borderRadius: 4 },
  digit: { fontSize: 24, fontWeight: 'bold', fontVariant: ['tabular-nums'] },
  colon: { marginBottom: 8, fontSize: 40, lineHeight: 44 },
});
