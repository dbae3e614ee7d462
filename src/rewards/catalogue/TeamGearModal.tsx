import { useState } from 'react';
import { ScrollView, StyleSheet, Switch, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { ModalCard } from '../../ui/ModalCard';
import { Text } from '../../ui/Text';

interface Props {
  /** Of the teams whose gear shows. */
  program_ids: readonly number[];
  onChange: (program_ids: number[]) => void;
  modal_type?: string;
}

/** The member chooses among the followed teams. */
export function TeamGearModal({
  program_ids,
  onChange,
  modal_type = TeamGearModal.modal_type,
}: Props) {
  const [chosen, setChosen] = useState(program_ids);
  const { Subscription, TeamIcon } = Lib;
  const toggle = (id: number) => {
    const ids = chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id];
    setChosen(ids);
    onChange(ids);
  };
  return (
    <ModalCard
      modalType={modal_type}
      closeTestID="Close TeamGearModal Button"
      testID="TeamGearModal"
    >
      <Text role="heading" style={styles.title}>
        Select Team Gear
      </Text>
      <ScrollView style={styles.list}>
        {Subscription?.getTeamSubscriptions().map((team) => {
          const { program_id: id, fullname } = team;
          return (
            id !== undefined && (
              <View key={id} style={styles.row}>
                {TeamIcon && <TeamIcon team={team} size={40} />}
                <Text style={styles.name}>{fullname}</Text>
                <Switch
                  aria-label={fullname}
                  value={chosen.includes(id)}
                  onValueChange={() => toggle(id)}
                />
              </View>
            )
          );
        })}
      </ScrollView>
    </ModalCard>
  );
}
TeamGearModal.modal_type = 'pab_modal';
TeamGearModal.getModalSettings = () => ({ disableScrolling: true });

const styles = StyleSheet.create({
  title: { marginVertical: 20, fontSize: 20, fontWeight: 'bold' },
  list: { alignSelf: 'stretch', flexGrow: 0, marginBottom: 20 },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 12, paddingVertical: 8 },
  name: { flex: 1, fontSize: 16 },
});
