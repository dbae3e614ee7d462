/*
 * Lists the recent winners under a fixed header. useWinners loads them, and List chooses between
 * the placeholder bars, the rows and the message for an empty list. Each row is a WinnerRow, which
 * handles its own press, so this screen only passes the winner on.
 */
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { useViewed } from '../../lib/tracking/useViewed';
import { Dimensions } from '../../ui/Dimensions';
import { Empty } from '../../ui/Empty';
import { List } from '../../ui/List';
import { RoomHeader } from '../../ui/RoomHeader';
import { Skeleton } from '../../ui/Skeleton';
import { Text } from '../../ui/Text';
import { useWinners } from './useWinners';
import { WinnerRow } from './WinnerRow';

/** Lists recent winners. */
export function Winners({ source = '' }: { source?: string }) {
  useViewed('winners_viewed', { source });
  // useWinners is a hook although it is called within the JSX, so no early return may be put
  // before this line.
  return (
    <List
      list={useWinners()}
      header={
        <>
          <RoomHeader title="RECENT WINNERS" />
          <Text style={[styles.subtitle, { color: Theme.text('sub') }]}>
            What other players have won recently.
          </Text>
        </>
      }
      renderRow={(winner) => <WinnerRow winner={winner} />}
      skeleton={<WinnersSkeleton />}
      empty={<Empty icon="fontawesome|trophy" message="No winners to show right now." />}
    />
  );
}

/**
 * Nine bars, whatever the number of winners will be. They never change order, so the index will do
 * as key.
 */
const WinnersSkeleton = () => (
  <Skeleton>
    {Array.from({ length: 9 }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the placeholders are all alike
      <View key={index} style={styles.bar} />
    ))}
  </Skeleton>
);

const styles = StyleSheet.create({
  subtitle: {
    marginTop: 5,
    marginBottom: 20,
    marginHorizontal: 20,
    fontSize: 14,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  bar: {
    width: Dimensions.SCREEN_WIDTH - 30,
    height: 80,
    marginBottom: 15,
    borderRadius: 15,
  },
});
