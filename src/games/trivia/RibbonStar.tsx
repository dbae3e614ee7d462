import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { formatNumber } from '../../lib/points';
import { FontAwesome } from '../../ui/icons/FontAwesome';
import { LoadingDots } from '../../ui/LoadingDots';
import { Ribbon } from '../../ui/Ribbon';
import { Text } from '../../ui/Text';

/** A gold star over a ribbon. */
export const RibbonStar = ({
  color = Lib.Program.colors(2),
  background = Lib.Program.colors(1),
  children,
  ...ribbon
}: ComponentProps<typeof Ribbon>) => (
  <View style={styles.place}>
    <View style={styles.star}>
      <FontAwesome name="star" size={90} color={Colors.gold} />
    </View>
    <View style={styles.ribbon}>
      <Ribbon color={color} background={background} {...ribbon}>
        {children}
      </Ribbon>
    </View>
  </View>
);

interface PointsProps {
  /** Missing until they are known. */
  points?: number;
  background?: string;
}

/** What a game has earned, on such a ribbon. */
export const EarnedPoints = ({ points, background = Colors.shadow }: PointsProps) => (
  <RibbonStar color={Colors.blue} background={background}>
    {points === undefined ? (
      <LoadingDots prepend="Collecting" style={styles.text} />
    ) : (
      <Text style={styles.text}>
        <Text style={[styles.text, styles.points]}>+{formatNumber(points)}</Text> points
      </Text>
    )}
  </RibbonStar>
);

const styles = StyleSheet.create({
  place: { alignSelf: 'stretch', alignItems: 'center' },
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
