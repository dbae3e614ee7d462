import { memo } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Assets } from '../account/Assets';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { pluralize } from '../lib/records/pluralize';
import { Text } from '../ui/Text';

interface Props {
  /** Price of the prize. There is no badge if it is undefined. */
  points?: number;
  /** Shows this text in a plain circle instead of the days. */
  text?: string;
  /** Like `text`, but in large letters above the `subtitle`. */
  title?: string;
  subtitle?: string;
  /** Style of the plain circle. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Badge in the corner of a prize. It tells in how many days the member can redeem it. */
export function DayBurst({ points, text, title, subtitle, style, testID = 'DayBurst' }: Props) {
  if (points === undefined) return null;
  if (text || title) {
    return (
      <View style={[styles.circle, style]} testID={testID}>
        <Text style={text ? styles.text : styles.title}>{text || title}</Text>
        {!text && <Text style={styles.subtitle}>{subtitle}</Text>}
      </View>
    );
  }
  return <Badge days={Lib.Prize.days_to_earn(points)} testID={testID} />;
}

const Badge = memo(({ days, testID }: { days: number; testID: string }) => (
  <View
    style={[styles.badge, days > 0 && styles.raised]}
    testID={testID}
    role="img"
    aria-label={days > 0 ? `Earn in ${pluralize(days, 'day')}` : 'Redeem now'}
  >
    <Image
      source={{ uri: Assets.badge(days > 0 ? 'earn-in.png?1' : 'redeem.png') }}
      style={styles.picture}
    />
    {days > 0 && <Text style={styles.days}>{days}</Text>}
  </View>
));

const size = 45;

const styles = StyleSheet.create({
  circle: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.readableBackground(Colors.green),
    borderRadius: size / 2,
  },
  text: { color: Colors.offWhite, fontSize: 15 },
  title: { color: Colors.offWhite, fontSize: 19, lineHeight: 21, fontWeight: 'bold' },
  subtitle: { color: Colors.offWhite, fontSize: 8 },
  badge: { position: 'absolute', top: 10, right: 10, width: size, height: size },
  raised: { top: 3 },
  picture: { width: size, height: size },
  days: {
    position: 'absolute',
    bottom: 7,
    width: size,
    color: Colors.offWhite,
    fontSize: 18,
    lineHeight: 20,
    fontWeight: 'bold',
    textAlign: 'center',
  },
});
