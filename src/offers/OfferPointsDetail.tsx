import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import type { PointPotentials } from '../lib/records/offerRecords';
import { combinedPoints, formatNumber, toPoints } from '../lib/records/points';
import { AwesomeButton } from '../ui/AwesomeButton';
import { DescriptionModal } from '../ui/DescriptionModal';
import { Spacer } from '../ui/Spacer';
import { Text } from '../ui/Text';
import { PointPotential } from './PointPotential';

interface Props {
  title: string;
  point_potential?: PointPotentials | null;
}

const sources = ['install', 'app_usage', 'goal', 'purchase', 'ad_supported'];

/** How many points an offer pays for each kind of activity, and the total. */
export function OfferPointsDetail({ title, point_potential }: Props) {
  if (!point_potential) return null;
  const gold = { color: Theme.gold() };
  return (
    <View style={styles.column}>
      <Text role="heading" style={[styles.title, { color: Theme.text() }]}>
        {title}
      </Text>
      {sources.map((source) => (
        <Row key={source} source={source} points={toPoints(point_potential[source])} />
      ))}
      <Spacer
        height={1}
        vmargin={25}
        color={Theme.isDefault() ? Colors.offWhite2 : Colors.gray7}
        style={styles.line}
      />
      <View style={styles.row}>
        <Text style={[styles.label, { color: Theme.text() }]}>Total Possible</Text>
        <Text style={[styles.points, gold]}>
          <Text style={[styles.points, styles.bold, gold]}>
            {formatNumber(combinedPoints(point_potential))}
          </Text>
          {'  points'}
        </Text>
      </View>
    </View>
  );
}

function Row({ source, points }: { source: string; points: number }) {
  if (!points) return null;
  const color = Theme.isDefault() ? Colors.offWhite : Theme.text('sub');
  const explain = () =>
    Lib.Modals.component(
      <DescriptionModal
        title={PointPotential.display(source)}
        body={PointPotential.description(source)}
        iconType="star"
        icon="star"
        activityType={source}
      />,
    );
  return (
    <View style={styles.row}>
      <AwesomeButton
        text={PointPotential.display(source)}
        theme={source}
        style={styles.pill}
        borderRadius={20}
        containerStyle={styles.pillContainer}
        onPress={explain}
      />
      <Text style={[styles.points, { color }]}>
        <Text style={[styles.points, styles.bold, { color }]}>{formatNumber(points)}</Text> points
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', marginTop: 30, marginBottom: 40 },
  title: { marginBottom: 15, fontSize: 20, fontWeight: 'bold', textAlign: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 10,
  },
  pill: { width: 140, height: 40 },
  pillContainer: { marginTop: 0, marginBottom: 4 },
  line: { alignSelf: 'stretch' },
  label: { fontSize: 18 },
  points: { fontSize: 18 },
  bold: { fontWeight: 'bold' },
});
