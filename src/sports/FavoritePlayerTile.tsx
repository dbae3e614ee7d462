import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import type { ContentItem } from '../feeds/content/Content';
import { Lib } from '../lib/Lib';
import { Loader } from '../ui/Loader';
import { onPage } from '../ui/onPage';
import { Text } from '../ui/Text';
import { EmptyWidget, type WidgetProps } from './EmptyWidget';
import { PlayerHeader } from './PlayerHeader';
import { useFeedPlayer } from './useFeedPlayer';

const pages = ['Feed', 'Bio', 'Stats'];

interface Props extends WidgetProps {
  content?: ContentItem;
}

/** A favourite player in the news feed. */
export function FavoritePlayerTile({ content, navigation }: Props) {
  const hasTeam = Boolean(Lib.Program.team().slug);
  const { player, list } = useFeedPlayer(content?.id, hasTeam);
  if (!player && list.isLoading) return <Loader style={styles.loading} />;
  if (!player || !hasTeam) {
    return (
      <EmptyWidget
        navigation={navigation}
        list={list}
        what="The player"
        icon="pika|user"
        message="Missing Player Info"
      />
    );
  }
  return (
    <View style={styles.tile} testID="FavoritePlayerTile">
      <PlayerHeader player={player} />
      <View style={styles.buttons}>
        {pages.map((name, page) => (
          <Pressable
            key={name}
            role="button"
            onPress={() => Lib.Router.goto('playerdetail', { player, page })}
            style={[styles.button, page === 0 && styles.first]}
          >
            <Text style={[styles.name, page === 0 && styles.firstName]}>{name}</Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

export const FavoritePlayerScreen = onPage(FavoritePlayerTile);

const styles = StyleSheet.create({
  loading: { height: 280 },
  tile: { alignSelf: 'stretch', backgroundColor: 'white' },
  buttons: { flexDirection: 'row' },
  button: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: 14,
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
  },
  first: { borderBottomColor: Colors.blue },
  name: { color: Colors.gray6, fontSize: 15, fontWeight: 'bold' },
  firstName: { color: Colors.darkened(Colors.blue) },
});
