/*
 * Shows the balance as a large gold number together with a star. toPoints converts the member's
 * points and formatNumber turns the result into text; star and number are handed to PlainTile
 * together as its icon.
 */
import { StyleSheet } from 'react-native';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { formatNumber, toPoints } from '../lib/records/points';
import { SVG } from '../ui/icons/SVG';
import { Text } from '../ui/Text';
import { PlainTile } from '../ui/tiles/PlainTile';

/** Shows the member's balance. */
export function PointsTotalTile() {
  // Read anew on each render and not kept in state, so there is no second copy of the balance to
  // update.
  const points = toPoints(Lib.Member.current.points);
  return (
    <PlainTile
      icon={
        <>
          <SVG name="star" size={80} />
          <Text style={[styles.points, { color: Theme.gold() }, Theme.textShadow()]}>
            {formatNumber(points)}
          </Text>
        </>
      }
      title="Total Points"
      subtitle="Trade in your points for rewards! Above, you can see how close this total gets you to your selected reward."
      testID="PointsTotalTileView"
    />
  );
}

const styles = StyleSheet.create({
  points: { fontSize: 56, lineHeight: 64, fontWeight: 'bold' },
});
