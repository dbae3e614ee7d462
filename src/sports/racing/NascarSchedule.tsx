import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { TimeHelper } from '../../lib/TimeHelper';
import { Button } from '../../ui/Button';
import { onPage } from '../../ui/onPage';
import { Text } from '../../ui/Text';
import { useRaces } from '../leagueData';
import { Nothing, type PartProps } from '../Nothing';
import { NascarRace } from './NascarRace';

const tints = ['#333', '#ae8103', '#c33638', '#127bc0'];

interface Props extends PartProps {
  limit?: number;
}

/** The races to come; with a `limit` only the next ones, and a way to the others. */
export function NascarSchedule({ limit, navigation }: Props) {
  const isShown = Lib.Program.is('track-perks');
  const races = useRaces(isShown);
  if (!isShown) return <Nothing navigation={navigation} list={races} />;
  const next = races.data
    ?.filter(({ game_start_time }) => !TimeHelper.hasPassed(game_start_time))
    .slice(0, limit);
  return (
    <View style={styles.list}>
      <Text role="heading" style={[styles.heading, { color: Theme.text() }]}>
        UPCOMING RACES
      </Text>
      {!next?.length && <Nothing navigation={navigation} list={races} />}
      {next?.map((race, index) => (
        <NascarRace
          key={race.id ?? index}
          race={race}
          place={index}
          backgroundColor={tints[index % tints.length]}
        />
      ))}
      {limit && (
        <Button
          buttonType="blue"
          text="View All Upcoming Races"
          style={styles.button}
          onPress={() => Lib.Router.goto('nascar_schedule')}
        />
      )}
    </View>
  );
}

export const NascarScheduleScreen = onPage(NascarSchedule);

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch' },
  heading: { padding: 15, fontSize: 18, fontWeight: 'bold', textAlign: 'center' },
  button: { marginHorizontal: 15 },
});
