import { StyleSheet, View } from 'react-native';
import { inSections } from '../ui/inSections';
import { Page } from '../ui/Page';
import { SectionHeader } from '../ui/SectionHeader';
import { Text } from '../ui/Text';
import { useLatestGame } from './leagueData';
import type { PlayRecord, ScheduleGameModel } from './records';
import { ScheduleGame } from './ScheduleGame';

/** A game with its plays, latest first. */
export function GameDetail({ game: opened }: { game: ScheduleGameModel }) {
  const game = useLatestGame(opened);
  const plays = [...(game.play_by_play ?? [])].reverse();
  return (
    <Page style={styles.page}>
      <ScheduleGame game={game} detail />
      {plays.length > 0 && (
        <View style={styles.plays}>
          <Text role="heading" style={styles.title}>
            Play By Play
          </Text>
          {inSections(plays, ({ period_description }) => period_description ?? '').map(
            ({ title, data }) => (
              <PlayByPlay key={title} section_title={title} plays={data} />
            ),
          )}
        </View>
      )}
    </Page>
  );
}

const PlayByPlay = ({ section_title, plays }: { section_title: string; plays: PlayRecord[] }) => (
  <View>
    <SectionHeader>{section_title}</SectionHeader>
    {plays.map(({ team, play_description }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: plays have no id
      <Text key={index} style={styles.play}>
        <Text style={styles.team}>{team}</Text> - {play_description}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { alignItems: 'stretch', paddingTop: 0 },
  plays: { backgroundColor: 'white' },
  title: { padding: 15, fontSize: 18, fontWeight: 'bold' },
  play: { paddingVertical: 8, paddingHorizontal: 15, fontSize: 12, lineHeight: 16 },
  team: { fontSize: 12, fontWeight: 'bold' },
});
