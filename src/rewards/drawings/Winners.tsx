import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { useViewed } from '../../lib/useViewed';
import { Dimensions } from '../../ui/Dimensions';
import { Empty } from '../../ui/Empty';
import { Page } from '../../ui/Page';
import { RoomHeader } from '../../ui/RoomHeader';
import { Skeleton } from '../../ui/Skeleton';
import { Text } from '../../ui/Text';
import { useWinners } from './useWinners';
import { WinnerRow } from './WinnerRow';

/** Who has won a prize lately. */
export function Winners({ source = '' }: { source?: string }) {
  const { data: winners, hasFailed, refresh, isRefreshing } = useWinners();
  useViewed('winners_viewed', { source });

  return (
    <Page onRefresh={refresh} isRefreshing={isRefreshing}>
      <RoomHeader title="RECENT WINNERS" />
      <Text style={[styles.subtitle, { color: Theme.text('sub') }]}>
        What other players have won recently.
      </Text>
      {winners?.map((winner, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a winner has no id
        <WinnerRow key={index} winner={winner} />
      ))}
      {!winners && !hasFailed && <WinnersSkeleton />}
      {(hasFailed || winners?.length === 0) && (
        <Empty icon="fontawesome|trophy" message="No winners to show right now." />
      )}
    </Page>
  );
}

const WinnersSkeleton = () => (
  <Skeleton style={styles.skeleton}>
    {Array.from({ length: 9 }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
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
  skeleton: { opacity: 0.25 },
  bar: {
    width: Dimensions.SCREEN_WIDTH - 30,
    height: 80,
    marginBottom: 15,
    borderRadius: 15,
  },
});
