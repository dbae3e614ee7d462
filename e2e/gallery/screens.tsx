/*
 * Provides the gallery examples that fill a whole screen, as a map from a name to a component. The
 * lists, the pulled page and the tabs take their content from one local array of rows, so no
 * server is needed. The components keep their own small state, such as the searched text or the
 * number of pulls, to make an interaction visible.
 */
import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../src/account/Colors';
import { Theme } from '../../src/account/Theme';
import { Lib } from '../../src/lib/Lib';
import { useServerPages } from '../../src/lib/server/useServerPages';
import { DozovErir } from '../../src/messaging/videos/DozovErir';
import { Avatar } from '../../src/ui/Avatar';
import { Background } from '../../src/ui/Background';
import { BottomDrawer } from '../../src/ui/BottomDrawer';
import { Button } from '../../src/ui/Button';
import { ConfettiCannon } from '../../src/ui/ConfettiCannon';
import { Empty } from '../../src/ui/Empty';
import { List } from '../../src/ui/List';
import { Page } from '../../src/ui/Page';
import { SearchBar } from '../../src/ui/SearchBar';
import { Tabber } from '../../src/ui/Tabber';
import { Text } from '../../src/ui/Text';

/**
 * The ids run from 0 to 999 and the labels add one, so the last row reads "Row 1000".
 */
const rows = Array.from({ length: 1000 }, (_, id) => ({ id }));

/**
 * Passes a finished list object by hand, with the rows loaded and a refresh that does nothing. The
 * scroll test relies on the row height of 72 and on the text "Row n".
 */
const LongList = () => (
  <List
    list={{ data: rows, hasFailed: false, refresh: async () => {}, isRefreshing: false }}
    empty={<Empty />}
    renderRow={({ id }) => (
      <View style={styles.row}>
        <Avatar size={40} />
        <Text style={[styles.name, { color: Theme.text() }]}>{`Row ${id + 1}`}</Text>
        <Button text="Open" buttonType="teal" size="small" style={{ width: 90, marginTop: 0 }} />
      </View>
    )}
  />
);

const styles = StyleSheet.create({
  row: { height: 72, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 15 },
  // As high as its row, so that a touch in the middle of the row reaches it.
  name: { flex: 1, marginLeft: 15, lineHeight: 72 },
});

/**
 * Page 2 is slice(15, 30). Page 4 would be slice(45, 60) of only 45 rows and is therefore empty,
 * which is where the list ends.
 */
const pageLength = 15;

/**
 * Merges one more key into the ServerData interface, so that the key and the row type below are
 * checked. It exists for the type checker and leaves nothing at run time.
 */
declare module '../../src/lib/server/useServerData' {
  interface ServerData {
    'gallery rows': { id: number }[];
  }
}

/** Reloads with every letter, and has three pages at most. */
function SearchedList() {
  // The text is part of the key, so a new letter means a new key. It does not filter the rows.
  const [text, setText] = useState('');
  const list = useServerPages(['gallery rows', text], async (page) =>
    rows.slice(0, 3 * pageLength).slice((page - 1) * pageLength, page * pageLength),
  );
  return (
    <List
      list={list}
      header={<SearchBar value={text} onChangeText={setText} />}
      empty={<Empty />}
      renderRow={({ id }) => (
        <View style={styles.row}>
          <Text style={{ color: Theme.text() }}>{`Row ${id + 1}`}</Text>
        </View>
      )}
    />
  );
}

function PulledPage() {
  // Counts the refreshes, so that a successful pull changes the text on the page.
  const [pulls, setPulls] = useState(0);
  return (
    <Page onRefresh={() => setPulls(pulls + 1)}>
      <Text style={{ color: Theme.text() }}>{`Loaded anew ${pulls} times`}</Text>
      {rows.slice(0, 12).map(({ id }) => (
        <Button key={id} text={`Button ${id + 1}`} buttonType="teal" style={{ width: 260 }} />
      ))}
    </Page>
  );
}

/**
 * The drawer test compares the position of this text in pixels, so height, offset and padding
 * affect its numbers.
 */
const Drawer = () => (
  <BottomDrawer containerHeight={290} offset={88} backgroundColor={Colors.lightNavy} shadow>
    <Text style={{ padding: 30, color: 'white' }}>Pull me up</Text>
  </BottomDrawer>
);

/** The video message of the first steps, on a page below a toolbar. */
function PageWithVideo() {
  // Set during rendering, because this function runs before its child DozovErir renders.
  Lib.DozovErirManager.setIndex = 0;
  return (
    <View style={{ flex: 1, marginTop: 60, overflow: 'hidden' }}>
      <Page>
        <Text style={{ color: Theme.text() }}>The page behind the message</Text>
      </Page>
      <DozovErir videoIndex={0} />
    </View>
  );
}

/** Components that need a whole screen. */
export const screens: Record<string, ComponentType> = {
  background: () => <Background />,
  'plain background': () => <Background backgroundColor={Colors.activityTeal} solid />,
  confetti: () => <ConfettiCannon />,
  drawer: Drawer,
  'video message': PageWithVideo,
  list: LongList,
  'searched list': SearchedList,
  page: PulledPage,
  'list in tabs': () => (
    <Tabber
      tabs={[
        { name: 'List', children: <LongList /> },
        {
          name: 'Page',
          // Children may be a function, which receives the navigation. The target is written in
          // lower case, although the tab is named "List".
          children: ({ navigation }) => (
            <Button text="Back" onPress={() => navigation.navigate('list')} />
          ),
        },
      ]}
    />
  ),
};
