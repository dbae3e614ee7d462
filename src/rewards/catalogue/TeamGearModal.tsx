import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { TeamSwitches } from '../../sports/TeamSwitches';
import { ModalCard } from '../../ui/ModalCard';
import { Text } from '../../ui/Text';

interface Props {
  /** The teams whose gear is shown. */
  program_ids: readonly number[];
  onChange: (program_ids: number[]) => void;
}

/** Lets the member choose which of the followed teams' gear is shown. */
export function TeamGearModal({ program_ids, onChange }: Props) {
  const [chosen, setChosen] = useState(program_ids);
  const change = (ids: number[]) => {
    setChosen(ids);
    onChange(ids);
  };
  return (
    <ModalCard closeTestID="Close TeamGearModal Button" testID="TeamGearModal">
      <Text role="heading" style={styles.title}>
        Select Team Gear
      </Text>
      <ScrollView style={styles.list}>
        <TeamSwitches program_ids={chosen} onChange={change} />
      </ScrollView>
    </ModalCard>
  );
}

const styles = StyleSheet.create({
  title: { marginVertical: 20, fontSize: 20, fontWeight: 'bold' },
  list: { alignSelf: 'stretch', flexGrow: 0, marginBottom: 20 },
});
