import { StyleSheet, Switch, View } from 'react-native';
import { Text } from '../ui/Text';
import { TeamIcon } from './TeamIcon';
import { useFollowedTeams } from './useFollowed';

interface Props {
  /** The IDs of the teams that are switched on. */
  program_ids: readonly number[];
  onChange: (program_ids: number[]) => void;
}

/** The teams that the member follows, each with a switch. */
export function TeamSwitches({ program_ids, onChange }: Props) {
  const teams = useFollowedTeams();
  const toggle = (id: number) =>
    onChange(
      program_ids.includes(id) ? program_ids.filter((other) => other !== id) : [...program_ids, id],
    );
  return teams.map((team) => {
    const { key, program_id: id, fullname } = team;
    return (
      id !== undefined && (
        <View key={key} style={styles.row}>
          <TeamIcon team={team} size={40} />
          <Text style={styles.name}>{fullname}</Text>
          <Switch
            aria-label={fullname}
            value={program_ids.includes(id)}
            onValueChange={() => toggle(id)}
          />
        </View>
      )
    );
  });
}

const styles = StyleSheet.create({
  row: { height: 70, flexDirection: 'row', alignItems: 'center', columnGap: 12 },
  name: { flex: 1, fontSize: 16 },
});
