import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Lib } from '../lib/Lib';
import { Card } from '../rewards/catalogue/Card';
import { Page } from '../ui/Page';
import { Text } from '../ui/Text';
import { TeamSwitches } from './TeamSwitches';

interface Props {
  program_ids: readonly number[];
  /** Called after each change. It is missing if a message opens the screen. */
  selectedCallback?: (program_ids: number[]) => void;
}

/** A screen that switches the followed teams on and off. */
export function TeamSelector({ program_ids, selectedCallback }: Props) {
  const [selected, setSelected] = useState(program_ids);
  const change = (ids: number[]) => {
    setSelected(ids);
    selectedCallback?.(ids);
  };
  return (
    <Page>
      <Card>
        <View style={[styles.heading, { backgroundColor: Lib.Program.colors(1) }]}>
          <Text role="heading" style={styles.title}>
            Teams
          </Text>
        </View>
        <View style={styles.teams}>
          <TeamSwitches program_ids={selected} onChange={change} />
        </View>
      </Card>
    </Page>
  );
}

const styles = StyleSheet.create({
  heading: {
    height: 75,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
  },
  title: { color: 'white', fontSize: 20, fontWeight: 'bold' },
  teams: { paddingHorizontal: 10 },
});
