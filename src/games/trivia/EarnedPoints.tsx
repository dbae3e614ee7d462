import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { formatNumber } from '../../lib/records/points';
import { FontAwesome } from '../../ui/icons/FontAwesome';
import { LoadingDots } from '../../ui/LoadingDots';
import { Ribbon } from '../../ui/Ribbon';
import { Text } from '../../ui/Text';

interface Props {
  /** Undefined while they are being collected. */
  points?: number;
  /** The colour behind the ribbon. */
  background?: string;
}

/** The points for a game on a ribbon with a gold star. */
export const EarnedPoints = ({ points, background = Colors.shadow }: Props) => (
  <View style={styles.container}>
    <View style={styles.star}>
      <FontAwesome name="star" size={90} color={Colors.gold} />
    </View>
    <View style={styles.ribbon}>
      <Ribbon color={Colors.blue} background={background}>
        {points === undefined ? (
          <LoadingDots prepend="Collecting" style={styles.text} />
        ) : (
          <Text style={styles.text}>
            <Text style={[styles.text, styles.points]}>+{formatNumber(points)}</Text> points
          </Text>
        )}
      </Ribbon>
    </View>
  </View>
);

const styles = StyleSheet.create({
  container: { alignSelf: 'stretch', alignItems: 'center' },
  star: {
    width: 120,
    height: 120,
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: -45,
    borderWidth: 5,
    borderColor: Colors.offWhite,
    borderRadius: 60,
  },
  ribbon: { alignSelf: 'stretch' },
  text: { color: Colors.offWhite, fontSize: 20 },
  points: { fontWeight: 'bold' },
});
