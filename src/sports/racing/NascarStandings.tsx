/*
 * Shows the drivers as a grid of small cells with picture, rank, wins and top 5 results. It serves
 * as a shortened widget and as a whole screen, with the list from `useDrivers`.
 */
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { onPage } from '../../ui/onPage';
import { Text } from '../../ui/Text';
import { EmptyWidget, type WidgetProps } from '../EmptyWidget';
import { useDrivers } from '../leagueData';
import type { DriverStanding } from '../records';
import { DriverPicture } from './DriverPicture';
import { RacingSection } from './RacingSection';

interface Props extends WidgetProps {
  limit?: number;
}

/** The standings of the drivers. With a `limit`, it shows only the best ones and a button for all. */
export function NascarStandings({ limit, navigation }: Props) {
  const isShown = Lib.Program.is('track-perks');
  const list = useDrivers(isShown);
  const drivers = list.data;
  // Without drivers the empty widget replaces the whole section, including its heading. The check
  // stands after the hook, which has to run on each render.
  if (!isShown || !drivers?.length) return <EmptyWidget navigation={navigation} list={list} />;
  // The drivers keep the order of the response, and `slice` takes the first ones, or all without a
  // limit.
  return (
    <RacingSection
      title="STANDINGS"
      isShortened={limit !== undefined}
      buttonText="View All Drivers"
      screen="nascar_standings"
    >
      <View style={styles.grid}>
        {drivers.slice(0, limit).map((standing, index) => (
          <Driver key={standing.rank ?? index} standing={standing} />
        ))}
      </View>
    </RacingSection>
  );
}

export const NascarStandingsScreen = onPage(NascarStandings);

/**
 * A standing without a driver record still fills its cell, with an avatar and no name. Missing
 * wins or top 5 results count as 0.
 */
function Driver({ standing: { rank, wins, top5, driver } }: { standing: DriverStanding }) {
  const color = { color: Theme.text() };
  return (
    <View style={styles.cell}>
      <DriverPicture headshot={driver?.headshot} size={75} badge={rank} badgeSize={30} />
      <Text numberOfLines={1} style={[styles.name, color]}>
        {driver?.full_name}
      </Text>
      <Text style={[styles.numbers, color]}>
        Wins:{wins || 0} | Top 5:{top5 || 0}
      </Text>
    </View>
  );
}

/**
 * Three cells of 30% fill 90% of a row, and the rest is spread around them. A fourth would need
 * 120%, so it wraps.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around' },
  cell: { width: '30%', height: 150, alignItems: 'center' },
  name: { marginTop: 4, fontSize: 12, fontWeight: 'bold' },
  numbers: { fontSize: 11 },
});
