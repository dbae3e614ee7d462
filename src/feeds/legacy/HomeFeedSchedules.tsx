/*
 * Brings the next game and the standings of one team together, both found by the slug from
 * useMemberTeam. The name in the title is resolved separately and has two fallbacks, so the tile
 * has a title even before a name has loaded.
 */
import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { StandingsWidget } from '../../sports/StandingsWidget';
import { UpcomingGame } from '../../sports/UpcomingGame';
import { useMemberTeam } from '../../sports/useMemberTeam';
import { useTeamName } from '../../sports/useTeamName';
import { Button } from '../../ui/Button';
import { LegacyTile } from './LegacyTile';

/** The next game of the member's team and its standings. */
export function HomeFeedSchedules() {
  // The rosters feature is required in either case. Phase 2 or a prerelease on iOS alone isn't
  // enough.
  const isAvailable =
    (Lib.CheckPoints.phase2Enabled() || Lib.Feature.iosPrerelease()) &&
    Lib.Feature.isAvailable('rosters');
  const { slug } = useMemberTeam();
  const { Program } = Lib;
  // Only editions for a whole league have to look up the name of the team.
  const picked = useTeamName(isAvailable && Program.isUniversal());
  // The looked-up name wins, then the program's own team, then the word Team, which gives "Go
  // Team!". Only null and undefined fall through.
  const name = picked ?? Program.team().name ?? 'Team';
  return (
    <LegacyTile
      tag="MY TEAM"
      isShown={isAvailable}
      title={`Go ${name}!`}
      text="Upcoming games, roster, schedule, and standings"
      testID="MyTeamTile"
    >
      <View style={styles.team}>
        <UpcomingGame slug={slug} />
        <StandingsWidget slug={slug} />
      </View>
      <Button
        text="Roster / Schedule / Standings"
        buttonType="blue"
        onPress={() => Lib.Router.goto('myteam', { source: 'home_feed_schedules' })}
      />
    </LegacyTile>
  );
}

const styles = StyleSheet.create({ team: { marginTop: 15, rowGap: 15 } });
