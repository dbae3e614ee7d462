import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { formatNumber, toPoints } from '../../lib/records/points';
import { PointsBubble } from '../../rewards/PointsBubble';
import { SVG } from '../../ui/icons/SVG';
import { Text } from '../../ui/Text';
import { PlainTile } from '../../ui/tiles/PlainTile';
import type { SeriesRecord } from './records';

/** The bonus points for reaching certain scores in a battle. */
export function AppBattleBonusPointsTile({ series }: { series: SeriesRecord }) {
  const { level_point_cap, levels } = series;
  if (!levels.length) return null;
  return (
    <PlainTile title="Earn Bonus Points" testID="AppBattleBonusPointsTile">
      <Text style={[styles.intro, { color: Theme.text('sub') }]}>
        Earn up to
        <Text style={[styles.intro, { color: Theme.gold() }]}>
          {` +${formatNumber(level_point_cap)} `}
        </Text>
        bonus points per hour by reaching these milestones.
      </Text>
      {levels.map(({ score, points }) => (
        <View key={score} style={styles.row}>
          <SVG name="star" size={24} />
          <Text numberOfLines={2} style={[styles.text, { color: Theme.text() }]}>
            Reach {formatNumber(toPoints(score))} pts
          </Text>
          <PointsBubble points={toPoints(points)} />
        </View>
      ))}
    </PlainTile>
  );
}

const styles = StyleSheet.create({
  intro: {
    marginVertical: 10,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  row: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    paddingVertical: 6,
  },
  text: { flex: 1, fontSize: 18, fontWeight: 'bold' },
});
