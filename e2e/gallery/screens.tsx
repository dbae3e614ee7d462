import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../src/account/Colors';
import { Avatar } from '../../src/ui/Avatar';
import { Background } from '../../src/ui/Background';
import { BottomDrawer } from '../../src/ui/BottomDrawer';
import { Button } from '../../src/ui/Button';
import { ConfettiCannon } from '../../src/ui/ConfettiCannon';
import { DataListView } from '../../src/ui/DataListView';
import { Tabber } from '../../src/ui/Tabber';
import { Text } from '../../src/ui/Text';

const rows = Array.from({ length: 1000 }, (_, id) => ({ id }));

const LongList = () => (
  <DataListView
    fetchData={async () => rows}
    renderRow={({ id }: { id: number }) => (
      <View style={styles.row}>
        <Avatar size={40} />
        <Text style={{ flex: 1, marginLeft: 15 }}>{`Row ${id + 1}`}</Text>
        <Button text="Open" buttonType="teal" size="small" style={{ width: 90, marginTop: 0 }} />
      </View>
    )}
  />
);

const styles = StyleSheet.create({
  row: { height: 72, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 15 },
});

const Drawer = () => (
  <BottomDrawer containerHeight={290} offset={88} backgroundColor={Colors.lightNavy} shadow>
    <Text style={{ padding: 30, color: 'white' }}>Pull me up</Text>
  </BottomDrawer>
);

/** What takes a screen of its own. */
export const screens: Record<string, ComponentType> = {
  background: () => <Background />,
  'plain background': () => <Background backgroundColor={Colors.activityTeal} solid />,
  confetti: () => <ConfettiCannon />,
  drawer: Drawer,
  list: LongList,
  'list in tabs': () => (
    <Tabber
      tabs={[
        { name: 'List', children: <LongList /> },
        {
          name: 'Page',
          children: ({ navigation }) => (
            <Button text="Back" onPress={() => navigation.navigate('list')} />
          ),
        },
      ]}
    />
  ),
};
