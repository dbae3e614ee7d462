import { StyleSheet, View } from 'react-native';
import { ContentFeed } from '../feeds/content/ContentFeed';
import { Background } from '../ui/Background';
import { Empty } from '../ui/Empty';
import { Page } from '../ui/Page';
import { Tabber } from '../ui/Tabber';
import { usePlayer } from './leagueData';
import { PlayerBio } from './PlayerBio';
import { PlayerHeader } from './PlayerHeader';
import { PlayerStats } from './PlayerStats';
import type { PlayerRecord } from './records';

interface Props {
  /** The record from a list, which is shown until the full one has loaded. */
  player: PlayerRecord;
  /** The index of the tab to open. */
  page?: number;
}

/** A player with tabs for news, biography and statistics. */
export function PlayerDetail({ player: opened, page = 0 }: Props) {
  const list = usePlayer(opened.slug);
  if (!opened.slug) {
    return (
      <Page>
        <Empty icon="pika|user" message="Missing Player Info" />
      </Page>
    );
  }
  const player: PlayerRecord = { ...list.data, ...known(opened) };
  const tabs = [
    { name: 'Player Feed', children: <PlayerFeed slug={opened.slug} /> },
    { name: 'Bio', children: <PlayerBio player={player} list={list} /> },
  ];
  const { player_statistics: statistics } = player;
  if (statistics) {
    tabs.push({ name: 'Stats', children: <PlayerStats statistics={statistics} /> });
  }
  return (
    <View style={styles.page}>
      <Background />
      <PlayerHeader player={player} height={175} />
      <Tabber tabs={tabs} selected={tabs[page]?.name} />
    </View>
  );
}

/** Removes empty fields, so that they don't replace those of the full record. */
const known = (player: PlayerRecord): PlayerRecord =>
  Object.fromEntries(Object.entries(player).filter(([, value]) => value != null && value !== ''));

function PlayerFeed({ slug }: { slug: string }) {
  const sports_team_player_id = slug.replace(/nfl-|nhl-|mls-|nba-|player-/g, '');
  return (
    <ContentFeed
      params={{ sports_team_player_id }}
      include={['twitter_post', 'instagram', 'news']}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
