import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { formatNumber } from '../../lib/records/points';
import { useViewed } from '../../lib/tracking/useViewed';
import { Empty } from '../../ui/Empty';
import { FontAwesome } from '../../ui/icons/FontAwesome';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';
import { AppBattleBattleHeader } from './AppBattleBattleHeader';
import { AppBattleBonusPointsTile } from './AppBattleBonusPointsTile';
import { AppBattleLeaderboard } from './AppBattleLeaderboard';
import { AppBattlePlayButton } from './AppBattlePlayButton';
import { useBattles, useLeaderboard, useMyEntry } from './battleData';
import { type BattleRecord, isOver, isPlayedOut, turnsLeft } from './records';
import { updateTime } from './times';
import { useBattleChanges } from './useBattleChanges';

/** The screen of one battle: its jackpot, the button to join it and its leaderboard. */
export const AppBattleBattleShow = ({ battle }: { battle?: BattleRecord }) =>
  // A link can only pass a text.
  battle?.id ? (
    <Battle opened={battle} />
  ) : (
    <Page style={styles.missing}>
      <Empty icon="fontawesome|trophy" message="No Battle Available" />
    </Page>
  );

function Battle({ opened }: { opened: BattleRecord }) {
  useViewed('app_battle_viewed', { k1: opened.title });
  const latest = useLatest(opened);
  const battle = { ...latest, live: latest.live && !isOver(latest) };
  const changed_at = useBattleChanges(battle);
  const leaderboard = useLeaderboard(latest);
  const updated_at = Math.max(changed_at.getTime(), leaderboard.data?.updated_at.getTime() ?? 0);

  return (
    <Page style={styles.page} testID="AppBattleBattleShow">
      <AppBattleBattleHeader battle={battle} />
      <Jackpot points={battle.reward_points} />
      {battle.live && <Turns battle={battle} />}
      {battle.live && <AppBattleBonusPointsTile series={battle.series} />}
      <AppBattleLeaderboard battle={battle} leaderboard={leaderboard} />
      <Text style={[styles.updated, { color: Theme.text('sub') }]}>
        Last Updated: {updateTime(new Date(updated_at))}
      </Text>
    </Page>
  );
}

/** The battle as the server sent it last. After its hour it is no longer in the list of battles. */
function useLatest(opened: BattleRecord): BattleRecord {
  const { data: battles } = useBattles();
  const latest = useRef(opened);
  latest.current = battles?.find(({ id }) => id === opened.id) ?? latest.current;
  return latest.current;
}

const Jackpot = ({ points }: { points: number }) => {
  const gold = [Theme.textShadow(), { color: Theme.gold() }];
  return (
    <View style={styles.jackpot}>
      <FontAwesome name="trophy" size={52} color={Theme.gold()} />
      <View>
        <Text style={[styles.place, gold]}>1st Place Jackpot</Text>
        <Text style={[styles.points, gold]}>{formatNumber(points)} Points!</Text>
      </View>
    </View>
  );
};

function Turns({ battle }: { battle: BattleRecord }) {
  const { data: entry, hasFailed } = useMyEntry(battle);
  const { max_turns } = battle.series;
  return (
    <>
      <AppBattlePlayButton battle={battle} isPlayedOut={isPlayedOut(battle.series, entry)} />
      <Text style={[styles.turns, styles.numbers, { color: Theme.text() }]}>
        Turns Remaining:
        {/* Invisible until the entry has loaded, so that nothing moves then. */}
        <Text
          style={[styles.numbers, { color: Theme.gold() }, !entry && !hasFailed && styles.unknown]}
        >
          {` ${turnsLeft(battle.series, entry)}/${max_turns}`}
        </Text>
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  missing: { justifyContent: 'center' },
  jackpot: { flexDirection: 'row', alignItems: 'center', columnGap: 15, marginTop: 20 },
  place: { fontSize: 18, fontWeight: 'bold' },
  points: { fontSize: 32, lineHeight: 40, fontWeight: 'bold' },
  turns: { marginTop: 10, marginBottom: 20 },
  numbers: { fontSize: 18, fontWeight: 'bold' },
  unknown: { opacity: 0 },
  updated: { marginTop: 20, fontSize: 12, textAlign: 'center' },
});
