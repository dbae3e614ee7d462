import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { Image } from '../ui/Image';
import { Text } from '../ui/Text';
import { Heart } from './Heart';
import type { PlayerRecord } from './records';

interface Props {
  player: PlayerRecord;
  height?: number;
  /** Whether the banner is a slide of a carousel, with round corners. */
  slider?: boolean;
}

/** The banner of a player, which links to the player and the team. */
export function PlayerHeader({ player, height = 225, slider = false }: Props) {
  const { Program, Router } = Lib;
  const { headshot, team_name, sports_team_slug: slug, colors } = player;
  const action = player.action_shot || player.actionshot;
  const position = player.position_display || player.position;
  const number = player.jersey_number || player.number;
  const [color] = colors === null ? Program.colors() : Program.baseColors(colors);
  const size = height / 2;
  return (
    <View style={[styles.banner, slider && styles.slide, { height, backgroundColor: color }]}>
      {action && <Image source={{ uri: action }} style={styles.action} />}
      <Pressable
        role="button"
        onPress={() => Router.goto('playerdetail', { player })}
        style={styles.player}
      >
        {headshot ? (
          <Image
            source={{ uri: headshot }}
            style={{ width: size, height: size }}
            imageStyle={{ borderRadius: size / 2 }}
          />
        ) : (
          <View style={{ width: size }} />
        )}
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.name}>
            {player.full_name || player.name}
          </Text>
          {position && <Text style={styles.position}>{position}</Text>}
          {Boolean(number) && (
            <Text style={styles.number}>
              # <Text style={[styles.number, styles.bold]}>{number}</Text>
            </Text>
          )}
        </View>
      </Pressable>
      {slug && (
        <Text
          numberOfLines={1}
          style={styles.link}
          onPress={() => Router.goto('myteam', { source: 'player_header', slug })}
        >
          {team_name || 'Full'} Roster &gt;
        </Text>
      )}
      <Heart key_type="player" slug={player.slug} style={styles.heart} />
    </View>
  );
}

const shadow = { textShadowColor: 'rgba(0, 0, 0, 0.5)', textShadowRadius: 3 };

const styles = StyleSheet.create({
  banner: { alignSelf: 'stretch', overflow: 'hidden' },
  slide: { borderRadius: 5 },
  action: { ...StyleSheet.absoluteFill, opacity: 0.5 },
  player: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 15,
    paddingTop: 15,
    paddingHorizontal: 15,
  },
  texts: { flex: 1, paddingRight: 25 },
  name: { ...shadow, color: 'white', fontSize: 20, lineHeight: 25, fontWeight: 'bold' },
  position: { ...shadow, color: 'white', fontSize: 14, fontStyle: 'italic' },
  number: { ...shadow, color: 'white', fontSize: 30 },
  bold: { fontWeight: 'bold' },
  // The background keeps the text readable on pictures of ice or grass.
  link: {
    alignSelf: 'stretch',
    paddingVertical: 10,
    paddingHorizontal: 15,
    color: Colors.offWhite,
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
    fontWeight: 'bold',
    textAlign: 'right',
  },
  // Without a background, an empty heart could hardly be seen on the picture.
  heart: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 0,
    backgroundColor: 'rgba(255, 255, 255, 0.85)',
    borderRadius: 20,
  },
});
