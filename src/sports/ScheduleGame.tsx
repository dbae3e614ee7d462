import { memo } from 'react';
import {
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { useLive } from '../lib/rendering/useLive';
import { Text } from '../ui/Text';
import { gameTime } from './gameTime';
import type { ScheduleGameModel, SportsTeamRecord } from './records';
import { TeamIcon } from './TeamIcon';

interface Props {
  game: ScheduleGameModel;
  /** Whether it is the team's next game. */
  isNext?: boolean;
  /** Set on the screen of the game, which needs no link to itself. */
  detail?: boolean;
  inTile?: boolean;
}

/** A game with its teams, time and score. It is memoized, because it depends on little else. */
export const ScheduleGame = memo(function ScheduleGame({
  game,
  isNext = false,
  detail = false,
  inTile = false,
}: Props) {
  const { home_sports_team: home, away_sports_team: away, game_clock, broadcast_network } = game;
  if (!home || !away) return null;

  const isScheduled = game.game_status_internal === 'scheduled';
  return (
    <View style={styles.card} testID="ScheduleGame">
      <View style={[styles.banner, isScheduled && !isNext && styles.laterBanner]}>
        <Text style={styles.status}>{statusOf(game, isNext)}</Text>
      </View>
      <View style={styles.teams}>
        <Side team={away} points={game.away_points} />
        <View style={styles.middle}>
          {game_clock && <Text style={styles.clock}>{game_clock}</Text>}
          <Text style={[styles.at, inTile && styles.versus]}>{inTile ? '-vs-' : '@'}</Text>
        </View>
        <Side team={home} points={game.home_points} />
      </View>
      <Start
        time={game.game_start_time}
        style={[styles.date, !isScheduled && !inTile && styles.dateBox]}
      />
      {isScheduled && broadcast_network && <Text style={styles.note}>on {broadcast_network}</Text>}
      {!isScheduled && <Course game={game} />}
      {!isScheduled && !detail && Boolean(game.play_by_play?.length) && (
        <Text style={styles.link} onPress={() => Lib.Router.goto('game_detail', { game })}>
          Game Detail &gt;
        </Text>
      )}
    </View>
  );
});

function statusOf(
  { game_status_internal, game_period_pretty }: ScheduleGameModel,
  isNext: boolean,
) {
  switch (game_status_internal) {
    case 'complete':
      return 'FINAL';
    case 'pregame':
      return 'PREGAME';
    case 'inprogress':
      return game_period_pretty || 'UPCOMING';
    default:
      return isNext && game_status_internal === 'scheduled' ? 'NEXT GAME' : 'SCHEDULED';
  }
}

function Side({ team, points }: { team: SportsTeamRecord; points?: number | null }) {
  const open = () => Lib.Router.goto('myteam', { source: 'schedule_game', slug: team.slug ?? '' });
  return (
    <Pressable role="button" style={styles.side} onPress={open}>
      <TeamIcon team={team} size={100} />
      <Text style={styles.region}>{team.region_label}</Text>
      <Text style={styles.name}>{[team.name, points].filter(Boolean).join(' - ')}</Text>
    </Pressable>
  );
}

interface StartProps {
  time?: string | null;
  style: StyleProp<ViewStyle>;
}

/** The start time, which also depends on the phone's time zone. */
function Start({ time, style }: StartProps) {
  useLive();
  const start = gameTime(time);
  return start ? (
    <View style={style}>
      <Text>{start}</Text>
    </View>
  ) : null;
}

/** The scores and the last play of a game. */
const Course = ({ game }: { game: ScheduleGameModel }) => (
  <>
    {game.schedule_note && <Text style={styles.note}>{game.schedule_note}</Text>}
    <ScoreTable scores={game.period_scores} />
    {game.game_status_internal !== 'complete' && (
      <Text style={styles.lastPlay}>
        <Text style={styles.bold}>LAST PLAY</Text>
        {'  '}
        {game.last_play}
      </Text>
    )}
  </>
);

function ScoreTable({ scores }: { scores: ScheduleGameModel['period_scores'] }) {
  const periods = scores?.period ?? [];
  const fontSize = periods.length > 15 ? 11 : 12;
  return (
    <ScrollView horizontal style={styles.scores} contentContainerStyle={styles.table}>
      <View>
        <Text style={{ fontSize }}> </Text>
        <Text style={{ fontSize }}>{scores?.home_abbr || 'home'}</Text>
        <Text style={{ fontSize }}>{scores?.away_abbr || 'away'}</Text>
      </View>
      {periods.map(({ name, home_score, away_score }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: periods have no id and never change their order
        <View key={index} style={styles.period}>
          <Text style={[styles.bold, { fontSize }]}>{name}</Text>
          <Text style={{ fontSize }}>{home_score}</Text>
          <Text style={{ fontSize }}>{away_score}</Text>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', alignItems: 'center', paddingBottom: 15, backgroundColor: 'white' },
  banner: {
    alignSelf: 'stretch',
    alignItems: 'center',
    paddingVertical: 4,
    backgroundColor: Colors.scheduleGreen,
  },
  laterBanner: { backgroundColor: 'white' },
  status: { color: Colors.gray, fontSize: 24, fontWeight: 'bold' },
  teams: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'center', marginTop: 10 },
  side: { flex: 1, alignItems: 'center' },
  region: { marginTop: 4, textAlign: 'center' },
  name: { fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
  middle: { height: 122, alignItems: 'center', justifyContent: 'center' },
  clock: { marginBottom: 4, fontWeight: 'bold' },
  at: { color: 'black', fontSize: 20 },
  versus: { color: Colors.navyBlue, fontSize: 16 },
  date: { marginTop: 12 },
  dateBox: {
    paddingVertical: 6,
    paddingHorizontal: 15,
    borderWidth: 1,
    borderColor: Colors.lightGray,
  },
  note: { marginTop: 5, textAlign: 'center' },
  scores: { maxWidth: '100%', flexGrow: 0, marginTop: 12 },
  table: { columnGap: 4 },
  period: { minWidth: 16, alignItems: 'center' },
  bold: { fontWeight: 'bold' },
  lastPlay: { marginTop: 12, paddingHorizontal: 15, textAlign: 'center' },
  link: { marginTop: 5, padding: 10, color: Colors.darkened(Colors.blue), fontWeight: 'bold' },
});
