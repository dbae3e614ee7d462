/*
 * Draws a titled card whose underlined text leads to the `team_picker` route, and gives way to the
 * empty tile unless the program is universal. The press handler sits on the text, not on the tile.
 */
import { StyleSheet } from 'react-native';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { Text } from '../ui/Text';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { PlainTile } from '../ui/tiles/PlainTile';

/** Opens the team picker, in the edition for a whole league. */
export function TeamPickerTile() {
  // Checked on each render; nothing here subscribes to the program.
  if (!Lib.Program.isUniversal()) return <HomeFeedEmptyTile />;
  return (
    <PlainTile
      title="Keep Up With Your Team"
      subtitle="Standings, Schedule, Updates & Trivia"
      testID="TeamPickerTileView"
    >
      <Text
        style={[styles.link, { color: Theme.text('sub') }]}
        onPress={() => Lib.Router.goto('team_picker', { fromMenu: true })}
      >
        CHANGE MY TEAM
      </Text>
    </PlainTile>
  );
}

const styles = StyleSheet.create({
  link: { padding: 10, fontSize: 16, fontWeight: 'bold', textDecorationLine: 'underline' },
});
